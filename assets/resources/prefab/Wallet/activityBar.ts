import type { Handler } from '#engine';
import { button, color, group, lang, picture, roundButton, text } from '#kit';

const HEIGHT = 56;
const SELECT = 160;

interface Reactions {
  readonly drop: Handler;
  readonly select: Handler;
}

/** The recharge activity for which a deposit counts, and the way to others. */
export function activityBar(at: { x: number; y: number; width: number }, { drop, select }: Reactions) {
  const bar = { width: at.width - SELECT - 20, height: HEIGHT };
  const name = text('row', '', { x: 20 - bar.width / 2, width: bar.width - 90, lines: 1, align: 'left' });
  const chosen = picture(
    'ui/field',
    { ...bar, active: false },
    name,
    roundButton('blue', 'close', { x: bar.width / 2 - 32, width: 40, taps: drop }),
  );
  const none = picture(
    'ui/field',
    { ...bar, active: false },
    text('body', lang('WALLET_NO_ACTIVITY'), { width: bar.width - 40, lines: 1, color: color.hint }),
  );
  const node = group(
    'ActivityBar',
    at,
    group('Bar', { x: (bar.width - at.width) / 2 }, none, chosen),
    button('blue', lang('WALLET_BTN_SELECT'), {
      x: (at.width - SELECT) / 2,
      width: SELECT,
      height: 54,
      taps: select,
    }),
  );
  return { node, parts: { Enpty: none.node, ActSelectItem: chosen.node, ActSelectItemName: name } };
}
