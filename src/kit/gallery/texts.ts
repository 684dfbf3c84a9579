import type { Handler, Node } from '#engine';
import {
  chooser,
  column,
  group,
  lang,
  panel,
  richText,
  segment,
  segments,
  type TextStyle,
  text,
  valueLine,
} from '#kit';

const styles: readonly TextStyle[] = [
  'title',
  'heading',
  'big',
  'number',
  'money',
  'button',
  'row',
  'body',
  'label',
  'caption',
];

/** `taps` gets the language as its text. */
export const texts = (taps: (language: string) => Handler): Node =>
  group('Texts', {}, scale(), translated(taps));

const scale = (): Node =>
  panel(
    'own',
    { x: -320, y: -34, width: 580, height: 590, plain: true },
    ...styles.map((style, i) =>
      text(style, `${style} ₹1,250 क्षत्रिय`, {
        x: -260,
        y: 250 - i * 55,
        width: 520,
        lines: 1,
        align: 'left',
      }),
    ),
  );

/** Long texts wrap, or get smaller where the number of lines is limited. */
const translated = (taps: (language: string) => Handler): Node =>
  panel(
    'own',
    { x: 310, y: -34, width: 600, height: 590 },
    segments(
      { y: 236 },
      segment('English', { checked: true, taps: taps('en') }),
      segment('हिन्दी', { taps: taps('hindi') }),
    ),
    column(
      { gap: 16, y: -20 },
      text('body', lang('DL_TERMS'), { width: 300 }),
      text('body', lang('DL_TERMS'), { width: 300, lines: 2 }),
      text('body', lang('DL_TERMS'), { width: 300, lines: 1 }),
      text('button', lang('LOGIN_BTN_PHONE'), { maxWidth: 300 }),
      richText('body', 'Aarav Win <color=#E7D940>₹1,250</color>, see <u>terms</u>'),
      sum(),
      chooser('English', taps('en'), { width: 300 }).box,
    ),
  );

function sum(): Node {
  const { row, value } = valueLine('Total', { width: 300, height: 30, room: 120 });
  value.text = '₹1,250';
  return row;
}
