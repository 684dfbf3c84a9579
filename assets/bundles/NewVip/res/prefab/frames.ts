import { handler, type Node, script } from '#engine';
import {
  color,
  glyph,
  group,
  head,
  headFrame,
  lang,
  list,
  picture,
  pressable,
  type Text,
  text,
  toggle,
} from '#kit';
import { LEVELS } from '#src/Game/client/logic/ui/NewVip/records';
import { VipFrame } from '#src/Game/client/logic/ui/NewVip/VipFrame';
import { VipFrames } from '#src/Game/client/logic/ui/NewVip/VipFrames';

const SIZE = 64;

export function frames(): VipFrames {
  const ui = new VipFrames();
  const Frames = LEVELS.map((level) => choice(ui, level));
  const List = list({ y: 40, width: 354, height: 100, horizontal: true, gap: 6 }, ...Frames);
  const FrameSwitch = toggle({ x: 126, y: -49, taps: handler(ui, 'onFrameSwitched') });
  const EntrySwitch = toggle({ x: 126, y: -101, taps: handler(ui, 'onEntrySwitched') });
  const root = group(
    'Frames',
    {},
    List,
    line(-22),
    label(lang('VIP_AVATAR_FRAME'), -49),
    FrameSwitch,
    line(-75),
    label(lang('VIP_ROOM_ENTRY'), -101),
    EntrySwitch,
  );
  return script(root, ui, { List, Frames, FrameSwitch, EntrySwitch });
}

function choice(frames: VipFrames, level: number): VipFrame {
  const Head = head(SIZE);
  const veil = picture('white/circle', { width: SIZE, height: SIZE, color: color.night, opacity: 150 });
  const Lock = group('Lock', {}, veil, glyph('lock', 32));
  const glow = picture('white/glow', { width: 110, height: 110, color: color.gold, opacity: 110 }).node;
  const sign = glyph('check', 20, { color: color.onGold });
  const tick = picture('ui/round-gold', { x: 26, y: -26, width: 30, height: 30 }, sign).node;
  const shown = group('Frame', { width: 80, height: 96 }, glow, Head, headFrame(SIZE, {}, level), Lock, tick);
  pressable(shown, handler(frames, 'onFrameClicked', String(level)));
  return script(shown, VipFrame, { Head, Lock, Worn: [glow, tick] });
}

const line = (y: number) =>
  picture('white/dot', { y, width: 332, height: 1.6, color: color.line, opacity: 90 });
const label = (title: Text, y: number): Node =>
  text('label', title, { x: -166, y, width: 230, lines: 1, align: 'left' }).node;
