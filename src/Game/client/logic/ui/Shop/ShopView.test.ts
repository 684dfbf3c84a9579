import { expect, it, vi } from 'vitest';
import { IOSEvent, PlatformEvent } from '#src/Game/client/global/enum/game/Event';
import { type AlertOptions, PopHelper } from '#src/Game/client/global/PopHelper';
import { WalletHelper } from '#src/Game/client/logic/Wallet/WalletHelper';
import { ShopProxy } from '#src/Game/client/model/ShopModel';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled } from '#src/headless/testing';
import { ShopView } from './ShopView';
import { ShopViewItem } from './ShopViewItem';

async function openStore() {
  const lobby = await emptyLobby();
  WalletHelper.Instance.openShop();
  await settled();
  const { http } = lobby.device;
  const receipts = () => http.sent.filter(({ url }) => url === 'https://wallet/pay').length;
  return { lobby, http, receipts, shop: shown(lobby, ShopView) };
}

it('lists the products, and has a picture for each of them', async () => {
  const { shop, http } = await openStore();
  http
    .last('iosPayAmountType')
    .reply(Array.from({ length: 8 }, (_, i) => ({ GameCurrency: `${i}`, amount: i })));
  advance(0.1);
  const items = shop.ListView.getAllItems().map((row) => row.get(ShopViewItem));
  expect(items.map((item) => item?.Money.text)).toEqual(Array.from({ length: 8 }, (_, i) => `₹${i}`));
  expect(items.slice(5).map((item) => item?.Icon.path)).toEqual(Array(3).fill('props/treasure'));
});

it.each([
  [undefined, ['Purchase failed'], 0],
  ['', ['Purchase failed'], 0],
  ['NOTHING', ['Item is not found'], 0],
  ['FAILED', ['Purchase failed'], 0],
  ['CANCELED', [], 0],
  ['DISCONNECTED', ['Connection failed or down'], 0],
  ['a receipt', [], 1],
])('handles the purchase result "%s"', async (result, tips, sent) => {
  const { lobby, receipts } = await openStore();
  tell(PlatformEvent.PLATFORM_GOOGLE_BILLING, result);
  expect([lobby.tips, receipts()]).toEqual([tips, sent]);
});

it.each([
  [{ code: 1, data: { status: 1 } }, 'Success'],
  [{ code: 1, data: { status: 3 } }, 'Pending'],
  [{ code: 1 }, 'Success!'],
  [{ code: 6003 }, undefined],
])('tells what the receipt has brought: %j', async (reply, content) => {
  const { lobby, http } = await openStore();
  let alert: AlertOptions | undefined;
  vi.spyOn(PopHelper.prototype, 'showAlert').mockImplementation((options) => void (alert = options));
  tell(IOSEvent.IOS_IAP_SUCCESS, { recipt: 'r', productID: '89' });
  http.last('https://wallet/pay').reply(reply);
  expect(alert?.content).toBe(content);
  const asked = () => lobby.sent.filter(([name]) => name === 'Wallet.get_user_wallet').length;
  const before = asked();
  alert?.cancelCallFunc?.();
  expect(asked() - before).toBe(content ? 1 : 0);
});

it('sends a receipt until it is answered: it is paid already', async () => {
  const { http, receipts } = await openStore();
  tell(IOSEvent.IOS_IAP_SUCCESS, { recipt: 'r', productID: '89' });
  for (const body of ['', '<html>']) {
    http.last('https://wallet/pay').reply(body);
    advance(5);
  }
  http.last('https://wallet/pay').fail();
  // the app is closed, and opened again
  ShopProxy.Instance.sendKeptReceipts();
  http.last('https://wallet/pay').reply({ code: 6003 });
  ShopProxy.Instance.sendKeptReceipts();
  expect(receipts()).toBe(4);
});
