import { FOREVER, handler, SkeletonPlayer, script, type Timelines } from '#engine';
import { color, group, lang, picture, pressable, text } from '#kit';
import { GiftDay } from '#src/Game/client/logic/ui/NewPlayerGift/GiftDay';
import type { NewPlayerGiftLayer } from '#src/Game/client/logic/ui/NewPlayerGift/NewPlayerGiftLayer';

const PITCH = 133;
const FIRST = -399;
const SIZE = { width: 122, height: 170 };
const PICTURES = [3, 1, 2, 2, 3, 4, 5];

const tapping: Timelines = {
  tap: {
    length: 1.2,
    times: FOREVER,
    tracks: {
      '.': {
        x: { 0: 0, 0.6: [-6, 'sineInOut'], 1.2: [0, 'sineInOut'] },
        y: { 0: 0, 0.6: [6, 'sineInOut'], 1.2: [0, 'sineInOut'] },
      },
    },
  },
};

/** `number` counts from 1. */
export function day(page: NewPlayerGiftLayer, number: number): GiftDay {
  const [cash, bonus] = [amount('chip/rupee', 24, -29), amount('props/bag', 40, -59)];
  const Lit = picture('offers/cell-lit', { ...SIZE, active: false }).node;
  const Highlight = picture('white/glow', {
    y: 18,
    width: 110,
    height: 110,
    opacity: 60,
    active: false,
  }).node;
  const Received = picture('props/tick', { y: 20, scale: 0.95, active: false }).node;
  const Missed = picture(
    'white/pill',
    { y: 20, width: 112, height: 34, color: color.night, active: false },
    text('label', lang('GIFT_MISSED'), { width: 100, lines: 1, size: 20, weight: 700, color: color.loss }),
  ).node;
  const Hand = picture('newPlayerGift/hand', { x: 72, y: 4, scale: 0.68, active: false }).node;
  Hand.attach(SkeletonPlayer, { animations: tapping, autoplay: 'tap' });
  const Title = text('label', '', { y: 63, width: 112, lines: 1, size: 20, weight: 700 });
  const show = picture(`shop/cash${PICTURES[number - 1]}`, { y: 20, width: 74, height: 74 });
  const Pay = group('Pay', {}, show, cash.node, bonus.node);
  const cell = group(
    `btn_type${number}`,
    { x: FIRST + (number - 1) * PITCH, y: -117, ...SIZE },
    picture('offers/cell', SIZE),
    Lit,
    Highlight,
    Title,
    Pay,
    Received,
    Missed,
    Hand,
  );
  pressable(cell, handler(page, 'onReceiveSingleNewPlayerGiftClick', String(number)), {});
  return script(cell, GiftDay, {
    Title,
    Cash: cash.label,
    Bonus: bonus.label,
    Received,
    Missed,
    Pay,
    Lit,
    Highlight,
    Hand,
  });
}

function amount(path: string, size: number, y: number) {
  const label = text('label', '', { x: -6, width: 62, lines: 1, align: 'left', weight: 700 });
  return { label, node: group('Amount', { y }, picture(path, { x: -23, width: size, height: size }), label) };
}
