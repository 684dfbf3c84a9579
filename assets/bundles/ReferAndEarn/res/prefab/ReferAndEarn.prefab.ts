import { handler, Prefab, script } from '#engine';
import { flyingCoin, lang, oneOf, pagePanel, popUp, roundButton, row, tab } from '#kit';
import { ReferAndEarn } from '#src/Game/client/logic/ui/ReferAndEarn/ReferAndEarn';
import { explanation } from './explanation';
import { invitation } from './invitation';
import { levels } from './levels';
import { money } from './money';
import { condition, team } from './team';

export default () => {
  const ui = new ReferAndEarn();
  const { alcove, shares, Link } = invitation(ui);
  const { balances, ...amounts } = money(ui);
  const { TeamPanel, ...members } = team(ui);
  const { LevelPanel, ...level } = levels();
  const { Condition, ...tasks } = condition(ui);
  const TeamTab = tab(lang('REFER_TEAM'), { width: 194, checked: true, taps: handler(ui, 'onMyTeamClick') });
  const LevelTab = tab(lang('REFER_LEVEL'), { width: 194, taps: handler(ui, 'onRankClick') });
  const box = pagePanel(
    { title: lang('REFER_PAGE'), close: handler(ui, 'onCloseClick') },
    alcove,
    shares,
    balances,
    oneOf(row({ x: -13, y: 143, gap: 12 }, TeamTab, LevelTab)),
    roundButton('blue', 'help', { x: 549, y: 144, width: 44, taps: handler(ui, 'onHelpClick') }),
    TeamPanel,
    LevelPanel,
  );
  const coin = flyingCoin();
  return script(popUp('ReferAndEarn', {}, box, Condition, coin.light, coin.jingbi), ui, {
    ...coin,
    Link,
    TeamTab,
    LevelTab,
    TeamPanel,
    LevelPanel,
    Condition,
    ...amounts,
    ...members,
    ...level,
    ...tasks,
    explainPrefab: new Prefab('ReferExplain', () => explanation(ui)),
  });
};
