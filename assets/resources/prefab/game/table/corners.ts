import { handler, type Node, type Part, script } from '#engine';
import {
  type At,
  color,
  column,
  type Glyph,
  glyph,
  group,
  lang,
  picture,
  pill,
  pressable,
  roomSign,
  roundButton,
  tablePurse,
  text,
  tools,
  wayOut,
} from '#kit';
import { SequenceBulb } from '#src/Game/client/component/SequenceBulb';
import { DoubleLoseManager } from '#src/Game/client/logic/active/DoubleLoseManager';
import type { TableBoard } from '#src/Game/client/logic/game/TableBoard';
import { dozoZoduEntry, slotEntry } from '../../../prefab_composite/common/entries';
import { brokeCharge } from './brokeCharge';

export const PURSE = { x: -212, y: 321 } as const;

/** The way out, the room, and the player's money. */
export function roomCorner(board: TableBoard) {
  const BackButton = wayOut(handler(board, 'onLeaveClicked'));
  const Room_Base_Icon = picture('chip/coin', { width: 20, height: 22, active: false }).node;
  const Room_Base_Lab = text('caption', '');
  const Room_Id_Lab = text('caption', '');
  const { name, details } = roomSign(Room_Base_Icon, Room_Base_Lab, text('caption', '·  ID'), Room_Id_Lab);
  details.active = false;

  const { node: wallet, money, practice } = tablePurse(PURSE);
  const nodes = [BackButton, name, details, wallet, brokeCharge()];
  const parts = { BackButton, Room_Name_Lab: name, Room_Base_Icon, Room_Base_Lab, Room_Id_Lab };
  return { nodes, money, practice, parts };
}

/** Everything about the table that is not a move. */
export function toolCorner(board: TableBoard) {
  const tool = (
    sign: Glyph,
    taps:
      | 'onScoreBoardClicked'
      | 'onCardRecorderClicked'
      | 'onRefreshClicked'
      | 'onHelpClicked'
      | 'onSettingClicked',
    at: At = {},
  ) => roundButton('blue', sign, { ...at, taps: handler(board, taps) });
  const ScoreBoardButton = tool('trophy', 'onScoreBoardClicked', { active: false });
  const recorder = tool('cards', 'onCardRecorderClicked', { active: false });
  const RefreshButton = tool('refresh', 'onRefreshClicked');
  const RefreshTime = text('caption', '', { name: 'Time', y: -38 });
  RefreshButton.node.add(RefreshTime.node);
  const help = tool('help', 'onHelpClicked');
  const node = tools(ScoreBoardButton, recorder, RefreshButton, help, tool('gear', 'onSettingClicked'));
  return { node, parts: { ScoreBoardButton, CardRecorder: recorder.node, RefreshButton, RefreshTime } };
}

/** Tells what the hand still lacks. */
export function bulb(board: TableBoard) {
  const button = roundButton('gold', 'bulb', {
    right: 16,
    bottom: 22,
    width: 56,
    taps: handler(board, 'onSequenceBulbClicked'),
  });
  const rows = ['TABLE_PS', 'TABLE_BULB_SECOND', 'TABLE_BULB_SCORE'].map(requirement);
  const [, second] = rows;
  const box = { x: 340, y: 92, width: 214, height: 124, active: false };
  const list = column({ gap: 10 }, ...rows.map(({ node }) => node));
  const root = picture('ui/tips', { name: 'SequenceBulb', ...box }, list);
  const SequenceBulbPanel = script(root, SequenceBulb, {
    Checked: rows.map(({ tick }) => tick),
    Sequence: second!.node,
  });
  return { button, panel: SequenceBulbPanel };
}

function requirement(id: string): { node: Node; tick: Node } {
  const tick = glyph('check', 20, { x: -84, color: 0x7cebd8, active: false }).node;
  const ring = picture('white/circle', { x: -84, width: 28, height: 28, color: 0x061829 });
  const title = text('caption', lang(id), { x: -62, width: 160, lines: 1, align: 'left', color: color.main });
  return { node: group('Requirement', { height: 28 }, ring, tick, title), tick };
}

/** Two deposits that are offered for a limited time. */
export function offers() {
  const double = new DoubleLoseManager();
  const lost = new DoubleLoseManager();
  const doubled = offer('props/x2', 205);
  const back = offer('props/cashback', 122);
  pressable(doubled.node, handler(double, 'onClickDoubleCharge'));
  pressable(back.node, handler(lost, 'onClickFreeLoseCharge'));
  script(doubled.node, double, { DoubleChargeButton: doubled.node, DoubleChargeTime: doubled.time });
  script(back.node, lost, { FreeLoseChargeButton: back.node, FreeLoseChargeTime: back.time });
  return { DoubleCharge: doubled.node, FreeLoseCharge: back.node };
}

function offer(path: string, y: number) {
  const clock = pill('clock', '', { y: -26 });
  const show: Part = picture(path, { width: 56, height: 56 });
  const node = group('Offer', { left: 8, y, width: 60, height: 76, active: false }, show, clock);
  return { node, time: clock.label };
}

/** The ways into the rooms whose windows open over the table. They stand above the widest hand. */
export const otherRooms = (): readonly Node[] => [
  dozoZoduEntry({ ...small, y: 100 }),
  slotEntry({ ...small, y: 16 }),
];
const small = { right: -6, scale: 0.79 };
