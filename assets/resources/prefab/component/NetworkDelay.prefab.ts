import { script } from '#engine';
import { group, lang, pill, text } from '#kit';
import { NetworkDelay } from '#src/Game/fromework/component/NetworkDelay';

/** From where the component puts itself to the free place under the clock. */
const CLOCK = 565;

export default () => {
  const delay = text('caption', '', { name: 'DelayText', x: CLOCK, y: -43 });
  const tip = pill('tip', lang('PROMPT_WEAK_NETWORK'), {
    name: 'WeakNetworkTips',
    x: CLOCK,
    y: -80,
    scale: 0.8,
    active: false,
  });
  return script(group('NetworkDelay', {}, delay, tip), NetworkDelay, {
    DelayText: delay,
    WeakNetworkTips: tip.node,
  });
};
