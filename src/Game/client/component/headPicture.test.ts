import { beforeEach, expect, it, vi } from 'vitest';
import { ports, type Size, type SpriteFrame } from '#engine';
import { frame, head } from '#kit';
import { emptyLobby } from '#src/headless/emptyLobby';
import { settled } from '#src/headless/testing';
import { showHead } from './headPicture';

const [ANNA, BALU] = ['https://heads/anna.png', 'https://heads/balu.png'];
const builtIn = (number: number) => `Texture/Head/head_portrait${number}`;

/** The addresses of remote pictures that were asked for, and what lets each of them arrive. */
let asked: string[];
const arrivals = new Map<string, (error?: Error) => void>();
const size: Size = { width: 200, height: 100 };
beforeEach(async () => {
  const lobby = await emptyLobby();
  asked = [];
  vi.spyOn(ports().pictures, 'load').mockImplementation(async (address) => {
    if (!address.startsWith('https')) return size;
    asked.push(address);
    return new Promise((resolve, reject) => {
      arrivals.set(address, (error) => (error ? reject(error) : resolve(size)));
    });
  });
  const sprite = head(128);
  lobby.ui.add(sprite.node);
  const woman = frame(builtIn(2));
  sit = (picture, fallback = woman) => showHead(sprite, picture, 100, fallback);
  seen = () => sprite.frame?.path;
});
let sit: (picture?: string, fallback?: SpriteFrame) => void;
let seen: () => string | undefined;

async function arrive(address: string, error?: Error): Promise<void> {
  arrivals.get(address)?.(error);
  await settled();
}

it('never shows the picture of somebody who sat there before', async () => {
  sit(ANNA);
  sit('5');
  await arrive(ANNA);
  expect(seen()).toBe(builtIn(5));
  sit(ANNA);
  expect(seen()).toBe(ANNA);
  sit(BALU);
  expect(seen()).toBe(builtIn(2));
  await arrive(BALU, new Error('gone'));
  expect(seen()).toBe(builtIn(2));
  sit('5');
  sit();
  expect(seen()).toBe(builtIn(2));
  sit('77');
  expect(seen()).toBe(builtIn(2));
});

it('replaces one default picture by another when neither player has their own', () => {
  sit('');
  sit('', frame(builtIn(1)));
  expect(seen()).toBe(builtIn(1));
});

it('asks once for a picture, however often the seat is drawn', async () => {
  for (let redraw = 0; redraw < 5; redraw++) sit(BALU);
  await arrive(BALU, new Error('gone'));
  sit(BALU);
  expect(asked).toEqual([BALU]);
});
