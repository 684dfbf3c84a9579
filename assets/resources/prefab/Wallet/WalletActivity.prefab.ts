import { handler, type Node, Prefab, script } from '#engine';
import { emptyList, lang, list, panel, popUp } from '#kit';
import { WalletActivity } from '#src/Game/client/logic/Wallet/WalletActivity';
import activityCard from './WalletActItem.prefab';

export default (): Node => {
  const chooser = new WalletActivity();
  const cards = list({ x: -6, y: -12, width: 620, height: 320, gap: 12 });
  const none = emptyList(lang('ACTIVITY_NONE'), { active: false });
  const close = handler(chooser, 'onCloseClicked');
  const box = panel('own', { width: 704, height: 430, title: lang('DT_ACTIVITY'), close }, cards, none);
  return script(popUp('WalletActivity', { outside: close }, box), chooser, {
    Panel: box,
    Activity: cards.content,
    ActivityItem: new Prefab('Activity', activityCard),
    NoActivity: none,
  }).node;
};
