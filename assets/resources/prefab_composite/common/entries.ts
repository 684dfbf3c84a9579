import {
  ArmatureDisplay,
  type Component,
  type Handler,
  handler,
  type Node,
  script,
  type Timelines,
  type Track,
} from '#engine';
import { type At, frame, group, picture, pressable } from '#kit';
import { DozoZoduManager } from '#src/Game/Composite/dozoZodu/DozoZoduManager';
import { RBFastManager } from '#src/Game/Composite/RedAndBlack/RBFastManager';
import { SlotFastManager } from '#src/Game/Composite/ThreeSlot/SlotFastManager';

// Small round buttons, 92 wide, which lead from a table into the rooms whose windows open over it.

const SIZE = 92;
const small = { scale: SIZE / 100 };

export function redBlackEntry(at: At = {}): Node {
  const entry = new RBFastManager();
  const suit = (name: string, x: number) => picture(`fast/entry-redblack-${name}`, { name, x }).node;
  const auto = picture('fast/entry-auto', { name: 'auto', opacity: 0 }).node;
  const Bones = figure(swapping, round('entry-redblack'), suit('heart', -22), suit('spade', 22), auto);
  return script(button('RedBlackFast', at, handler(entry, 'onRBFastClicked'), Bones), entry, { Bones }).node;
}

export function dozoZoduEntry(at: At = {}): Node {
  const entry = new DozoZoduManager();
  const rays = picture('fast/entry-rays', { name: 'rays', scale: 0.75, opacity: 150 }).node;
  const Bones = figure(
    shining,
    round('entry-dozo'),
    rays,
    picture('fast/entry-pot', { y: 3, scale: 0.86 }).node,
  );
  return script(button('LackyDozoZodu', at, handler(entry, 'onDozoZoduClicked'), Bones), entry, { Bones })
    .node;
}

/** Opens the window that slides in beside the table. */
export function slotEntry(at: At = {}): Node {
  const entry = new SlotFastManager();
  const sevens = [-25, 0, 25].map((x, index) => {
    const middle = index === 1;
    const look = {
      name: `seven${index}`,
      x,
      y: middle ? 3 : -2,
      scale: middle ? 1.05 : 0.82,
      zIndex: middle ? 1 : 0,
    };
    return picture('fast/entry-slot-seven', { ...look, angle: (1 - index) * 10 }).node;
  });
  const show = figure(hopping, round('entry-slot'), ...sevens);
  show.autoplay = 'sevens';
  return script(button('Slot777Fast', at, handler(entry, 'onSlotFastClicked', '1'), show), entry, {}).node;
}

function button(name: string, at: At, taps: Handler, show: Component): Node {
  const made = pressable(group('Button', { width: SIZE, height: SIZE }, show), taps);
  return group(name, { width: SIZE, height: SIZE, ...at }, made);
}

const figure = (animations: Timelines, ...parts: readonly Node[]): ArmatureDisplay =>
  group('Bones', small, group('Armature', {}, ...parts)).attach(ArmatureDisplay, { animations });

/** Placed by the middle of its disc, because the picture also has a shadow below. */
function round(name: string): Node {
  const path = `fast/${name}`;
  return picture(path, { anchorY: 1 - 50 / frame(path).height }).node;
}

// ---- how they move

/** Every two seconds the suits turn over and change sides. */
const SWAP = 2;
const flip = {
  0: 1,
  [SWAP - 0.3]: 1,
  [SWAP - 0.15]: 0,
  [SWAP]: 1,
  [2 * SWAP - 0.3]: 1,
  [2 * SWAP - 0.15]: 0,
  [2 * SWAP]: 1,
};
const side = (way: number): Track => ({
  x: { 0: 0, [SWAP - 0.151]: 0, [SWAP - 0.15]: way, [2 * SWAP - 0.151]: way, [2 * SWAP - 0.15]: 0 },
  scaleX: flip,
});
const suits = { heart: side(44), spade: side(-44) };
const swapping: Timelines = {
  red_black_window: { length: 2 * SWAP, tracks: { ...suits, auto: { opacity: { 0: 0 } } } },
  red_black_window_auto: {
    length: 2 * SWAP,
    tracks: { ...suits, auto: { opacity: { 0: 255 }, angle: { 0: 0, [2 * SWAP]: -360 } } },
  },
};

const shining: Timelines = { animation_run: { length: 12, tracks: { rays: { angle: { 0: 0, 12: -360 } } } } };

const HOP = 0.35;
const hop = (begin: number): Track => ({
  y: { [begin]: 0, [begin + HOP / 2]: [8, 'quadOut'], [begin + HOP]: [0, 'quadIn'] },
});
const hopping: Timelines = {
  sevens: {
    length: 3,
    times: Number.POSITIVE_INFINITY,
    tracks: { seven0: hop(0), seven1: hop(0.25), seven2: hop(0.5) },
  },
};
