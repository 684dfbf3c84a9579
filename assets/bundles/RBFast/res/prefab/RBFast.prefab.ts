import { lang, picture, text } from '#kit';
import { OddsComponentData, OddsPosition, PlayMethod } from '#src/Game/Composite/Common/Utils/CompositeConst';
import { redBlackFast } from '#src/Game/Composite/RedAndBlack/redBlackFast';
import { areaTitle } from '../../../../resources/prefab_composite/common/areas';
import { captioned, fastArea } from '../../../../resources/prefab_composite/fast/area';
import { fastCard, fastWindow } from '../../../../resources/prefab_composite/fast/window';

/** The areas are those of the large table, made smaller by this factor. */
const SCALE = 0.66;
const MIDDLE = -36;
/** The place between the suits, for the card and the clock. */
const gap = { x: 0, y: MIDDLE + 15 * SCALE };
const places = OddsPosition[PlayMethod.RedAndBlack];
const shapes = OddsComponentData[PlayMethod.RedAndBlack];

const looks = [
  { tone: 'red', pill: 176, title: () => areaTitle(lang('FAST_RED'), 30) },
  { tone: 'orange', pill: 148, title: () => picture('card/joker', { width: 41, height: 53 }) },
  { tone: 'black', pill: 176, title: () => areaTitle(lang('FAST_BLACK'), 30) },
  ...['H', 'D', 'S', 'C'].map((suit, index) => ({
    tone: index < 2 ? 'red' : 'black',
    pill: 104,
    title: () => picture(`card/suit-${suit}`, { width: 43, height: 43, color: 0xfff4d8 }),
  })),
  ...['A - 6', '7 - 10', 'JQK'].map((range, index) => ({
    tone: 'blue',
    pill: [176, 176, 122][index] ?? 0,
    title: () => text('number', range, { size: 29, weight: 800 }),
  })),
];

export default () =>
  fastWindow(
    'RBFast',
    redBlackFast,
    lang('GAME_RB'),
    {
      y: -20,
      height: 520,
      results: {
        y: 174,
        count: 11,
        gap: 8,
        bead: { width: 42, height: 36, points: { size: 20 }, suit: 17 },
      },
      foot: -230,
      clock: { x: 39, y: gap.y },
      win: { x: -41, y: -230 },
    },
    (ui) => ({
      below: [picture('ui/well', { ...gap, width: 170, height: 98 })],
      areas: looks.map(({ title, ...look }, index) => {
        const { x, y } = places[index] ?? gap;
        const { with: width = 0, height = 0 } = shapes[index] ?? {};
        const at = { x: x * SCALE, y: MIDDLE + y * SCALE, width: width * SCALE, height: height * SCALE };
        return fastArea(ui, index, { ...at, ...look }, captioned(title()));
      }),
      cards: [fastCard({ x: -41, y: gap.y, width: 60 })],
    }),
  );
