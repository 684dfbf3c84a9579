import { handler, type Node, script } from '#engine';
import { button, lang, oneOf, pagePanel, popUp, row, tab } from '#kit';
import { redDotBadge } from '#src/Game/client/component/redDotBadge';
import { ReferearnMain } from '#src/Game/client/logic/ui/Referearn/ReferearnMain';
import { bonuses } from './bonuses';
import { friends } from './friends';
import { guide } from './guide';
import { ranking } from './ranking';
import { rules } from './rules';

const TITLES = ['RULE', 'BONUS', 'RALS', 'RANK'];

export default () => {
  const ui = new ReferearnMain();
  const views = [rules(ui), bonuses(ui), friends(ui), ranking()] as const;
  const CommonView: Node[] = views.map(({ view }) => view);
  const CommonToggle = TITLES.map((title, i) =>
    tab(lang(`REFER_TITLE_${title}`), {
      width: 214,
      checked: i === 0,
      taps: handler(ui, 'onToggleClicked', String(i)),
    }),
  );
  CommonToggle[1]?.node.add(redDotBadge(['invite_status'], { x: 98, y: 20 }).node);
  const [rule, bonus, friend, rank] = views;
  const box = pagePanel(
    { title: lang('REFER_TITLE'), close: handler(ui, 'onCloseClicked') },
    oneOf(row({ x: -122, y: 239, gap: 12 }, ...CommonToggle)),
    button('blue', lang('REFER_GUIDE'), {
      x: 476,
      y: 239,
      width: 170,
      height: 48,
      glyph: 'bulb',
      taps: handler(ui, 'onGuideClicked'),
    }),
    ...CommonView,
  );
  const ReferGuide = guide(ui);
  return script(popUp('ReferearnMain', {}, box, ReferGuide), ui, {
    CommonView,
    CommonToggle,
    ReferGuide,
    ...rule.bindings,
    ...bonus.bindings,
    ...friend.bindings,
    ...rank.bindings,
  });
};
