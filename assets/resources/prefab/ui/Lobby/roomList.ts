import { handler, Layout, Prefab, script, ToggleGroup } from '#engine';
import {
  color,
  column,
  emptyList,
  group,
  lang,
  list,
  oneOf,
  panel,
  picture,
  popUp,
  pulsing,
  segment,
  segments,
  tab,
  text,
  titleBar,
} from '#kit';
import { LobbyRoomList } from '#src/Game/client/logic/ui/Lobby/LobbyRoomList';
import { FAMILIES } from '#src/Game/client/logic/ui/Lobby/roomFamilies';
import { ListView } from '#src/Game/fromework/component/listView/ListView';
import roomItem from './LobbyRoomItem.prefab';
import roomItemTp from './LobbyRoomItem_TP.prefab';

/** Rows begin here, and so do their headings. */
const ROWS = { x: 86, width: 982 };

export function roomList(): LobbyRoomList {
  const ui = new LobbyRoomList();
  const title = titleBar('');

  const GameTypeParent = column(
    { x: -505, y: -22, gap: 12 },
    ...Object.entries(FAMILIES).flatMap(([type, { toggle, picture: path, title }]) => {
      if (!path) return [];
      const taps = handler(ui, 'onGameTypeClicked', type);
      const made = tab('', { name: toggle, width: 150, height: 100, taps });
      made.node.add(picture(`games/${path}`, { y: 13, width: 74, height: path === 'rummy' ? 63 : 74 }).node);
      made.node.add(text('label', lang(title), { y: -33, width: 138, lines: 1, weight: 700 }).node);
      const pointer = picture('ui/pointer', { x: 86, active: false }).node;
      made.node.add(pointer);
      made.mark = pointer;
      return [made];
    }),
  );
  oneOf(GameTypeParent);

  const PlayToggle = segment('', { active: false });
  Object.assign(PlayToggle.node, { width: 131, height: 48 });
  const PlayParent = picture('ui/switch', {
    name: 'PlayParent',
    anchorX: 0,
    x: -405,
    y: 232,
    height: 56,
  }).node;
  PlayParent.attach(Layout, { direction: 'horizontal', spacingX: 8, padding: { left: 4, right: 4 } });
  PlayParent.attach(ToggleGroup);

  const CashToggle = segment('', {
    name: 'CashToggle',
    checked: true,
    taps: handler(ui, 'onMoneyTypeClicked', '1'),
  });
  const PracticeToggle = segment('', {
    name: 'PracticeToggle',
    taps: handler(ui, 'onMoneyTypeClicked', '2'),
  });
  const glow = picture('ui/switch-on', { width: 125, height: 48 });
  const PracticeHint = group('Hint', { opacity: 120, active: false }, pulsing(glow));
  PracticeToggle.node.add(PracticeHint, -1);
  const money = segments({ x: 407, y: 232, width: 266, height: 56 }, CashToggle, PracticeToggle);

  const heading = (x: number) =>
    text('label', '', { x, width: 168, lines: 1, weight: 500, color: color.mute });
  const [GameTypeLabel, PointValue, PotLimit, MaxPlayer] = [
    heading(-468.5),
    heading(-292.5),
    heading(-137.5),
    heading(17.5),
  ];
  const headings = group('Headings', { x: 158.5, y: 178 }, GameTypeLabel, PointValue, PotLimit, MaxPlayer);

  const rows = (item: () => ReturnType<typeof roomItem>, name: string) =>
    list({ name, x: ROWS.x, y: -67, width: ROWS.width, height: 458, lead: 12 }).node.attach(ListView, {
      DefaultItem: new Prefab(`prefab/ui/Lobby/${name}`, item),
    });
  const RoomList = rows(roomItem, 'LobbyRoomItem');
  const RoomList_TP = rows(roomItemTp, 'LobbyRoomItem_TP');
  const Empty = emptyList(lang('PROMPT_COME'), { x: ROWS.x, y: -60 });

  const Rooms = group('Rooms', {}, headings, RoomList, RoomList_TP, Empty);

  const box = panel(
    'list',
    { title, close: handler(ui, 'onCloseClicked') },
    GameTypeParent,
    PlayToggle,
    PlayParent,
    money,
    Rooms,
  );
  return script(popUp('ListView', { active: false }, box), ui, {
    Title: title.label,
    Rooms,
    RoomList,
    RoomList_TP,
    Empty,
    PlayToggle: PlayToggle.node,
    PlayParent,
    MoneyParent: money.node,
    CashToggle,
    PracticeToggle,
    PracticeHint,
    GameTypeParent,
    GameType: GameTypeLabel,
    PointValue,
    MaxPlayer,
    PotLimit,
  });
}
