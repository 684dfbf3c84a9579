import { handler, type Label, script } from '#engine';
import { color, column, lang, listRow, panel, popUp, text } from '#kit';
import { GameInfo } from '#src/Game/client/logic/game/GameInfo';

const WIDTH = 692;
const HEIGHT = 44;

export default () => {
  const ui = new GameInfo();
  const value = (y = 0) =>
    text('label', '', { x: WIDTH / 2 - 24, y, width: 400, lines: 1, align: 'right', weight: 700 });
  const labels = {
    TableId: value(),
    GameId: value(),
    Variant: value(),
    PointValue: value(),
    NumberOfDecks: value(),
    PrintedJoker: value(),
    Jokers: value(),
    Drop1: value(34),
    Drop2: value(),
    Drop3: value(-34),
  };
  const { Drop1, Drop2, Drop3 } = labels;
  const gameId = row('TABLE_GAME_ID', labels.GameId);
  // hidden, because `GameInfo` leaves it empty
  gameId.node.active = false;
  const Panel = panel(
    'own',
    { width: 760, height: 530, title: lang('SET_GAME_INFO'), close: handler(ui, 'onCloseClicked') },
    column(
      { y: -14, gap: 6 },
      row('TABLE_TABLE_ID', labels.TableId),
      gameId,
      row('TABLE_VARIANT', labels.Variant),
      row('TABLE_POINT_VALUE', labels.PointValue),
      row('TABLE_NOMBER_OF_DECKS', labels.NumberOfDecks),
      row('TABLE_PRINTED_JOKERS', labels.PrintedJoker),
      row('TABLE_JOKERS', labels.Jokers),
      row('TABLE_DROP1', Drop1, Drop2, Drop3),
    ),
  );
  return script(popUp('GameInfo', {}, Panel), ui, { Panel, ...labels });
};

const row = (caption: string, ...values: readonly Label[]) =>
  listRow(
    'plain',
    { width: WIDTH, height: HEIGHT + (values.length - 1) * 34 },
    text('label', lang(caption), {
      x: 24 - WIDTH / 2,
      width: 230,
      lines: 1,
      align: 'left',
      color: color.mute,
    }),
    ...values,
  );
