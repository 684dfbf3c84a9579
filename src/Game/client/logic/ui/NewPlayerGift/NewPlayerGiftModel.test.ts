import { beforeEach, expect, test, vi } from 'vitest';
import { endRun } from '#src/engine/restart';
import type { HeadlessPorts } from '#src/headless/ports';
import { useHeadless } from '#src/headless/testing';
import { withoutPopUps } from '../../../global/testing';
import { shop } from '../AddCash/NewShopModel';
import { CheckoutNewPlayerGift, selectNewPlayerGift, state } from './NewPlayerGiftModel';

let device: HeadlessPorts;

beforeEach(() => {
  for (const way of ['log', 'error'] as const) vi.spyOn(console, way).mockReturnValue();
  withoutPopUps();
  endRun();
  device = useHeadless();
});

function ask(answer: object): boolean | undefined {
  let isOpen: boolean | undefined;
  selectNewPlayerGift((open) => {
    isOpen = open;
  });
  device.http.last('noviceGift').reply(answer);
  return isOpen;
}
const gift = (changes: object, receive_status = 4) => ({
  data: { status: 'open', gift_info: { details: [{ receive_status }] }, ...changes },
});

test('a gift counts while something can be bought or collected', () => {
  expect([ask(gift({ can_buy: true })), CheckoutNewPlayerGift()]).toEqual([true, true]);
  expect([ask(gift({ can_buy: false })), CheckoutNewPlayerGift()]).toEqual([true, false]);
  expect([ask(gift({}, 3)), CheckoutNewPlayerGift()]).toEqual([true, true]);
});

test('the shop forgets a gift that is over, an error changes nothing', () => {
  ask(gift({ can_buy: true }));
  expect([ask({ code: 1120, data: {} }), shop.NewShopUseNewPlayerData]).toEqual([false, state.GiftData]);
  expect([ask({ code: 200, data: { status: 'close' } }), shop.NewShopUseNewPlayerData]).toEqual([
    false,
    null,
  ]);
  expect(state.GiftData).not.toBeNull();
  ask(gift({ can_buy: true }));
  expect([ask({ code: 200, data: null }), shop.NewShopUseNewPlayerData]).toEqual([false, null]);
  // any other status would open an empty page
  expect(state.GiftData?.status).toBe('close');
});
