import { Prefab, script } from '#engine';
import { type At, cardFrames, cardShape } from '#kit';
import { Card_Alpha } from '#src/Shell/Script/Common/Card_Alpha';

/** Each table says where its cards carry their small suit. */
export const cardPrefab = (suit: At = {}, width?: number): Prefab =>
  new Prefab('Card_Alpha', () => {
    const { root, parts, marks } = cardShape(width ? { width } : {});
    Object.assign(parts.Pattern.node, suit);
    // or the frames of the courts would be seen beside the next card of a hand
    parts.Face.node.x += 3;
    return script(root, Card_Alpha, { ...parts, ...marks, ...cardFrames() });
  });
