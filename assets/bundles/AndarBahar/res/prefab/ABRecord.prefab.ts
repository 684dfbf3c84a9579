import { script } from '#engine';
import { lang, text } from '#kit';
import { ABRecord } from '#src/Game/Composite/AndarBahar/Script/ABRecord';
import { resultBoard, resultCount } from '../../../../resources/prefab_composite/common/results';

export default () => {
  const ui = new ABRecord();
  const AndarWin = text('number', '', { size: 26 });
  const BaharWin = text('number', '', { size: 26 });
  const { root, parts } = resultBoard('ABRecord', ui, [
    resultCount('betting/cell-blue', lang('AB_ANDAR'), AndarWin),
    resultCount('betting/cell-red', lang('AB_BAHAR'), BaharWin),
  ]);
  return script(root, ui, { ...parts, AndarWin, BaharWin });
};
