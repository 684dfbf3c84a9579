import { Prefab, script } from '#engine';
import { lang, text } from '#kit';
import { DTRecord } from '#src/Game/Composite/DragonVSTiger/Script/DTRecord';
import { beads } from '#src/Game/Composite/DragonVSTiger/Script/resultLook';
import { bead, resultBoard, resultCount } from '../../../../resources/prefab_composite/common/results';

export default () => {
  const ui = new DTRecord();
  const DragonWin = text('number', '', { size: 26 });
  const TigerWin = text('number', '', { size: 26 });
  const { root, parts } = resultBoard(
    'DTRecord',
    ui,
    [
      resultCount('dragonTiger/count-dragon', lang('DT_DRAGON'), DragonWin),
      resultCount('dragonTiger/count-tiger', lang('DT_TIGER'), TigerWin),
    ],
    { item: new Prefab('Winner', () => bead(46, beads[0])) },
  );
  return script(root, ui, { ...parts, DragonWin, TigerWin });
};
