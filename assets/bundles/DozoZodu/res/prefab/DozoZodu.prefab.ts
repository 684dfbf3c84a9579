import { type Node, script } from '#engine';
import { color, group, head, headFrame, lang, picture, richText, shine, text } from '#kit';
import { HAND_NAMES } from '#src/Game/Composite/dozoZodu/DozoZoduStruct';
import { dozoZodu, hands, toneOf } from '#src/Game/Composite/dozoZodu/dozoZodu';
import { JackpotBoard } from '#src/Game/Composite/dozoZodu/JackpotBoard';
import { fastArea, listed } from '../../../../resources/prefab_composite/fast/area';
import { pot } from '../../../../resources/prefab_composite/fast/pot';
import { fastCard, fastWindow } from '../../../../resources/prefab_composite/fast/window';

/** In the order of the areas: down the left side, then down the right. */
const pictures = ['high', 'pair', 'color', 'sequence', 'pure', 'trail'];
const ROWS = [78, -18, -114];
const SIDE = 233;

export default () =>
  fastWindow(
    'DozoZodu',
    dozoZodu,
    undefined,
    {
      y: -36,
      height: 540,
      results: {
        y: -190,
        count: 9,
        gap: 4,
        bead: { width: 62, height: 32, points: { size: 18, maxWidth: 56 } },
      },
      foot: -257,
      clock: { x: 0, y: -105 },
      win: { x: 0, y: -118 },
    },
    (ui) => ({
      below: [picture('dozoZodu/arch', { y: -18 })],
      areas: hands.map((hand, index) => {
        const at = { x: index < 3 ? -SIDE : SIDE, y: ROWS[index % 3] ?? 0, width: 226, height: 88 };
        const sign = picture(`dozoZodu/hand-${pictures[index]}`, { x: -68, y: 2, scale: 0.58 });
        const name = text('label', lang(HAND_NAMES[hand]), { x: -27, align: 'left', weight: 700 });
        return fastArea(ui, index, { ...at, tone: toneOf[hand], pill: 150 }, listed(73, sign, name));
      }),
      cards: [
        fastCard({ x: -47, y: -15, width: 70, angle: 10 }),
        fastCard({ x: 47, y: -15, width: 70, angle: -10 }),
        fastCard({ y: -8, width: 74 }),
      ],
      above: [jackpot()],
    }),
  );

function jackpot(): Node {
  const Pool = text('money', '', { size: 52, weight: 800, x: 28, y: -13, maxWidth: 370 });
  const title = text('heading', lang('FAST_JACKPOT'), { size: 27, x: 28, y: 29, color: color.main });
  title.gradient = shine.ivory;
  const banner = picture('fast/banner', { x: -8, y: 246, width: 556, height: 104 }, title, Pool);
  const Pot = pot('Coins', { x: -296, y: 260, scale: 0.78 });

  const LastWon = richText('label', '', {
    name: 'Time',
    x: -326,
    size: 19,
    align: 'left',
    color: color.mute,
  });
  const at = { x: 66 };
  const Head = head(40, at);
  const Name = text('label', '', { x: 92, size: 19, width: 110, lines: 1, align: 'left' });
  const Won = text('money', '', { x: 332, size: 20, align: 'right', maxWidth: 128 });
  const ground = picture('white/round', { width: 692, height: 40, color: color.night, opacity: 140 });
  const line = group('Last', { y: 155 }, ground, LastWon, Head, headFrame(40, at), Name, Won);
  const board = group('Jackpot', {}, banner, Pot, line);
  return script(board, JackpotBoard, { Pool, Pot, LastWon, Head, Name, Won }).node;
}
