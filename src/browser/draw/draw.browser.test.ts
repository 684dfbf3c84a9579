import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import type { GraphicsPicture, Place, SpritePicture, TextPicture } from '#engine';
import { callIn, openPages, type Pages } from '#tools/pages';

/** Red and green above blue and white, 40 by 40. */
const image = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="40" shape-rendering="crispEdges">' +
    '<path fill="red" d="M0 0h20v20H0z"/><path fill="lime" d="M20 0h20v20H20z"/>' +
    '<path fill="blue" d="M0 20h20v20H0z"/><path fill="white" d="M20 20h20v20H20z"/></svg>',
)}`;
const frame = {
  path: '',
  image,
  cut: { x: 0, y: 0, width: 40, height: 40 },
  width: 40,
  height: 40,
  border: null,
};

interface Sketch extends Place {
  readonly name?: string;
  readonly picture?: SpritePicture | TextPicture | GraphicsPicture;
  readonly children?: readonly Sketch[];
}
const sprite = (place: Sketch = {}, picture: Partial<SpritePicture> = {}): Sketch => ({
  width: 40,
  height: 40,
  picture: {
    kind: 'sprite',
    frame,
    mode: 'simple',
    fill: { upright: false, start: 0, range: 1, center: { x: 0.5, y: 0.5 } },
    gray: false,
    corners: null,
    ...picture,
  },
  ...place,
});
const text = (words: string): Sketch => ({
  x: -100,
  picture: {
    kind: 'text',
    gray: false,
    shadow: null,
    outline: null,
    gradient: null,
    runs: [
      {
        text: words,
        font: { family: 'ui', weight: 800, size: 100, letterSpacing: 0 },
        x: 0,
        y: -30,
        width: 200,
        color: 0xff0000,
        underline: false,
      },
    ],
  },
});

let pages: Pages;
let page: Page;
const run = <T>(name: string, ...args: readonly unknown[]): Promise<T> =>
  callIn<T>(page, '/src/browser/draw/trial.page.ts', name, ...args);

beforeAll(async () => {
  pages = await openPages();
  page = await pages.blank();
  await run('load', image);
});
afterAll(() => pages.close());

/** Points around the middle: top left, top right, bottom left, bottom right. */
const AROUND = [
  [-10, 10],
  [10, 10],
  [-10, -10],
  [10, -10],
] as const;

it.each<[string, Sketch, string]>([
  ['a picture', sprite(), 'red green blue white'],
  ['a mirrored picture', sprite({ scaleX: -1 }), 'green red white blue'],
  ['a card turned over', sprite({ turn: 180 }), 'green red white blue'],
  ['a quarter turn anticlockwise', sprite({ angle: 90 }), 'green white red blue'],
  ['a picture hung by its corner', sprite({ x: 20, y: 20, anchorX: 1, anchorY: 1 }), 'red green blue white'],
  ['a tint', sprite({ color: 0xff0000 }), 'red black black red'],
  ['an opacity that the children share', { opacity: 128, children: [sprite()] }, 'half red'],
  ['a picture with a child beside it', sprite({ children: [sprite({ x: 40 })] }), 'red green blue white'],
  ['a bar from the left', sprite({}, { mode: 'bar', fill: fill(0, 0.5) }), 'red nothing blue nothing'],
  ['a bar from the right', sprite({}, { mode: 'bar', fill: fill(1, -0.5) }), 'nothing green nothing white'],
  [
    'a quarter of a circle',
    sprite({}, { mode: 'radial', fill: fill(0, 0.25) }),
    'nothing green nothing nothing',
  ],
  [
    'a clockwise quarter',
    sprite({}, { mode: 'radial', fill: fill(0, -0.25) }),
    'nothing nothing nothing white',
  ],
  ['a picture in grey', sprite({}, { gray: true }), 'gray'],
  [
    'colours that fade from the corners on the left',
    sprite({}, { corners: [0x0000ff, 0, 0, 0xff0000] }),
    'dim red black dim blue',
  ],
  [
    'a clip',
    { x: -20, width: 40, height: 80, clip: 'box', children: [sprite({ x: 20 })] },
    'red nothing blue nothing',
  ],
  [
    'a clip within another',
    { x: -20, width: 40, height: 80, clip: 'box', children: [above(sprite({ y: -20 }))] },
    'red nothing nothing nothing',
  ],
  [
    'a clip in the shape of a picture',
    { x: -10, width: 20, height: 40, clip: sprite().picture!, children: [sprite({ x: 10 })] },
    'red nothing blue nothing',
  ],
])('draws %s', async (_, sketch, expected) => {
  await run('show', [sketch]);
  expect((await run<string[]>('colours', AROUND)).join(' ')).toContain(expected);
});

function above(sketch: Sketch): Sketch {
  return { x: 20, y: 20, width: 80, height: 40, clip: 'box', children: [sketch] };
}

function fill(start: number, range: number): SpritePicture['fill'] {
  return { upright: false, start, range, center: { x: 0.5, y: 0.5 } };
}

it('follows the changes of a running scene', async () => {
  const seen = async () => (await run<string[]>('colours', [[-10, 10]]))[0];
  await run('show', [
    { name: 'below', children: [sprite()] },
    { name: 'above', active: false, children: [sprite({ scaleX: -1 })] },
  ]);
  expect(await seen()).toBe('red');
  await run('change', 'above', { active: true });
  expect(await seen()).toBe('green');
  await run('change', 'above', { unseen: true });
  expect(await seen()).toBe('red');
  await run('change', 'above', { unseen: false });
  expect(await seen()).toBe('green');
  await run('change', 'below', { zIndex: 1 });
  expect(await seen()).toBe('red');
  await run('destroy', 'below');
  expect(await seen()).toBe('green');
  await run('change', 'above', { y: 100 });
  expect(await seen()).toBe('nothing');
});

it('does not draw what lies below a solid node, except at its edge', async () => {
  const seen = () =>
    run<string[]>('colours', [
      [-10, 10],
      [-18, 18],
    ]);
  await run('show', [sprite(), { name: 'window', width: 40, height: 40, solid: 5 }]);
  expect(await seen()).toEqual(['nothing', 'red']);
  await run('change', 'window', { opacity: 254 });
  expect(await seen()).toEqual(['red', 'red']);
  await run('change', 'window', { opacity: 255, scale: 0.5 });
  expect(await seen()).toEqual(['red', 'red']);
  const turned = { width: 40, height: 40, solid: 5, angle: 45 };
  const cutOff = { width: 1, height: 1, clip: 'box', children: [{ ...turned, angle: 0 }] } as const;
  await run('show', [sprite(), turned, cutOff]);
  expect(await seen()).toEqual(['red', 'red']);
  await run('show', [sprite(), ...[30, 40].map((width) => ({ width, height: 40, solid: 5 })), sprite()]);
  expect(await seen()).toEqual(['red', 'red']);
  const shape = {
    path: [['box', -15, -15, 30, 30, 0]],
    fill: { color: 0xffffff, alpha: 1 },
    line: null,
  } as const;
  const clip: GraphicsPicture = { kind: 'graphics', shapes: [shape] };
  await run('show', [{ width: 40, height: 40, solid: 5, children: [{ clip, children: [sprite()] }] }]);
  expect(await seen()).toEqual(['red', 'nothing']);
});

it('shrinks a picture evenly, even if only the node around it is scaled down', async () => {
  const bars = Array.from({ length: 10 }, (_, i) => `M${i * 4 + 1} 0h2v40h-2z`).join('');
  const fine = `${image.replace(encodeURIComponent('</svg>'), '')}${encodeURIComponent(
    `<path fill="red" d="M0 0h40v40H0z"/><path d="${bars}"/></svg>`,
  )}#/cards`;
  await run('load', fine);
  const small = sprite({}, { frame: { ...frame, image: fine } });
  const middle = [
    [-2, 2],
    [-1, 1],
    [1, -1],
  ];
  await run('show', [{ name: 'around', scale: 0.25, children: [small] }]);
  expect(await run('colours', middle)).toEqual(['dark red', 'dark red', 'dark red']);
  // only a little smaller, the picture stays sharp, with bars that are nearly black
  await run('change', 'around', { scale: 0.6 });
  const across = Array.from({ length: 20 }, (_, x) => [x - 10, 0]);
  expect(String(await run('colours', across))).toMatch(/\b[0-5]?\d 0 0\b/);
  await run('change', 'around', { scale: 1 });
  expect(
    await run('colours', [
      [-20, 0],
      [-19, 0],
    ]),
  ).toEqual(['red', 'black']);
});

const LINE = Array.from({ length: 100 }, (_, x) => [x - 100, 5]);

it.each(['Ipsum', 'हिन्दी', '₹500'])('writes "%s"', async (words) => {
  await run('show', [text(words)]);
  expect(await run('colours', LINE)).toContain('red');
});

it('still draws new text when there are more words than its textures can hold', async () => {
  const words = Array.from({ length: 300 }, (_, n) =>
    text(`${n}`.replace(/./g, (digit) => 'कखगघचछजझटठ'[Number(digit)]!)),
  );
  await run('colours', LINE);
  // the words are out of sight, so that only the last text can be found
  await run('show', [{ x: 5000, children: words }, text('Ipsum')]);
  for (let frame = 0; frame < 3; frame++) {
    await run('change', 'node', { opacity: frame });
    expect(await run('colours', LINE)).toContain('red');
  }
});

it('shows a picture that arrives late, and survives one that is taken away', async () => {
  const late = `${image}<!-- -->`;
  await run('show', [sprite({}, { frame: { ...frame, image: late } })]);
  expect(await run('colours', [[-10, 10]])).toEqual(['nothing']);
  await run('load', late);
  expect(await run('colours', [[-10, 10]])).toEqual(['red']);
  await run('free', late);
  await run('change', 'node', { x: 1 });
  expect(await run('colours', [[-10, 10]])).toEqual(['nothing']);
});

it('draws everything again when the graphics chip has lost it', async () => {
  await run('show', [sprite({}, { corners: [0, 0xff, 0, 0xff0000] }), text('Ipsum')]);
  const before = await run('colours', AROUND);
  await run('loseContext');
  expect(await run('colours', AROUND)).toEqual(before);
});

it('keeps the last picture on a slow phone until the new one is complete', async () => {
  const nest = (depth: number): Sketch => (depth ? { children: [nest(depth - 1), sprite()] } : sprite());
  const seen: string[] = [];
  await run('show', [sprite()]);
  await run('slowDown', true);
  await run('show', [sprite({ scaleX: -1 }), { y: 100, children: [nest(20)] }]);
  for (let frame = 0; frame < 12; frame++) seen.push((await run<string[]>('colours', [[-10, 10]]))[0]!);
  await run('slowDown', false);
  // read back, a canvas on which nothing was drawn is black; the screen keeps the last picture
  expect(seen.join(' ')).toMatch(/^(black ){5,}green/);
});
