import { handler, Prefab, script } from '#engine';
import { color, group, lang, panel, picture, popUp, row, text } from '#kit';
import { BestDeclare } from '#src/Game/client/component/pop/BestDeclare';
import { CARD_WIDTH, UIPath } from '#src/Game/client/global/enum/game/Const';
import card from '../component/Card.prefab';
import bar from '../component/Group.prefab';

export default () => {
  const ui = new BestDeclare();
  const CardParent = group('Cards', { anchorX: 0 });
  const Line = picture('white/dot', { y: -100, angle: 90, width: 2, color: color.gold, opacity: 110 }).node;
  const Hand = group('Hand', { y: 26, width: 1216 }, Line, CardParent);
  const BestScore = text('money', '', { size: 38 });
  const box = panel(
    'own',
    {
      width: 1240,
      height: 400,
      plain: true,
      title: lang('BEST_BPD'),
      close: handler(ui, 'onCloseClicked'),
    },
    Hand,
    row({ y: -136, gap: 14 }, text('body', lang('BEST_SCO')), BestScore),
  );
  return script(popUp('BestDeclare', {}, box), ui, {
    Prefab_Card: new Prefab(UIPath.Card, () => card(CARD_WIDTH)),
    Prefab_Group: new Prefab('Group', tallBar),
    BestScore,
    CardParent,
    Line,
    Hand,
  });
};

/** The bar of a group, higher than at the table so that it reaches the foot of the cards. */
function tallBar() {
  const made = bar();
  made.GroupBack.node.height = 50;
  return made;
}
