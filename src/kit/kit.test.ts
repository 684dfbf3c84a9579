import { beforeAll, expect, it, vi } from 'vitest';
import {
  bindings,
  find,
  Label,
  type Node,
  nodeOf,
  type Part,
  ScrollView,
  Toggle,
  touches,
  view,
} from '#engine';
import { advance, settled, show, startClient, tap } from '#src/headless/testing';
import {
  button,
  field,
  ground,
  group,
  lang,
  list,
  listRow,
  panel,
  pill,
  popUp,
  row,
  segment,
  segments,
  tab,
  text,
  titleBar,
  topBar,
} from './index';
import { ScrollBar } from './scrollBar';

const error = vi.spyOn(console, 'error');
beforeAll(async () => {
  await startClient({ scene: 'Gallery' });
  await settled();
});

it.each([
  ['money', '₹1250', '₹1250'],
  ['money', '+12345.5', '+12,345.5'],
  ['money', '₹10000000', '₹1,00,00,000'],
  ['body', '₹100000 for 100001', '₹1,00,000 for 100001'],
  ['body', 'It had won Gold 123456.7', 'It had won Gold 1,23,456.7'],
] as const)('draws in the style "%s" %s as %s, and keeps its text', (style, written, drawn) => {
  const amount = text(style, written);
  expect([amount.text, amount.runs.map((run) => run.text)]).toEqual([written, [drawn]]);
});

it.each([
  ['Asha', 'Asha'],
  ['MMMMMMMMMMMM...', 'MMMMMM...'],
  ['Venkatanarasimharaju', 'Venkatanar...'],
  ['चक्रवर्तीनारायणस्वामी', 'चक्रवर्तीनारा...'],
])('shortens the name %s to fit its place, without smaller letters', (written, drawn) => {
  const [run] = text('name', written, { width: 106, lines: 1 }).runs;
  expect([run?.text, run?.font.size]).toEqual([drawn, 18]);
});

const at = (path: string): Node => {
  const node = find(`Canvas/${path}`);
  if (!node) throw new Error(`nothing at ${path}`);
  return node;
};
const tabs = () => at('UILayer/Bar').getAll(Toggle);
const labelled = (node: Node, words: string): Label => {
  const label = node.getAll(Label).find((l) => l.text === words);
  if (!label) throw new Error(`no "${words}" on ${node.name}`);
  return label;
};
const open = (page: string) => tap(labelled(at('UILayer/Bar'), page).node);

it('shows every page of the gallery, without a missing picture', () => {
  const shown = tabs().map((t) => {
    tap(t.node);
    advance(0.1);
    return at('UILayer').children.flatMap(({ active, name }) => (active ? [name] : []));
  });
  expect(shown).toEqual(['Pieces', 'Texts', 'Lists', 'Tables', 'Lobby'].map((page) => [page, 'Bar']));
  expect(error).not.toHaveBeenCalled();
});

it('blocks touches below a pop-up, and closes it at a tap beside it', () => {
  open('Pieces');
  tap(labelled(at('UILayer/Bar'), 'Pop-up').node);
  for (const inside of ['Panel', 'Panel/Title']) tap(at(`TopLayer/Notice/${inside}`));
  expect(at('TopLayer').children).toHaveLength(1);
  open('Texts');
  expect(at('UILayer/Pieces').active).toBe(true);
  expect(at('TopLayer').children).toHaveLength(0);
  open('Texts');
  expect(at('UILayer/Pieces').active).toBe(false);
});

it('draws only those of a thousand rows that are in sight, and turns a card over', () => {
  open('Lists');
  advance(0.1);
  const rooms = at('UILayer/Lists').getAll(ScrollView)[0]!;
  const seen = () => rooms.content.children.flatMap((child, i) => (child.unseen ? [] : [i]));
  expect(seen()).toEqual([0, 1, 2, 3, 4, 5]);
  rooms.scrollToRow(500);
  advance(0.1);
  expect(seen()).toEqual([499, 500, 501, 502, 503, 504, 505]);

  open('Tables');
  const card = at('UILayer/Tables/Card');
  tap(card);
  advance(1);
  expect([card.turn, card.child('Front')?.active, card.child('Back')?.active]).toEqual([-180, false, true]);
});

const long = 'टेबल छोड़कर लॉबी में वापस जाएँ और फिर से खेलें';
it.each<[string, () => Part]>([
  ['a button', () => button('gold', long)],
  ['a button with a sign', () => button('gold', long, { glyph: 'bank' })],
  ['a tab', () => tab(long)],
  ['a segment', () => segments({}, segment('English'), segment(long)).toggles[1]!],
  ['a field', () => field(long, { glyph: 'phone' })],
  ['a title', () => panel('alert', { title: long })],
  ['a pill', () => pill('tip', long, { maxWidth: 300 })],
])('keeps a long text within %s', (_, build) => {
  const piece = nodeOf(build());
  show(piece);
  advance(0.1);
  const outer = piece.worldBox;
  const label = labelled(piece, long);
  const start = label.node.toWorld().x;
  for (const run of label.runs) {
    expect(start + run.x).toBeGreaterThanOrEqual(outer.x);
    expect(start + run.x + run.width).toBeLessThanOrEqual(outer.x + outer.width);
  }
});

it('changes a text with the language, and the width of its background with it', () => {
  bindings.add('Language', { YES: 'Yes' });
  const { node, label } = pill('tip', lang('YES'));
  show(node);
  const before = label.node.width;
  bindings.set('Language.YES', 'ज़रूर, हाँ');
  expect(label.text).toBe('ज़रूर, हाँ');
  expect(label.node.width).not.toBe(before);
  expect(node.width).toBe(label.node.width + 72);
});

it('keeps the distance from the edge on a wide phone', () => {
  const tool = button('gold', 'Pop-up', { right: 24, width: 100 });
  show(topBar(tool).node);
  const gap = () => view.width - tool.node.worldBox.x - 100;
  const narrow = gap();
  view.fit({ width: 2400, height: 1080 });
  expect([narrow, gap(), view.width]).toEqual([24, 24, 1600]);
  view.fit({ width: 1280, height: 720 });
});

it('closes the gap of a part that is hidden', () => {
  const [no, yes] = [button('blue', 'No'), button('gold', 'Yes')];
  show(row({ gap: 30 }, no, yes));
  no.node.active = false;
  advance(0.1);
  expect(yes.node.x).toBe(0);
});

it('scrolls a list by its bar', () => {
  const rows = list(
    { width: 300, height: 200, gap: 0 },
    ...[1, 2, 3, 4].map(() => listRow('plain', { width: 300 })),
  );
  show(rows.node);
  advance(0.1);
  const bar = rows.node.getBelow(ScrollBar)!;
  const { x, y, width, height } = bar.node.worldBox;
  const at = { x: x + width / 2 + 12, y: y + height - 5 };
  touches.begin(at);
  touches.move({ ...at, y: at.y - 2000 });
  touches.end(at);
  expect(rows.offset.y).toBe(rows.maxOffset.y);
});

it.each([
  ['HOW TO PLAY', 'How to Play'],
  ['Past flights', 'Past Flights'],
  ['KYC details', 'KYC Details'],
  ['Player of the day: AK47 and McKay', 'Player of the Day: AK47 and McKay'],
  ['इतिहास 777', 'इतिहास 777'],
])('a title bar draws "%s" as "%s"', (written, drawn) => {
  const { label } = titleBar(written);
  expect([label.text, label.runs.map(({ text }) => text).join(' ')]).toEqual([written, drawn]);
});

it('darkens the screen only once, under the topmost of several windows', () => {
  const windows = ['offer', 'alert'].map((name) => popUp(name, {}, panel('alert')));
  const root = show(group('Table', {}, popUp('menu', { zIndex: 99 })), ...windows);
  const dark = () => windows.map((window) => !window.find('Veil')?.unseen);
  expect(dark()).toEqual([false, true]);
  const late = popUp('late', {}, panel('alert'));
  windows[1]!.zIndex = 50;
  root.add(late, 10);
  expect([...dark(), !late.find('Veil')?.unseen]).toEqual([false, true, false]);
  windows[1]!.destroy();
  expect([dark()[0], !late.find('Veil')?.unseen]).toEqual([false, true]);
});

it('does not draw what lies below a page that fills the screen', () => {
  const [lobby, windows] = [group('UILayer'), group('TopLayer')];
  show(lobby, windows);
  const pages = ['wheel', 'season'].map((name) => popUp(name, { clear: true }, ground('season/ground')));
  for (const page of pages) windows.add(page);
  const isDrawn = () => {
    advance(0.1);
    return !lobby.unseen;
  };
  const drawn = [isDrawn()];
  view.fit({ width: 2400, height: 720 });
  drawn.push(isDrawn());
  view.fit({ width: 1280, height: 720 });
  drawn.push(isDrawn());
  for (const page of pages) {
    page.destroy();
    drawn.push(isDrawn());
  }
  expect(drawn).toEqual([false, true, false, false, true]);
  expect(windows.unseen).toBe(false);
});
