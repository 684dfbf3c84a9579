import { Prefab, script } from '#engine';
import { type At, cardFrames, cardShape } from '#kit';
import { Card_Alpha } from '#src/Shell/Script/Common/Card_Alpha';

/** Each table says where its cards show their small suit, and the large one or the court picture. */
export const cardPrefab = (suit: At = {}, face: At = {}): Prefab =>
  new Prefab('Card_Alpha', () => {
    const { root, parts, marks } = cardShape();
    Object.assign(parts.Pattern.node, suit);
    Object.assign(parts.Face.node, face);
    return script(root, Card_Alpha, { ...parts, ...marks, ...cardFrames() });
  });
