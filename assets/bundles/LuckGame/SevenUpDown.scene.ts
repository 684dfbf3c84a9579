import { ArmatureDisplay, FOREVER, Prefab, script, type Timeline, type Timelines } from '#engine';
import { color, group, lang, picture, text } from '#kit';
import { PlayMethod } from '#src/Game/Composite/Common/Utils/CompositeConst';
import { areasOf } from '#src/Game/Composite/Common/Utils/layout';
import { GoldRates } from '#src/Game/Composite/SevenUpDown/Script/GoldRates';
import { AT_REST, diePath, footOf, rolls, SUDDealer } from '#src/Game/Composite/SevenUpDown/Script/SUDDealer';
import { sevenUpDown } from '#src/Game/Composite/SevenUpDown/Script/sevenUpDown';
import { areaName, bettingArea } from '../../resources/prefab_composite/common/areas';
import { chipBar, footBar } from '../../resources/prefab_composite/common/bars';
import { clock, winPlaces, winSign } from '../../resources/prefab_composite/common/effects';
import { historyBar } from '../../resources/prefab_composite/common/results';
import { bettingTable } from '../../resources/prefab_composite/common/table';
import { latestSums } from '../../resources/prefab_composite/sevenupdown/beads';

const method = PlayMethod.SevenUpDown;
const areas = areasOf(method);

const sums = [
  {
    title: '2-6',
    tone: 'blue',
    mark: 'diceGames/down',
    sign: picture.bind(null, 'diceGames/sign', { opacity: 20 }),
  },
  { title: '7', tone: 'green', mark: '', sign: picture.bind(null, 'ui/eye', { opacity: 24, scale: 2.4 }) },
  {
    title: '8-12',
    tone: 'red',
    mark: 'diceGames/up',
    sign: picture.bind(null, 'diceGames/sign', { opacity: 20, angle: 180 }),
  },
] as const;
const area = ({ title, tone, mark, sign }: (typeof sums)[number], index: number) => {
  const side = (areas[index]?.width ?? 0) / 2 - 41;
  const name = areaName(title, 50, tone, { y: 118 });
  return bettingArea(method, index, {
    title: mark ? group('Title', {}, name, picture(mark, { x: -side, y: 119 })) : name,
    odds: { x: side - 5, y: 119, size: 30 },
    stakes: { y: -122, size: 24 },
    stars: { x: -18 - side, y: -84 },
    sign: sign(),
  });
};

// ---- the bell

/** A rolling die: its pictures change so fast that it looks blurred. */
const blur = (name: string, x: number, y: number) =>
  picture(diePath(0, 1, false), { name, x, y, scale: 2.2, opacity: 0 });

function bell(): { root: ArmatureDisplay; Foot: ReturnType<typeof picture> } {
  const Foot = picture(footOf(false), { y: -138 });
  const all = group(
    'bell',
    {},
    Foot,
    blur('roll1', -78, -50),
    blur('roll2', 82, -60),
    group('tz1', { x: -78, y: -50 }),
    group('tz2', { x: 82, y: -60 }),
    picture('diceGames/shaker-glass', { y: 39 }),
  );
  const veil = picture('white/dot', {
    name: 'veil',
    width: 2000,
    height: 1000,
    color: color.night,
    opacity: 0,
  });
  const rays = picture('betting/win-burst', { name: 'rays', scale: 5, opacity: 0 });
  const named = (name: string, isGold: boolean) => rolls.map((way) => [`${name}${way}`, roll(way, isGold)]);
  const animations = Object.fromEntries([
    ...named('animation_dice_', false),
    ...named('animation_gold_dice_', true),
  ]);
  return {
    root: group('DragonBonus', AT_REST, veil, rays, all).attach(ArmatureDisplay, { animations }),
    Foot,
  };
}

const LANDING = 1.35;
/** The bell jumps in another way each time. The event marks when the dice have come to rest. */
function roll(way: number, isGold: boolean): Timeline {
  const side = way % 2 ? 1 : -1;
  const high = 40 + 12 * way;
  const rolling = (from: number) => ({
    opacity: { 0: 255, [LANDING - 0.04]: 255, [LANDING]: 0 },
    frame: Object.fromEntries(
      Array.from({ length: 14 }, (_, i) => [
        i * 0.09,
        diePath((from + i * 2 + way) % 6, 1 + (i % 4), isGold),
      ]),
    ),
    y: { 0: 0, 0.2: 70, 0.4: 0, 0.6: 90, 0.8: 10, 1: 60, 1.25: 0 },
    angle: { 0: 0, 1.25: side * 540 },
  });
  return {
    length: 2.9,
    events: [LANDING],
    tracks: {
      bell: {
        y: {
          0: 0,
          0.2: [high, 'quadOut'],
          0.4: 0,
          0.6: [high, 'quadOut'],
          0.8: 0,
          1: [high / 2, 'quadOut'],
          1.2: 0,
        },
        angle: { 0: 0, 0.15: 8 * side, 0.45: -8 * side, 0.75: 8 * side, 1.05: -5 * side, 1.25: 0 },
      },
      roll1: rolling(0),
      roll2: rolling(3),
      ...(isGold && {
        veil: { opacity: { 0: 0, 0.2: 128, 2.6: 128, 2.9: 0 } },
        rays: { opacity: { 0: 0, 0.3: 120, 2.5: 120, 2.9: 0 }, angle: { 0: 0, 2.9: -58 } },
      }),
    },
  };
}

/** Two golden dice come up when the round pays more. */
function goldBonus(): ArmatureDisplay {
  const die = (name: string, x: number) => picture(diePath(5, 1, true), { name, x, scale: 2.2 });
  return group(
    'GoldDice',
    { active: false },
    picture('white/dot', { name: 'veil', width: 2000, height: 1000, color: color.night }),
    picture('betting/win-burst', { name: 'rays', scale: 5 }),
    group('dice', {}, die('left', -90), die('right', 90)),
  ).attach(ArmatureDisplay, {
    animations: {
      gold_dice_bonus: {
        length: 1.8,
        tracks: {
          veil: { opacity: { 0: 0, 0.25: 128, 1.5: 128, 1.8: 0 } },
          rays: { opacity: { 0: 0, 0.3: 150, 1.4: 150, 1.8: 0 }, angle: { 0: 0, 1.8: -40 } },
          dice: {
            scale: { 0: 0, 0.4: [1, 'backOut'], 1.5: 1.05, 1.8: [0, 'backIn'] },
            y: { 0: 0, 0.7: 0, 0.95: [50, 'quadOut'], 1.2: [0, 'quadIn'] },
          },
          left: { angle: { 0: -200, 0.6: [0, 'quadOut'] } },
          right: { angle: { 0: 200, 0.6: [0, 'quadOut'] } },
        },
      },
    },
  });
}

// ---- the lamp and the rates

const flames = [
  [-27, 53],
  [0, 50],
  [27, 53],
  [-18, 85],
  [0, 82],
  [18, 85],
  [0, 112],
] as const;
/** A flame that grows from its foot. */
const flame = ([x, y]: (typeof flames)[number], index: number) =>
  group(`flame${index}`, { x, y }, picture('diceGames/flame', { y: 11, scale: 0.62 }));
const burning = (high: number): Timelines[string] => ({
  length: 1.2,
  tracks: Object.fromEntries(
    flames.map((_, i) => {
      const first = i % 2 ? 1.1 : 0.9;
      return [`flame${i}`, { scale: { 0: high * first, 0.6: high * (2 - first), 1.2: high * first } }];
    }),
  ),
});
const lamp = () =>
  group(
    'Lamp',
    { x: -230, y: 144 },
    picture('white/glow', { y: 75, width: 190, height: 190, color: color.gold, opacity: 70 }),
    picture('diceGames/lamp', { y: 52 }),
    ...flames.map(flame),
  ).attach(ArmatureDisplay, { animations: { burn: burning(1), flare: burning(1.7) }, autoplay: 'burn' });

const rate = new Prefab('Rate', () => {
  const number = text('number', '', { y: 3, size: 42, weight: 800, color: color.onGold });
  const sign = group('sign', { y: 40 }, picture('diceGames/rate', {}, number));
  const pulse: Timeline = {
    length: 1.2,
    times: FOREVER,
    tracks: { sign: { scale: { 0: 1, 0.6: 1.08, 1.2: 1 } } },
  };
  return group('Rate', {}, sign).attach(ArmatureDisplay, { animations: { pulse }, autoplay: 'pulse' }).node;
});

export default () => {
  const { root: DragonBonus, Foot } = bell();
  const GoldDice = goldBonus();
  const Lamp = lamp();
  const DiceNode = new Prefab('Die', () => picture('', { scale: 2.2 }).node);
  const dealer = group('Dealer', { zIndex: -1 }, GoldDice, DragonBonus);
  script(dealer, SUDDealer, { DragonBonus, Foot, GoldDice, Lamp, DiceNode });
  return bettingTable({
    game: sevenUpDown,
    title: lang('GAME_7UP'),
    ground: 'diceGames/stairway',
    edge: [Lamp],
    clock: clock({ y: 248 }, { y: 183 }),
    areas: sums.map(area),
    results: (ui) => historyBar(ui, { x: 0, y: -233, width: 976, height: 38 }, latestSums(24 - 976 / 2)),
    above: [script(group('GoldRates'), GoldRates, { Eff_GoldDice: rate }), dealer],
    banker: { x: 0, y: 248 },
    foot: footBar(4, chipBar([10, 50, 200, 1000, 5000])),
    win: { sign: winSign(1), places: winPlaces(areas, 0) },
  });
};
