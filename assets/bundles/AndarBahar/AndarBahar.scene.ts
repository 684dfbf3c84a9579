import { ArmatureDisplay, type Point, Prefab, script } from '#engine';
import { group, lang, picture, text } from '#kit';
import { ABDealer, CARD_SCALE } from '#src/Game/Composite/AndarBahar/Script/ABDealer';
import { ABRecordSmall } from '#src/Game/Composite/AndarBahar/Script/ABRecordSmall';
import { andarBahar } from '#src/Game/Composite/AndarBahar/Script/andarBahar';
import { RANGES } from '#src/Game/Composite/AndarBahar/Script/ranges';
import type { CompositeUI } from '#src/Game/Composite/Common/UI/CompositeUI';
import { PlayMethod } from '#src/Game/Composite/Common/Utils/CompositeConst';
import { areasOf } from '#src/Game/Composite/Common/Utils/layout';
import { type AreaParts, areaName, bettingArea } from '../../resources/prefab_composite/common/areas';
import { chipBar, footBar } from '../../resources/prefab_composite/common/bars';
import card from '../../resources/prefab_composite/common/CompositeCard.prefab';
import { clock, shuffling, winPlaces, winSign } from '../../resources/prefab_composite/common/effects';
import { resultStrip } from '../../resources/prefab_composite/common/results';
import { bettingTable } from '../../resources/prefab_composite/common/table';

const method = PlayMethod.AndarBahar;

const sides = [
  { title: 'AB_ANDAR', tone: 'blue', sign: 'andarBahar/sign-inside' },
  { title: 'AB_BAHAR', tone: 'red', sign: 'andarBahar/sign-outside' },
] as const;

const side = ({ title, tone, sign }: (typeof sides)[number], index: number): AreaParts =>
  bettingArea(method, index, {
    title: areaName(lang(title), 35, tone, { y: 52 }),
    odds: { x: 157, y: 44, size: 40 },
    stakes: { y: -49, size: 24 },
    stars: { x: -206, y: -49 },
    sign: picture(sign, { opacity: 20 }),
  });

const range = ([min, max]: (typeof RANGES)[number], index: number): AreaParts =>
  bettingArea(method, sides.length + index, {
    title: areaName(`${min}-${max}`, 30, 'green', { x: -106, y: 31, align: 'left' }),
    odds: { x: 82, y: 31, size: 20 },
    stakes: { y: -34, size: 20 },
    stars: { x: -113, y: -33 },
  });

const SHOE = { x: 0, y: 224 };

/** The shoe on the table's far edge, and the cards that come out of it. */
function dealer() {
  const layer = (index: number) => picture('card/back', { y: index * 0.5, scale: CARD_SCALE });
  const Dealer = group('Pile', { y: 269, height: 100 }, ...Array.from({ length: 11 }, (_, i) => layer(i)));
  const shuffled = [0, 1, 2].map((i) => picture('card/back', { name: `card${i}`, scale: CARD_SCALE }));
  const DragonBonus = group('Shuffle', { y: 269, active: false }, ...shuffled).attach(ArmatureDisplay, {
    animations: shuffling(46),
  });
  const Count = text('big', '', { size: 46 });
  const CountBack = picture('andarBahar/counter', { ...SHOE, name: 'Counter', active: false }, Count).node;
  const edge = [
    picture('betting/shoe-back', { y: 276 }),
    Dealer,
    DragonBonus,
    picture('betting/shoe-front', SHOE),
    picture('betting/shoe-eye', SHOE),
    CountBack,
  ];
  const frame = picture('ui/rim', { y: 86, width: 86, height: 114 });
  const CardParent = group('Cards');
  const slots = {
    OpenSlot: group('OpenSlot', { y: 86 }),
    AndarSlot: group('AndarSlot', { x: -149, y: 251 }),
    BaharSlot: group('BaharSlot', { x: 149, y: 251 }),
  };
  const parts = { Dealer, DragonBonus, Count, CountBack, CardParent, ...slots };
  const above = group('Dealer', {}, frame, ...Object.values(slots), CardParent);
  script(above, ABDealer, { ...parts, Prefab_Card: new Prefab('CompositeCard', card) });
  return { edge, above };
}

const results = (ui: CompositeUI) => {
  const { root, parts } = resultStrip(ui, { x: 0, y: -243, width: 976, height: 30 });
  return script(root, ABRecordSmall, parts);
};

const areas = areasOf(method);
/** The small areas only have room for a smaller sign of the win. */
const overStakes = ({ x, y }: Point) => ({ x: x + 14, y: y + 2, scale: 0.55 });

export default () => {
  const { edge, above } = dealer();
  return bettingTable({
    game: andarBahar,
    title: lang('GAME_AB'),
    ground: 'andarBahar/ground',
    edge,
    clock: clock({ ...SHOE, scale: 0.93 }, { y: 160 }),
    areas: [...sides.map(side), ...RANGES.map(range)],
    results,
    above: [above],
    banker: SHOE,
    foot: footBar(0, chipBar([10, 50, 200, 1000, 5000])),
    win: {
      sign: winSign(0.7),
      places: [...winPlaces(areas.slice(0, sides.length)), ...areas.slice(sides.length).map(overStakes)],
    },
  });
};
