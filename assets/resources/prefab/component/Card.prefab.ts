import { script } from '#engine';
import { cardFrames, cardShape } from '#kit';
import { Card } from '#src/Game/client/component/Card';

export default (width = 138) => {
  const { root, parts, marks } = cardShape({ width });
  return script(root, Card, { ...parts, ...marks, ...cardFrames() });
};
