import { ClipPlayer, type Label, type Node, type Part, script, type Timelines } from '#engine';
import { color, frame, glyph, group, lang, picture, pill, seatHead, type Text, text } from '#kit';
import { PlayerHead_tp } from '#src/Game/client/teenpatti/component/PlayerHead_tp';

const PICTURE = 105;
const UP = 14;

/** Says over a player's picture why they don't play. */
function veil(name: string, why: Text): { node: Node; label: Label } {
  const round = { width: PICTURE, height: PICTURE, color: color.night, opacity: 168 };
  const label = text('label', why, { width: 100, lines: 1, size: 21, weight: 700, color: color.white });
  return { node: group(name, { active: false }, picture('white/circle', round), label), label };
}

const glow = (name: string, size: number, tint: number) =>
  picture('white/glow', { name, width: size, height: size, color: tint, active: false }).node;

const winning: Timelines = {
  win: {
    length: 0.65,
    tracks: {
      Gold: { opacity: { 0: 0, 0.2: 200, 0.6: 60 }, scale: { 0: 0.5, 0.4: [1, 'backOut'] } },
      Laurel: { scale: { 0.1: 0.3, 0.55: [1, 'backOut'] }, opacity: { 0.1: 0, 0.25: 255 } },
      Top: {
        y: { 0: 90, 0.35: [0, 'quadIn'], 0.5: [12, 'quadOut'], 0.65: [0, 'quadIn'] },
        angle: { 0: -12, 0.35: 0, 0.5: 5, 0.65: 0 },
        opacity: { 0: 0, 0.12: 255 },
      },
    },
  },
};

/** Drops on the winner's head, and stays there. */
function crown(): Node {
  const parts: Part[] = [
    picture('white/glow', { name: 'Gold', width: 230, height: 230, color: color.gold, opacity: 60 }),
    picture('teenPatti/laurel', { name: 'Laurel', scale: 1.25 }),
    picture('teenPatti/crown', { name: 'Top', y: 62, width: 62, height: 62 }),
  ];
  const node = group('Crown', {}, ...parts);
  node.attach(ClipPlayer, { animations: winning });
  return group('WinNode', { y: UP, active: false }, node);
}

export default () => {
  const { root: Head, head, frames, frame: VipFrame, turn, light } = seatHead(PICTURE, { scale: 0.95 });
  const TimeLight = glow('TimeLight', 250, color.turnEnd);
  const packed = veil('Packed', '');
  const waiting = veil('Waitting', lang('TABLE_WAIT'));
  for (const { node } of [packed, waiting]) Head.add(node);
  Head.add(TimeLight, -1);

  const UserName = text('name', '', { width: 130, lines: 1 });
  const SeenNode = picture('teenPatti/seen', { name: 'Seen', width: 36, height: 36, active: false }).node;
  const DSeat = picture('seat/dealer', { x: -48, y: -8, width: 30, height: 30, active: false }).node;
  const CompareNode = glow('Compare', 260, color.gold);
  const state = pill('state', '', { name: 'State', y: -70, active: false });
  const RejectNo = picture(
    'ui/round-red',
    { name: 'RejectNo', x: -44, y: 44, width: 34, height: 34, active: false },
    glyph('close', 18),
  ).node;
  const WinNode = crown();
  const RealHead = group(
    'RealHead',
    { active: false },
    Object.assign(CompareNode, { y: UP }),
    group('Picture', { y: UP }, Head),
    WinNode,
    picture('seat/plate', { name: 'Name', y: -36, width: 144, height: 28 }, UserName),
    group('SeenPlace', { x: 42, y: 44 }, SeenNode),
    DSeat,
    RejectNo,
  );
  const Empty = picture('seat/empty', { name: 'Empty', y: UP }).node;
  const CardParent = group('CardParent', { y: -114 });
  const root = group('PlayerHead_tp', { width: 144, height: 140 }, Empty, CardParent, RealHead, state);
  return script(root, PlayerHead_tp, {
    Head,
    RealHead,
    Empty,
    CardParent,
    UserName,
    HeadImage: head,
    HeadFrame: frames,
    VipFrame,
    Frame_CurHead: [1, 4].map((portrait) => frame(`Texture/Head/head_portrait${portrait}`)),
    SeenNode,
    Packed: packed.node,
    PackedLabel: packed.label,
    Waitting: waiting.node,
    DSeat,
    WinNode,
    CompareNode,
    State: state.node,
    StateLabel: state.label,
    RejectNo,
    TimeProgress: turn,
    TurnLight: light,
    TimeLight,
  });
};
