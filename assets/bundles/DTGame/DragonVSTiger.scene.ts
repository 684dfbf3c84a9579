import {
  ArmatureDisplay,
  FOREVER,
  handler,
  Prefab,
  script,
  type Timeline,
  type Timelines,
  type Track,
} from '#engine';
import { clash, color, frame, group, lang, picture, pressable, text, versus } from '#kit';
import type { CompositeUI } from '#src/Game/Composite/Common/UI/CompositeUI';
import { PlayMethod } from '#src/Game/Composite/Common/Utils/CompositeConst';
import { areasOf } from '#src/Game/Composite/Common/Utils/layout';
import { BarChip, ChooseBetChipDT, FACES } from '#src/Game/Composite/DragonVSTiger/Script/ChooseBetChipDT';
import { DTDealer } from '#src/Game/Composite/DragonVSTiger/Script/DTDealer';
import { DTRecordSmall } from '#src/Game/Composite/DragonVSTiger/Script/DTRecordSmall';
import { DTScene } from '#src/Game/Composite/DragonVSTiger/Script/DTScene';
import { dragonTiger } from '#src/Game/Composite/DragonVSTiger/Script/dragonTiger';
import { beads } from '#src/Game/Composite/DragonVSTiger/Script/resultLook';
import { areaName, bettingArea } from '../../resources/prefab_composite/common/areas';
import { footBar } from '../../resources/prefab_composite/common/bars';
import card from '../../resources/prefab_composite/common/CompositeCard.prefab';
import {
  called,
  clock,
  shuffling,
  winPlaces,
  winSign,
} from '../../resources/prefab_composite/common/effects';
import { bead, beadRow, historyBar, resultRow } from '../../resources/prefab_composite/common/results';
import { bettingTable } from '../../resources/prefab_composite/common/table';

const method = PlayMethod.DragonVSTiger;
const areas = areasOf(method);

const looks = [
  { title: 'DT_DRAGON', tone: 'teal', name: 'dragon', sign: 'dragonTiger/dragon-head', scale: 1.5 },
  { title: 'DT_TIE', tone: 'violet', name: 'tie', sign: 'ui/eye', scale: 1.7 },
  { title: 'DT_TIGER', tone: 'orange', name: 'tiger', sign: 'dragonTiger/tiger-head', scale: 1.7 },
] as const;
const area = ({ title, tone, name, sign, scale }: (typeof looks)[number], index: number) =>
  bettingArea(method, index, {
    // above the coins
    title: areaName(lang(title), 35, tone, { y: 134 }),
    odds: { y: 95, size: 28 },
    stakes: { y: -127, size: 25 },
    stars: { x: 26 - (areas[index]?.width ?? 0) / 2, y: 95 },
    ground: `dragonTiger/area-${name}`,
    sign: picture(sign, { y: -20, scale, opacity: 26 }),
  });

// ---- the dragon and the tiger

/** How far each stands from the middle of the table, and how far it moves aside to leave. */
const SIDE = 322;
const AWAY = 560;

function figures() {
  const beast = (name: string, x: number, height: number) =>
    group(
      name,
      { x, y: 238 },
      group(`${name}Body`, { y: -90 }, picture(`dragonTiger/${name}-body`, { y: height / 2, anchorY: 0.5 })),
      group(`${name}Head`, { y: -4 }, picture(`dragonTiger/${name}-head`, { scale: 1.08 })),
    );
  const paws = (name: string, x: number) => {
    const paw = (side: number) =>
      group(`${name}Paw${side}`, { x: 66 * side }, picture(`dragonTiger/${name}-paw`, { scale: 0.95 }));
    return group(name, { x, y: 147 }, paw(-1), paw(1));
  };
  const DT = group('DT', {}, beast('dragon', -SIDE, 130), beast('tiger', SIDE, 118));
  const Paw = group('Paw', {}, paws('dragon', -SIDE), paws('tiger', SIDE));
  return {
    DT: DT.attach(ArmatureDisplay, { animations: bodies }),
    Paw: Paw.attach(ArmatureDisplay, { animations: named('_up', pawMoves) }),
  };
}

const both = (length: number, track: (way: number) => Track): Timeline => ({
  length,
  tracks: { dragon: track(-1), tiger: track(1) },
});
const leave = both(0.6, (way) => ({ x: { 0: 0, 0.6: [AWAY * way, 'backIn'] } }));
const join = both(0.6, (way) => ({ x: { 0: AWAY * way, 0.6: [0, 'backOut'] } }));

const breath = (name: string, way: number): Timeline['tracks'] => ({
  [`${name}Head`]: { y: { 0: 0, 1.5: 5, 3: 0 }, angle: { 0: -2 * way, 1.5: 2 * way, 3: -2 * way } },
  [`${name}Body`]: { scaleY: { 0: 1, 1.5: 1.03, 3: 1 } },
});
const charge = (way: number): Track => ({
  x: {
    0: 0,
    0.3: [-50 * way, 'quadOut'],
    0.55: [230 * way, 'quadIn'],
    1.1: 200 * way,
    1.6: [0, 'quadInOut'],
  },
});
const recoil = (way: number): Track => ({
  x: { 0.5: 0, 0.7: [90 * way, 'quadOut'], 1.3: 90 * way, 1.8: [0, 'quadInOut'] },
});
/** `way` is the direction in which the opponent stands: 1 is to the right. */
const attack = (name: string, other: string, way: number): Timeline => ({
  length: 1.9,
  tracks: {
    [name]: {
      ...charge(way),
      scale: { 0.3: 1, 0.55: 1.22, 1.1: 1.22, 1.6: 1 },
      zIndex: { 0: 1, 1.6: 0 },
    },
    [`${name}Head`]: { angle: { 0: 0, 0.3: 10 * way, 0.55: -14 * way, 0.9: 6 * way, 1.3: 0 } },
    [other]: recoil(way),
    [`${other}Head`]: { angle: { 0.5: 0, 0.65: -22 * way, 1.3: -12 * way, 1.8: 0 } },
  },
});
const strike = (name: string, other: string, way: number): Timeline => ({
  length: 1.9,
  tracks: {
    [name]: charge(way),
    [`${name}Paw${way}`]: {
      y: { 0: 0, 0.35: [110, 'quadOut'], 0.6: [10, 'quadIn'], 0.8: 0 },
      x: { 0.35: 0, 0.6: 60 * way, 1.1: 0 },
      angle: { 0: 0, 0.35: 35 * way, 0.6: -30 * way, 0.9: 0 },
    },
    [other]: recoil(way),
  },
});

const bodies: Timelines = {
  animation_default: {
    length: 3,
    times: FOREVER,
    tracks: { ...breath('dragon', 1), ...breath('tiger', -1) },
  },
  animation_out: leave,
  animation_join: join,
  animation_dragon_attack: attack('dragon', 'tiger', 1),
  animation_tiger_attack: attack('tiger', 'dragon', -1),
};
const tap = (name: string, at: number): Timeline['tracks'] => ({
  [`${name}Paw1`]: { y: { [at]: 0, [at + 0.15]: 7, [at + 0.3]: 0 } },
});
const pawMoves: Timelines = {
  animation_default: { length: 4, times: FOREVER, tracks: { ...tap('dragon', 1), ...tap('tiger', 2.6) } },
  animation_out: leave,
  animation_join: join,
  animation_dragon_attack: strike('dragon', 'tiger', 1),
  animation_tiger_attack: strike('tiger', 'dragon', -1),
};
const named = (end: string, moves: Timelines): Timelines =>
  Object.fromEntries(Object.entries(moves).map(([name, timeline]) => [name + end, timeline]));

/** Claws tear through the air over the one who has lost. */
const claws = (name: string, x: number): ArmatureDisplay =>
  group(
    'Claws',
    { x, y: 232, active: false, scaleX: Math.sign(x) },
    picture('dragonTiger/slash', { name: 'slash', anchorY: 1, y: 80 }),
  ).attach(ArmatureDisplay, {
    animations: {
      [name]: {
        length: 1.4,
        tracks: {
          slash: {
            scaleY: { 0.5: 0, 0.68: [1, 'quadOut'] },
            opacity: { 0: 0, 0.5: 0, 0.52: 255, 0.9: 255, 1.3: 0 },
          },
        },
      },
    },
  });

// ---- cards, shoe and pile

const SLOT = { x: 122, y: 246 };
const CLOCK = { x: 0, y: 254 };
const PILE = { x: 506, y: 212 };
const PILE_SCALE = 0.3;

function dealer() {
  const back = (index: number) => picture('card/back', { y: index * 3, scale: PILE_SCALE });
  const pile = (name: string, x: number) => group(name, { ...PILE, x }, ...[0, 1, 2, 3].map(back));
  const place = (name: string, x: number, angle: number) =>
    group(name, { ...PILE, x, angle, scale: PILE_SCALE });
  const count = (x: number) => text('number', '', { x, y: PILE.y - 46, size: 20, color: color.money });
  const Dealer = pile('Shoe', -PILE.x);
  const Discard = pile('Pile', PILE.x);
  const DealerCount = count(-PILE.x);
  const DiscardCount = count(PILE.x);
  const slot = (name: string, x: number, tint: number) =>
    group(name, { ...SLOT, x }, picture('ui/rim', { width: 86, height: 114, color: tint }));
  const DragonSlot = slot('DragonSlot', -SLOT.x, 0x7cebd8);
  const TigerSlot = slot('TigerSlot', SLOT.x, 0xffa63c);
  const fire = (x: number, tint: number) =>
    picture('white/glow', { ...SLOT, x, width: 180, height: 210, color: tint, opacity: 150 });
  const CardFire = group('CardFire', {}, fire(-SLOT.x, 0x27bfb2), fire(SLOT.x, 0xf07a16));
  const IconVS = picture(
    'hands/shield',
    { name: 'IconVS', ...CLOCK },
    text('heading', 'VS', { size: 40 }),
  ).node;
  const won = (x: number) => picture('betting/crown', { x, y: SLOT.y + 68, scale: 0.5, active: false }).node;
  const [DragonWin, TigerWin] = [won(-SLOT.x), won(SLOT.x)];
  const shuffled = [0, 1, 2].map((i) => picture('card/back', { name: `card${i}`, scale: PILE_SCALE }));
  const DragonBonus = group('Shuffle', {}, ...shuffled).attach(ArmatureDisplay, {
    animations: shuffling(26),
  });
  const CardParent = group('Cards');
  const DealerPos = place('DealerPos', -PILE.x, 0);
  const DiscardPos = place('DiscardPos', PILE.x, -8);
  const edge = [Dealer, Discard, DealerCount, DiscardCount, CardFire, DragonSlot, TigerSlot, IconVS];
  const above = group('Dealer', {}, DealerPos, DiscardPos, DragonBonus, CardParent, DragonWin, TigerWin);
  const Template_Card = new Prefab('Burnt', () => picture('card/back').node);
  script(above, DTDealer, {
    DragonSlot,
    TigerSlot,
    IconVS,
    DragonWin,
    TigerWin,
    CardFire,
    Dealer,
    Discard,
    DealerPos,
    DiscardPos,
    Template_Card,
    DealerCount,
    DiscardCount,
    CardParent,
    DragonBonus,
    Prefab_Card: new Prefab('CompositeCard', card),
  });
  return { edge, above };
}

// ---- the chips, whose values the room tells

function chips() {
  const bar = new ChooseBetChipDT();
  const ChipNodeArr = [0, 1, 2, 3, 4].map((index) => {
    const Light = picture('betting/chip-light').node;
    const Background = picture('chip/10');
    const Lift = group('Lift', {}, Light, Background);
    const root = group(`Chip${index}`, { x: 96 * (index - 2), width: 84, height: 84 }, Lift);
    pressable(root, handler(bar, 'onClick', String(index)));
    return script(root, BarChip, { Light, Lift, Background });
  });
  const TextureArr = FACES.map((value) => frame(`chip/${value}`));
  return script(group('Chips', { x: 52, y: 47 }, ...ChipNodeArr), bar, { ChipNodeArr, TextureArr }).node;
}

const results = (ui: CompositeUI) => {
  const { root, parts } = resultRow(24 - 976 / 2, beadRow(new Prefab('Winner', () => bead(30, beads[0]))));
  script(root, DTRecordSmall, parts);
  return historyBar(ui, { x: 0, y: -233, width: 976, height: 38 }, root);
};

export default () => {
  const { edge, above } = dealer();
  const { DT, Paw } = figures();
  const Eff_VS = versus({ y: 246, scale: 1.3 }).attach(ArmatureDisplay, {
    animations: { animation_vs: clash },
  });
  const effects = {
    Eff_Dragon_Win: claws('animation_dragon_win', SIDE),
    Eff_Tiger_Win: claws('animation_tiger_win', -SIDE),
    Eff_Tie_Win: called('animation_tie', lang('DT_TIE'), { y: 246 }),
  };
  const Node_VS = group('Versus', {}, Eff_VS);
  const scene = script(group('Figures', {}, DT, Paw, ...Object.values(effects), Node_VS), DTScene, {
    DT,
    Paw,
    Node_VS,
    Eff_VS,
    ...effects,
  });
  return bettingTable({
    game: dragonTiger,
    title: lang('GAME_DT'),
    ground: 'background/table-blue',
    edge,
    clock: clock(CLOCK, { y: 188 }),
    areas: looks.map(area),
    results,
    opensItself: true,
    above: [above, scene],
    banker: CLOCK,
    foot: footBar(3, chips()),
    win: { sign: winSign(1), places: winPlaces(areas) },
  });
};
