import { expect, it, vi } from 'vitest';
import { node, Sprite } from '#engine';
import { settled, useHeadless } from '#src/headless/testing';
import { md5 } from '../global/Tools';
import { ImageLoader } from './ImageLoader';

const native = { call: () => '', callbacks: new Map() };
const fileOf = (url: string) => `UserImagePath/${md5(url)}.png`;
const picture = new Uint8Array([1, 2, 3]);
const loader = () => node('head').attach(ImageLoader);
const shown = (l: ImageLoader) => l.node.get(Sprite)?.path;

it('fetches a picture once, keeps it on the phone, and leaves nothing of a failed download', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const { http, files } = useHeadless({ system: 'android', native });
  const done = vi.fn();
  const [a, b, c] = [loader(), loader(), loader()];

  a.setUrl('p/1', done);
  http.last('p/1').reply('gone', 404);
  expect([done.mock.calls, files.files.size]).toEqual([[[expect.any(Error)]], 0]);

  a.setUrl('p/1', done);
  b.setUrl('p/1', done);
  http.last('p/1').reply(picture);
  await settled();
  c.setUrl('p/1', done);
  const kept = files.address(fileOf('p/1'));
  expect([a, b, c].map(shown)).toEqual([kept, kept, kept]);
  expect([done.mock.calls.slice(1), http.sent.length, [...files.files.keys()]]).toEqual([
    [[null], [null], [null]],
    2,
    [fileOf('p/1')],
  ]);
});

it('does not take a half-written file for a picture', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const { http, files } = useHeadless({ system: 'android', native });
  vi.spyOn(files, 'rename').mockReturnValue(false);
  const done = vi.fn();
  loader().setUrl('p/2', done);
  http.last('p/2').reply(picture);
  expect([done.mock.lastCall, files.exists(fileOf('p/2'))]).toEqual([[expect.any(Error)], false]);
});

it('shows the picture asked for last, even if an earlier one arrives after it', async () => {
  const { http, files } = useHeadless({ system: 'android', native });
  const l = loader();
  l.setUrl('p/3');
  l.setUrl('p/4');
  http.last('p/4').reply(picture);
  http.last('p/3').reply(picture);
  await settled();
  expect(shown(l)).toBe(files.address(fileOf('p/4')));
});

it('loads straight from the net in a browser', async () => {
  const { http } = useHeadless();
  const l = loader();
  l.setUrl('p/5');
  await settled();
  expect([shown(l), http.sent]).toEqual(['p/5', []]);
});
