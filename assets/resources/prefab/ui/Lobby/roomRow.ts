import { handler, type Label, type Part, script } from '#engine';
import { color, glyph, ink, inked, lang, listRow, picture, pill, pressable, row, rowLooks, text } from '#kit';
import { LobbyRoomItem } from '#src/Game/client/logic/ui/Lobby/LobbyRoomItem';
import { ButtonBlock } from '#src/Game/fromework/component/ButtonBlock';
import { asRow } from '#src/Game/fromework/component/listView/ListViewItem';

const WIDTH = 982;
const MOST_SEATS = 6;

/** Where the columns stand, from the middle of the row, and how wide they are. */
type Column = readonly [x: number, width: number];
interface Columns {
  readonly PointValue: Column;
  readonly ActivePlayers: Column;
  /** Whether there are signs for the seats and for the players. */
  readonly hasSeats: boolean;
}

/** A room of the list. */
export function roomRow({ PointValue, ActivePlayers, hasSeats }: Columns): LobbyRoomItem {
  const ui = new LobbyRoomItem();
  const cell = ([x, width]: Column, size = 25): Label =>
    text('amount', '', { x, width, lines: 1, size, weight: 700 });
  const cells = {
    Name: cell([-396, 170]),
    PointValue: cell(PointValue, 27),
    PotLimit: cell([-65, 140]),
    MaxPayout: cell([-65, 140]),
    ActivePlayers: text('label', '', {
      x: ActivePlayers[0],
      width: ActivePlayers[1],
      lines: 1,
      align: hasSeats ? 'left' : 'center',
    }),
  };
  const seats = Array.from({ length: MOST_SEATS }, () => glyph('user', 23));
  const PlayerNum = row({ x: 90, gap: -3, active: hasSeats }, ...seats);
  const people: Part[] = hasSeats ? [glyph('users', 26, { name: 'people_icon', x: 192 })] : [];

  const PlayBtnTitle = text('button', lang('ROOMS_PLAY'), {
    width: 116,
    lines: 1,
    size: 25,
    ...inked(ink.gold),
  });
  const play = picture(
    'ui/button-gold',
    { name: 'PlayButton', x: 408, width: 136, height: 54 },
    PlayBtnTitle,
  );
  pressable(play, handler(ui, 'onCellClicked')).node.attach(ButtonBlock);

  const SelectedMask = picture('white/round', {
    name: 'SelectedMask',
    width: WIDTH,
    height: 86,
    color: color.gold,
    active: false,
  });
  const Back = listRow(
    'plain',
    { width: WIDTH },
    ...Object.values(cells),
    PlayerNum,
    ...people,
    play,
    pill('ribbon', lang('ROOMS_BEST'), { name: 'bestmatch_icon', anchorX: 0, x: -467, y: 40, active: false }),
    SelectedMask,
  );
  return asRow(
    script(Back, ui, {
      Back,
      ...cells,
      PlayBtnSprite: play,
      PlayBtnTitle,
      PlayerNum,
      PlayerCount: seats.map(({ node }) => node),
      SelectedMask: SelectedMask.node,
      Button_Frames: ['ui/button-gold', 'ui/button-teal'],
      Item_Frames: [rowLooks.plain, rowLooks.other, rowLooks.poor, rowLooks.poor],
      BestFrame: rowLooks.picked,
    }),
  );
}
