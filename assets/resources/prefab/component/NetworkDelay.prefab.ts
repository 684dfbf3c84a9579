import { script } from '#engine';
import { group, lang, pill, text } from '#kit';
import { NetworkDelay } from '#src/Game/fromework/component/NetworkDelay';

export default () => {
  const delay = text('caption', '', { name: 'DelayText' });
  const tip = pill('tip', lang('PROMPT_WEAK_NETWORK'), { name: 'WeakNetworkTips', y: -52, active: false });
  return script(group('NetworkDelay', {}, delay, tip), NetworkDelay, {
    DelayText: delay,
    WeakNetworkTips: tip.node,
  });
};
