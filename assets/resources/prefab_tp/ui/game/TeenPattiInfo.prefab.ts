import { handler, type Label, script } from '#engine';
import { color, column, lang, listRow, panel, popUp, text } from '#kit';
import { TeenPattiInfo } from '#src/Game/client/teenpatti/ui/game/TeenPattiInfo';

const WIDTH = 592;

export default () => {
  const ui = new TeenPattiInfo();
  const value = () =>
    text('label', '', { x: WIDTH / 2 - 24, width: 260, lines: 1, align: 'right', weight: 700 });
  const labels = {
    TableId: value(),
    GameType: value(),
    BootValue: value(),
    MaximunBlinds: value(),
    ChaalLimit: value(),
    PotLimit: value(),
  };
  const Panel = panel(
    'own',
    { width: 660, height: 436, title: lang('SET_GAME_INFO'), close: handler(ui, 'onCloseClicked') },
    column(
      { y: -10, gap: 10 },
      row('TABLE_TABLE_ID', labels.TableId),
      row('TP_GAME_TYPE', labels.GameType),
      row('TP_BOOT', labels.BootValue),
      row('TP_MAX_BLINDS', labels.MaximunBlinds),
      row('TP_CHAAL_LIMIT', labels.ChaalLimit),
      row('TP_POT_LIMIT', labels.PotLimit),
    ),
  );
  return script(popUp('TeenPattiInfo', {}, Panel), ui, { Panel, ...labels });
};

const row = (caption: string, value: Label) =>
  listRow(
    'plain',
    { width: WIDTH, height: 46 },
    text('label', lang(caption), {
      x: 24 - WIDTH / 2,
      width: 280,
      lines: 1,
      align: 'left',
      color: color.mute,
    }),
    value,
  );
