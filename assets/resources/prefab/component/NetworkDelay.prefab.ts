import { Label, node, Sprite, script } from '#engine';
import { NetworkDelay } from '#src/Game/fromework/component/NetworkDelay';

export default () => {
  const delay = node('DelayText').attach(Label, { size: 18, weight: 600 });
  const glyph = node('Glyph', { width: 28, height: 28, color: 0xff9db6 });
  glyph.attach(Sprite, { path: 'glyph/wifi' });
  const tip = node('WeakNetworkTips', { y: -44, width: 64, height: 44, active: false }, glyph);
  tip.attach(Sprite, { path: 'ui/tips', mode: 'sliced' });
  return script(node('NetworkDelay', {}, delay, tip), NetworkDelay, {
    DelayText: delay,
    WeakNetworkTips: tip,
  });
};
