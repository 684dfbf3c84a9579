import { handler, Prefab, script } from '#engine';
import { button, lang, list, panel, popUp, roundButton } from '#kit';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { MonthCard } from '#src/Game/client/logic/ui/MonthCard/MonthCard';
import { ListView } from '#src/Game/fromework/component/listView/ListView';
import { cardPanel } from './cardPanel';
import item from './MonthCardItem.prefab';

export default () => {
  const ui = new MonthCard();
  const cards = list({ y: 32, width: 1140, height: 466, gap: 12 });
  const CollectAllButton = button('gold', lang('MONTHCARD_COLLECT_ALL'), {
    y: -260,
    width: 320,
    height: 76,
    active: false,
    taps: handler(ui, 'onReceivedAllClicked'),
  });
  const help = roundButton('blue', 'help', {
    x: 540,
    y: -260,
    width: 56,
    taps: handler(ui, 'onTipsClicked'),
  });
  const box = panel(
    'list',
    { title: lang('MONTHCARD_BTN_NAME'), close: handler(ui, 'onCloseClicked') },
    cards,
    CollectAllButton,
    help,
  );
  const Panel = cardPanel();
  const List = cards.node.attach(ListView, { DefaultItem: new Prefab(UIPath.MonthCardItem, item) });
  return script(popUp('MonthCard', {}, box, Panel), ui, { List, CollectAllButton, Panel });
};
