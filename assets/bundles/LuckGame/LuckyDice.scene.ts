import { ArmatureDisplay, type Part, Prefab, script, type Timeline, type Timelines } from '#engine';
import { color, group, lang, picture, row, text } from '#kit';
import { ResultItem } from '#src/Game/Composite/Common/Component/ResultItem';
import type { CompositeUI } from '#src/Game/Composite/Common/UI/CompositeUI';
import { PlayMethod } from '#src/Game/Composite/Common/Utils/CompositeConst';
import { type Area, areasOf } from '#src/Game/Composite/Common/Utils/layout';
import { LuckyDiceDealer, restingDie, tumbles } from '#src/Game/Composite/LuckyDice/Script/LuckyDiceDealer';
import { LuckyDiceModel } from '#src/Game/Composite/LuckyDice/Script/LuckyDiceModel';
import { LuckyDiceRecordSmall } from '#src/Game/Composite/LuckyDice/Script/LuckyDiceRecordSmall';
import { luckyDice } from '#src/Game/Composite/LuckyDice/Script/luckyDice';
import { payouts } from '#src/Game/Composite/LuckyDice/Script/payouts';
import { bettingArea } from '../../resources/prefab_composite/common/areas';
import { chipBar, footBar } from '../../resources/prefab_composite/common/bars';
import { clock, winSign } from '../../resources/prefab_composite/common/effects';
import { historyBar, resultRow } from '../../resources/prefab_composite/common/results';
import { bettingTable } from '../../resources/prefab_composite/common/table';

const method = PlayMethod.LuckyDice;
const areas = areasOf(method);

const area = (_: Area, index: number) =>
  bettingArea(method, index, {
    title: picture(`diceGames/face${index + 1}`, { x: -125, y: 59, width: 48, height: 51 }),
    stakes: { x: 147, y: 65, anchorX: 1, size: 23 },
    stars: { x: -97, y: 65 },
    sign: woven(index + 1),
  });

/** The spots of a die, large and faint. */
function woven(face: number): Part {
  const [X, Y] = [46, 39];
  const corners = [
    [X, Y],
    [-X, -Y],
    [-X, Y],
    [X, -Y],
    [-X, 0],
    [X, 0],
  ];
  const spots = [...corners.slice(0, face - (face % 2)), ...(face % 2 ? [[0, 0]] : [])];
  const width = face === 1 ? 52 : 34;
  return group(
    'Spots',
    { y: 14, opacity: 20 },
    ...spots.map(([x = 0, y = 0]) => picture('white/circle', { x, y, width, height: width })),
  );
}

// ---- the urn and its dice

const FOOT = 201;

/** The lid turns round its hinge, the urn shakes on its foot. */
function urn(): ArmatureDisplay {
  const lid = group('lid', { x: 48, y: 118 }, picture('diceGames/urn-lid', { x: -48, y: 32 }));
  const light = picture('white/glow', { name: 'light', y: 130, color: color.gold, opacity: 0 });
  const eye = picture('betting/shoe-eye', { y: 63, scale: 0.95 });
  const body = group('urn', {}, picture('diceGames/urn', { y: 58 }), eye, lid);
  return group('DiceCup', { y: FOOT, scale: 0.86 }, light, body).attach(ArmatureDisplay, {
    animations: urnMoves,
  });
}
const urnMoves: Timelines = {
  dice_roller: {
    length: 1.2,
    tracks: {
      urn: {
        angle: { 0: 0, 0.1: 6, 0.25: -6, 0.4: 6, 0.55: -6, 0.7: 6, 0.85: -6, 1: 4, 1.1: 0 },
        y: { 0: 0, 0.2: 7, 0.4: 0, 0.6: 7, 0.8: 0, 1: 5, 1.1: 0 },
      },
    },
  },
  dice_open: {
    length: 1.1,
    tracks: {
      lid: { angle: { 0: 0, 0.18: [-62, 'backOut'] } },
      light: { opacity: { 0: 0, 0.15: 230, 0.6: 160, 1.1: 0 }, scale: { 0: 0.3, 0.25: [1.3, 'backOut'] } },
    },
  },
  dice_close: { length: 0.3, tracks: { lid: { angle: { 0: -62, 0.25: [0, 'quadIn'] } } } },
};

/** A die rolls over other faces until it shows its own. */
function tumble(face: number): Timeline {
  const steps = [1, 4, 2, 5, 3, 0, 4, 2].map((step, i) => [
    0.13 * i,
    `dice_${(face + step) % 6}_${1 + (i % 4)}`,
  ]);
  const frame = Object.fromEntries([...steps, [1.07, restingDie(face).split('/').at(-1)]]);
  return {
    length: 1.2,
    tracks: {
      die: {
        frame: Object.fromEntries(
          Object.entries(frame).map(([at, name]) => [at, `Texture/Composite/SUDDice/${name}`]),
        ),
        angle: { 0: 0, 1.07: -720 },
      },
      shadow: { opacity: { 0: 0, 0.4: 110 } },
    },
  };
}
const die = () =>
  group(
    'Die',
    {},
    picture('white/glow', {
      name: 'shadow',
      y: -30,
      width: 96,
      height: 34,
      color: color.night,
      opacity: 110,
    }),
    picture(restingDie(0), { name: 'die' }),
  );
const thrown = new Prefab(
  'Die',
  () =>
    die().attach(ArmatureDisplay, {
      animations: Object.fromEntries(tumbles.map((name, face) => [name, tumble(face)])),
    }).node,
);
const resting = new Prefab('RestingDie', die);

function dealer() {
  const DiceCup = urn();
  const DiceParent = group('Dice');
  const TargetNodes = areas.map(({ x, y }, n) => group(`Target${n}`, { x, y, width: 180, height: 70 }));
  const above = group('Dealer', {}, ...TargetNodes, DiceParent);
  script(above, LuckyDiceDealer, {
    DiceNode: thrown,
    DiceImageNode: resting,
    DiceCup,
    DiceParent,
    TargetNodes,
  });
  return { edge: DiceCup, above };
}

// ---- results

const count = new Prefab('Count', () => {
  const Points = text('number', '', { size: 17 });
  const Background = picture('diceGames/count', {}, Points);
  return script(Background, ResultItem, { Background, Points }).node;
});

/** How often a face came, at the foot of its area. */
function counts({ x, y, width }: Area, face: number) {
  const length = width - 26;
  const { root, parts } = resultRow(3 - length / 2, {
    gap: 3,
    item: count,
    ring: () => picture('diceGames/count-new'),
  });
  const foot = picture('white/round', {
    y: -2,
    width: width - 16,
    height: 38,
    color: color.night,
    opacity: 90,
  });
  const strip = group(`Counts${face}`, { x, y: y - 76 }, foot, root);
  return script(strip, LuckyDiceRecordSmall, { ...parts, face });
}

/** What equal dice pay. */
function prices(ui: CompositeUI) {
  const price = ([equal, rate]: [number, number]) => {
    const die = () => picture('diceGames/pip', { width: 20, height: 20 });
    const pays = text('number', `×${rate}`, { size: 21, weight: 800, color: color.money });
    return row({ gap: 1 }, ...Array.from({ length: equal }, die), group('Gap', { width: 5 }), pays);
  };
  const all = row({ gap: 54, x: -26 }, ...[...payouts].map(price));
  return historyBar(ui, { x: 0, y: -239, width: 976, height: 36 }, all);
}

export default () => {
  const { edge, above } = dealer();
  // in front of the dice
  const layer = group('Wins');
  return bettingTable({
    game: luckyDice,
    title: lang('GAME_DICE'),
    ground: 'diceGames/treasury',
    edge: [edge],
    clock: clock({ y: 255, scale: 0.78 }, { y: 183 }),
    areas: areas.map(area),
    results: (ui) => group('Results', {}, ...areas.map(counts), prices(ui)),
    above: [above, layer],
    banker: { x: 0, y: 255 },
    foot: footBar(2, chipBar([10, 50, 200, 1000, 5000])),
    win: {
      sign: winSign(0.78, [...payouts.values()]),
      // beside the first two dice, below the stakes
      places: areas.map(({ x, y }) => ({ x: x + 95, y: y - 27 })),
      layer,
      animation: (face) => {
        const rate = payouts.get(LuckyDiceModel.Instance.show_card.filter((die) => die === face).length);
        return rate ? `win_${rate}` : 'win';
      },
    },
  });
};
