import { script } from '#engine';
import { group, lang, pill, text } from '#kit';
import { NetworkDelay } from '#src/Game/client/component/NetworkDelay';

/** The x of the free place under the clock, counted from where `NetworkDelay` puts its node. */
const CLOCK = 565;

export default () => {
  const delay = text('caption', '', { name: 'DelayText', y: -43 });
  const tip = pill('tip', lang('PROMPT_WEAK_NETWORK'), {
    name: 'WeakNetworkTips',
    y: -54,
    scale: 0.72,
    active: false,
  });
  const Place = group('Place', { x: CLOCK }, delay, tip);
  return script(group('NetworkDelay', {}, Place), NetworkDelay, {
    Place,
    DelayText: delay,
    WeakNetworkTips: tip.node,
  });
};
