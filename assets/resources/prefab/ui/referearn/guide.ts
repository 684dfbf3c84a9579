import { handler, InputBlocker, type Node, type Part, script } from '#engine';
import {
  type At,
  button,
  color,
  everywhere,
  group,
  lang,
  picture,
  pulsing,
  row,
  shine,
  type Text,
  text,
} from '#kit';
import type { ReferearnMain } from '#src/Game/client/logic/ui/Referearn/ReferearnMain';
import { ReferGuide } from '#src/Game/client/logic/ui/Referearn/ReferGuide';

/** Reaches beyond the edges of the widest phone. */
const FAR = 2000;

export function guide(page: ReferearnMain): ReferGuide {
  const ui = new ReferGuide();
  const Step3Mask = window(566, 82);
  const promise = text('big', lang('REFER_GUIDE_LAB_2'), { y: 30, size: 44, width: 620, lines: 2 });
  promise.gradient = shine.gold;
  const Steps = [
    step(ui, dark(), { y: 0, next: lang('REFER_GUIDE_LAB_3'), title: lang('REFER_GUIDE_LAB_1') }, promise),
    step(ui, window(928, 86, { y: -264 }), { y: -60, title: lang('REFER_GUIDE_LAB_4') }),
    step(ui, Step3Mask, { y: -170, title: lang('REFER_GUIDE_LAB_6') }),
    step(ui, window(1160, 474, { y: -18 }), { y: -150, title: lang('REFER_GUIDE_LAB_7') }),
    step(ui, window(1160, 92, { y: 166 }), {
      y: -60,
      title: lang('REFER_GUIDE_LAB_8'),
      next: lang('REFER_GUIDE_LAB_9'),
    }),
  ];
  const root = group('ReferGuide', { ...everywhere(), active: false }, ...Steps);
  root.attach(InputBlocker);
  return script(root, ui, { Page: page, Steps, Step3Mask });
}

interface Say {
  readonly title: Text;
  readonly next?: Text;
  readonly y: number;
}

/** A step of the guide: what it leaves in sight, and the board with its text and buttons. */
function step(ui: ReferGuide, view: Node, { title, next, y }: Say, ...parts: readonly Part[]): Node {
  const buttons = row(
    { y: parts.length ? -84 : -62, gap: 30 },
    button('blue', lang('REFER_GUIDE_SKIP'), { taps: handler(ui, 'onSkipClicked') }),
    button('gold', next ?? lang('REFER_GUIDE_LAB_5'), { width: 300, taps: handler(ui, 'onNextClicked') }),
  );
  const board = picture(
    'ui/panel-plain',
    { y, width: 700, height: parts.length ? 330 : 250 },
    text('body', title, { y: parts.length ? 110 : 48, width: 620, lines: 2, weight: 700 }),
    ...parts,
    buttons,
  );
  return group('step', { active: false }, view, board);
}

const shade = (at: At): Part => picture('white/dot', { ...at, color: color.dim, opacity: 190 });
const dark = (): Node => group('dark', {}, shade({ width: FAR, height: FAR }));

/** Darkens everything outside a box of this size. */
function window(width: number, height: number, at: At = {}): Node {
  const [side, end] = [(FAR + width) / 2, (FAR + height) / 2];
  return group(
    'window',
    at,
    shade({ x: -side, width: FAR, height }),
    shade({ x: side, width: FAR, height }),
    shade({ y: end, width: 2 * FAR + width, height: FAR }),
    shade({ y: -end, width: 2 * FAR + width, height: FAR }),
    pulsing(picture('ui/rim', { width: width + 8, height: height + 8 })),
  );
}
