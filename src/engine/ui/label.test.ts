import { beforeEach, expect, it } from 'vitest';
import {
  changes,
  clone,
  escapeMarkup,
  Label,
  Node,
  node,
  type Place,
  RichText,
  type Settable,
} from '#engine';
import { useHeadless } from '../../headless/testing';

/** A letter is half the font size wide: 10 at size 20, where a line is 29 high. */
beforeEach(() => void useHeadless({ letterWidth: 0.5 }));

const show = (place: Place, settings: Settable<Label>) =>
  node('label', place).attach(Label, { size: 20, ...settings });
const lines = (label: Label) => label.runs.map((run) => run.text);
const sizeOf = ({ node: { width, height } }: Label) => [width, height];

it.each<[string, Place, Settable<Label>, string[], [number, number]]>([
  ['takes the size of its text', {}, { text: 'one two\nsix' }, ['one two', 'six'], [70, 58]],
  [
    'wraps at `maxWidth` if the node has no width',
    {},
    { text: 'one two six', maxWidth: 70 },
    ['one two', 'six'],
    [70, 58],
  ],
  [
    'takes smaller letters if `maxWidth` and `maxHeight` are too small',
    {},
    { text: 'one two', maxWidth: 60, maxHeight: 29 },
    ['one two'],
    [59.5, 24.65],
  ],
  ['grows in height at a given width', { width: 70 }, { text: 'one two six' }, ['one two', 'six'], [70, 58]],
  [
    'breaks a word that is too long',
    { width: 50 },
    { text: 'a seventeen' },
    ['a', 'seven', 'teen'],
    [50, 87],
  ],
  ['keeps letters and their signs whole', { width: 25 }, { text: 'क्षत्रिय' }, ['क्ष', 'त्रि', 'य'], [25, 87]],
  [
    'leaves out what has no room',
    { width: 70, height: 50 },
    { text: 'one two six seven', fit: 'box' },
    ['one two', 'six'],
    [70, 50],
  ],
  ['leaves a text that fits as it is', { width: 70, height: 20 }, { text: 'one two' }, ['one two'], [70, 20]],
])('%s', (_, place, settings, expected, size) => {
  const label = show(place, settings);
  expect([lines(label), sizeOf(label)]).toEqual([expected, size]);
});

it('shrinks a text that is too long, in one line or in several, and lets it grow again', () => {
  const label = show({ width: 70, height: 20 }, { text: 'fourteen signs' });
  expect(label.runs.map((r) => [r.text, r.font.size])).toEqual([['fourteen signs', 10]]);
  label.node.height = 42;
  expect(label.runs.map((r) => [r.text, r.font.size])).toEqual([
    ['fourteen', 17],
    ['signs', 17],
  ]);
  label.text = 'short';
  expect(label.runs[0]?.font.size).toBe(20);
});

it('has the right height as soon as its width changes', () => {
  const label = show({ width: 200 }, { text: 'one two six' });
  label.node.width = 40;
  expect(sizeOf(label)).toEqual([40, 87]);
});

it('places its lines in the node, from the anchor point', () => {
  const label = show(
    { width: 100, height: 100, anchorX: 0, anchorY: 1 },
    { text: 'ab\ncdef', lineHeight: 30 },
  );
  const places = () => label.runs.map((r) => [r.x, Math.round(r.y * 10) / 10]);
  expect(places()).toEqual([
    [40, -41.3],
    [30, -71.3],
  ]);
  Object.assign(label, { align: 'right', valign: 'top' });
  label.node.anchorX = 1;
  expect(places()).toEqual([
    [-20, -21.3],
    [-40, -51.3],
  ]);
});

it('copies itself, whatever its fit', () => {
  for (const place of [{}, { width: 70 }, { width: 70, height: 40 }]) {
    const label = show(place, { text: 'one two six', weight: 700 });
    const copy = clone(label.node).get(Label)!;
    expect([copy.runs, sizeOf(copy)]).toEqual([label.runs, sizeOf(label)]);
  }
});

it('shows numbers, and an empty text for undefined; tells the renderer only of real changes', () => {
  const label = new Node().attach(Label);
  label.text = 12.5;
  expect(label.text).toBe('12.5');
  changes.clear();
  label.text = '12.5';
  label.size = 24;
  expect(changes.nodes).toEqual([]);
  label.text = undefined;
  expect([label.text, changes.nodes]).toEqual(['', [label.node]]);
});

it('colours and underlines parts of a text, across its lines', () => {
  const label = node('rich', { width: 60 }).attach(RichText, { size: 20 });
  label.text = 'Win <color=#E7D940>₹5 <u>now</c> or</u><br/>a &lt;b> &amp; <i>';
  expect(label.runs.map((r) => [r.text, r.color, r.underline])).toEqual([
    ['Win ', null, false],
    ['₹5', 0xe7d940, false],
    ['now', 0xe7d940, true],
    [' or', null, true],
    ['a <b>', null, false],
    ['& <i>', null, false],
  ]);
  expect(label.runs[1]?.x).toBe(label.runs[0]!.x + 40);
});

it('shows a text from outside as it is once it is escaped', () => {
  const name = '<u>R&amp;D</u> "x"';
  const label = new Node().attach(RichText, { text: `<color=#ffffff>${escapeMarkup(name)}</color>` });
  expect(label.runs.map((r) => [r.text, r.underline])).toEqual([[name, false]]);
});
