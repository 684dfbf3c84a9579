import { script } from '#engine';
import { cardFrames, cardShape, frame, group, picture } from '#kit';
import { Card_tp } from '#src/Game/client/teenpatti/component/Card_tp';

const SIZE = { width: 158, height: 215 };

/** Its anchor is the middle of its lower edge, about which hands are fanned out. */
export default () => {
  const { root, parts, marks } = cardShape(SIZE);
  const Jester = picture('teenPatti/joker', { name: 'tou', x: -47, y: -66, active: false }).node;
  const Hat = picture('teenPatti/hat', { name: 'maozi', x: 50, y: 106, angle: -16, active: false }).node;
  parts.Front.add(Jester);
  root.add(Hat);
  const card = group('Card_tp', { ...SIZE, anchorY: 0 }, Object.assign(root, { y: SIZE.height / 2 }));
  return script(card, Card_tp, {
    ...parts,
    ...cardFrames(),
    BlackMask: marks.TranslucentMask,
    Hat,
    Jester,
    Frame_Joker: ['card/back', 'teenPatti/joker-back', 'card/face', 'teenPatti/joker-face'].map(frame),
  });
};
