import { FOREVER, handler, type Node, SkeletonPlayer, script, type Timelines } from '#engine';
import { button, group, head, labelOf, lang, picture, sceneRoot, text } from '#kit';
import { VMLabel } from '#src/Game/fromework/mvvm/VMLabel';
import { First } from '#src/Shell/Script/Common/First';
import { coinPurse } from './coinPurse';

const WINDOWS = [-544, -389, -234, 234, 389, 544];

/** The palace by day; one window stands open. */
export default () => {
  const ui = new First();
  const hands = (
    kind: 'gold' | 'teal',
    caption: string,
    taps: 'on3Click' | 'on5Click',
    y: number,
    height: number,
  ) => button(kind, lang(caption), { y, width: 196, height, taps: handler(ui, taps) });
  const great = group(
    'CallBreak',
    {},
    picture('shell/window-great', { y: 2 }),
    picture('shell/callbreak', { y: 64, scale: 1.04 }),
    ...[-74, 74].map((x) => picture('lobby/lamp', { x, y: 124, scale: 0.7 })),
    text('big', lang('SHELL_CALL_BREAK'), { y: -74, width: 200, lines: 1, size: 42 }),
    hands('gold', 'SHELL_HANDS_5', 'on5Click', -127, 56),
    hands('teal', 'SHELL_HANDS_3', 'on3Click', -190, 50),
  );
  const { canvas } = sceneRoot(
    picture('shell/menu-ground'),
    ...kites.map(kite),
    ...WINDOWS.map((x) => picture('shell/window-shut', { x, y: -64 })),
    great,
    picture('login/logo', { y: 316, scale: 0.4 }),
    profile(),
  );
  return script(canvas, ui, {});
};

const kites = [
  { path: 'red', x: 407, y: 318, scale: 0.62, angle: -18 },
  { path: 'yellow', x: 528, y: 294, scale: 0.44, angle: 12 },
  { path: 'teal', x: 330, y: 269, scale: 0.33, angle: -12 },
] as const;

const swaying: Timelines = {
  sway: {
    length: 3,
    times: FOREVER,
    tracks: { kite: { angle: { 0: -6, 1.5: [6, 'sineInOut'], 3: [-6, 'sineInOut'] } } },
  },
};

function kite({ path, ...at }: (typeof kites)[number], i: number): Node {
  const picked = picture(`shell/kite-${path}`, { name: 'kite', anchorX: 32 / 70, anchorY: 1 - 38 / 196 });
  const whole = group('Kite', at, picked);
  return whole.attach(SkeletonPlayer, { animations: swaying, autoplay: 'sway', timeScale: 1 - 0.12 * i })
    .node;
}

function profile() {
  const name = text('row', lang('SHELL_YOU'), { x: -96, width: 84, lines: 1, align: 'left' });
  const coins = coinPurse({ x: 72, width: 176, height: 50 });
  labelOf(coins).node.attach(VMLabel, { watchPath: 'SingleUser.money' });
  const plate = picture('ui/tips', { width: 330, height: 62 });
  return group(
    'Profile',
    { left: 22, top: 18, width: 330, height: 62 },
    plate,
    head(58, { x: -134 }),
    name,
    coins,
  );
}
