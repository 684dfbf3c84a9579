import { expect, it } from 'vitest';
import { touches } from '#engine';
import { WalletProxy } from '#src/Game/client/model/WalletProxy';
import { advance, settled, tap } from '#src/headless/testing';
import { type OpenLobby, openLobby } from './testing';

const [ADDRESS, PAPERS] = [2, 4];
const page = (stay_time: number, pic_jump_type = 0, pic_jump_http_url = '') => ({
  pic_type: 3,
  pic_url: 'https://pictures/page.webp',
  stay_time,
  pic_jump_type,
  pic_jump_http_url,
});
const withBanner = (...pages: object[]) => openLobby({ answers: { 'active/active.json': pages } });
const current = ({ view: { Banner, BannerDots } }: OpenLobby) => [
  Banner.currentPage,
  BannerDots.filter(({ active }) => active).length,
];

it('shows each picture for its time, round and round', async () => {
  const lobby = await withBanner(page(4), { ...page(1), pic_type: 2 }, page(2));
  expect(current(lobby)).toEqual([0, 2]);
  advance(3.8);
  expect(current(lobby)).toEqual([0, 2]);
  advance(0.3);
  expect(current(lobby)).toEqual([1, 2]);
  advance(2);
  expect(current(lobby)).toEqual([0, 2]);
});

it('opens what the picture is about with a tap, not with a swipe', async () => {
  const lobby = await withBanner(page(60, ADDRESS, 'https://news/1'), page(60, PAPERS));
  const { Banner, kycLayer } = lobby.view;
  const at = Banner.node.toWorld();
  const swipe = (x: number) => {
    touches.begin(at);
    for (const way of [x / 3, x]) touches.move({ x: at.x + way, y: at.y });
    touches.end({ x: at.x + x, y: at.y });
    advance(1);
  };
  swipe(6);
  expect(lobby.device.openedUrls).toEqual([]);
  swipe(5);
  expect(lobby.device.openedUrls).toEqual(['https://news/1']);
  swipe(-300);
  expect([current(lobby), kycLayer.active]).toEqual([[1, 2], false]);
  tap(Banner.node);
  expect(kycLayer.active).toBe(true);
});

it('ignores taps once the pictures are gone, and an invalid address', async () => {
  const lobby = await withBanner(page(1), page(60, PAPERS));
  const { Banner, kycLayer } = lobby.view;
  const refresh = async (...pages: object[]) => {
    lobby.device.http.answer = () => pages;
    WalletProxy.Instance.sendGetNotice();
    advance(0.1);
    await settled();
  };
  advance(2);
  expect(current(lobby)).toEqual([1, 2]);
  await refresh(page(60, ADDRESS, 'javascript:alert(1)'));
  tap(Banner.node);
  expect([current(lobby), lobby.device.openedUrls]).toEqual([[0, 0], []]);
  await refresh();
  tap(Banner.node);
  expect(kycLayer.active).toBe(false);
});
