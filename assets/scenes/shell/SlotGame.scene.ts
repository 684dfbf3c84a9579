import { handler, type Node, script } from '#engine';
import { color, frame, group, labelOf, lang, picture, pill, pressable, sceneRoot, text, wayOut } from '#kit';
import { ShellSlot } from '#src/Shell/Script/Common/ShellSlot';
import { coinPurse } from './coinPurse';

const REELS = [-204, 0, 204];
const LINES = [180, 0, -180];
const ICONS = Array.from({ length: 9 }, (_, icon) => `shell/reel${icon}`);

export default () => {
  const ui = new ShellSlot();
  const bars = REELS.map((_, reel) => group(`Bar${reel + 1}`));
  const Cell = group('Cell', { active: false }, picture('', { scale: 1.5 }));
  const fades = LINES.map(
    (y, line) => picture('shell/slot-line', { name: `Fade${line}`, y, active: false }).node,
  );
  const balance = coinPurse({ x: 482, y: 237, width: 236, height: 62 });
  const spinButton = pressable(
    picture(
      'shell/slot-spin',
      { name: 'Spin', x: 482, y: -32 },
      text('big', lang('SHELL_SPIN'), { y: 12, width: 190, lines: 1, color: 0x4a1e00 }),
      picture('chip/coin', { x: -24, y: -37, width: 28, height: 28 }),
      text('number', '10', { x: 14, y: -37, color: 0x4a1e00 }),
    ),
    handler(ui, 'onSpinClick'),
  );
  const { canvas } = sceneRoot(
    picture('shell/slot-ground'),
    picture('shell/slot-machine'),
    ...bars.map((bar, reel) =>
      group('Reel', { x: REELS[reel] ?? 0, width: 190, height: 540, clip: 'box' }, bar),
    ),
    picture('shell/slot-shade'),
    Cell,
    ...fades,
    balance,
    spinButton,
    wins(),
    wayOut(handler(ui, 'onBackClick')),
    pill('name', lang('SHELL_SLOTS'), { left: 80, top: 24 }),
  );
  return script(canvas, ui, {
    bars,
    Cell,
    fades,
    spinButton,
    playerScore: labelOf(balance),
    icons: ICONS.map(frame),
  });
};

/** What two and three of a kind pay, counted from the left. */
function wins(): Node {
  const dots = (lit: number, x: number) =>
    [0, 1, 2].map((i) =>
      picture('white/circle', {
        x: x + 17 * (i - 1),
        y: 235,
        width: 14,
        height: 14,
        color: i < lit ? color.gold : color.night,
      }),
    );
  const rows = ICONS.slice(1).map((icon, i) => {
    const y = -226 + 59 * i;
    return group(
      'Win',
      { y },
      picture(`ui/row-${i % 2}`, { width: 244, height: 55 }),
      picture('white/circle', { x: -88, width: 50, height: 50 }),
      picture(icon, { x: -88, width: 44, height: 44 }),
      text('row', String(10 * (i + 1)), { x: -4 }),
      text('money', String(20 * (i + 1)), { x: 78, size: 25 }),
    );
  });
  return group(
    'Wins',
    { x: -484, y: -5 },
    picture('shell/panel', { width: 268, height: 544 }),
    ...dots(2, -4),
    ...dots(3, 78),
    ...rows,
  );
}
