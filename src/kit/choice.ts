import { type ButtonLook, type Handler, nodeOf, type Part, Toggle, ToggleGroup } from '#engine';
import { inked } from './button';
import { picture } from './picture';
import { type At, labelOf } from './place';
import { type Text, text } from './text';
import { ink } from './tokens';

interface ChoiceOptions extends At {
  /** Called when the player changes it, not when code does. */
  readonly taps?: Handler | undefined;
  readonly checked?: boolean;
}

const looks = {
  tab: { frames: { up: 'ui/tab', checked: 'ui/tab-on' }, inks: { up: ink.soft, checked: ink.red } },
  segment: { frames: { up: '', checked: 'ui/switch-on' }, inks: { up: ink.soft, checked: ink.gold } },
  toggle: { frames: { up: 'ui/toggle', checked: 'ui/toggle-on' } },
  checkbox: { frames: { up: 'ui/check', checked: 'ui/check-on' } },
} satisfies Record<string, ButtonLook>;

/** 132 x 48 unless its size is given. */
export const tab = (caption: Text, options: ChoiceOptions = {}, ...parts: readonly Part[]): Toggle =>
  choice('tab', { width: 132, height: 48, ...options }, captionOn(caption, options.width ?? 132), ...parts);

/** One of the choices on a `segments` track, which gives it its place and size. */
export const segment = (caption: Text, options: ChoiceOptions = {}): Toggle =>
  choice('segment', { width: 100, height: 40, ...options }, captionOn(caption, 100));

export const toggle = (options: ChoiceOptions = {}): Toggle => choice('toggle', options);
export const checkbox = (options: ChoiceOptions = {}): Toggle => choice('checkbox', options);

/** Lets only one toggle in it be checked at a time: `oneOf(row({}, tab('Deposit'), tab('Withdraw')))`. */
export const oneOf = (part: Part): ToggleGroup => nodeOf(part).attach(ToggleGroup);

/** A switch of 2 to 4 choices, 48 or 56 high. */
export function segments(options: At, ...choices: readonly Toggle[]): ToggleGroup {
  const { width = 266, height = 48 } = options;
  const each = width / choices.length;
  for (const [i, { node }] of choices.entries()) {
    node.x = (i + 0.5) * each - width / 2;
    node.width = each - 8;
    node.height = height - 8;
    labelOf(node).node.width = each - 24;
  }
  return oneOf(picture('ui/switch', { name: 'Segments', width, height, ...options }, ...choices));
}

function choice(kind: keyof typeof looks, options: ChoiceOptions, ...parts: readonly Part[]): Toggle {
  const { taps, checked = false, ...at } = options;
  const look: ButtonLook = { scale: 0.96, ...looks[kind] };
  const back = picture(look.frames?.up ?? '', { name: 'Toggle', ...at }, ...parts);
  back.mode = 'sliced';
  return back.node.attach(Toggle, { look, checked, checks: taps ? [taps] : [] });
}

const captionOn = (caption: Text, width: number) =>
  text('label', caption, { width: width - 16, lines: 1, weight: 700, ...inked(ink.soft) });
