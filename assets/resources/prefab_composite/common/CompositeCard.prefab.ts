import { script } from '#engine';
import { cardFrames, cardShape } from '#kit';
import { CompositeCard } from '#src/Game/Composite/Common/Component/CompositeCard';

export default () => {
  const { root, parts, marks } = cardShape();
  const { LightBorder, TranslucentMask } = marks;
  return script(root, CompositeCard, { ...parts, LightBorder, TranslucentMask, ...cardFrames(false) });
};
