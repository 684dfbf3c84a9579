import { expect, it } from 'vitest';
import { calling } from '#src/Game/client/global/calling';
import { WalletEvent } from '#src/Game/client/global/enum/game/Event';
import { WalletProxy } from '#src/Game/client/model/WalletProxy';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled } from '#src/headless/testing';
import { Activity } from './Activity';
import { ActivityItem } from './ActivityItem';
import { AddCash } from './AddCash';
import { AddCashItem } from './AddCashItem';

it('orders with the extras of the chosen offer, and returns to the requested one after a payment', async () => {
  const lobby = await emptyLobby();
  const { http } = lobby.device;
  UIHelper.Instance.addMaskLayer(
    'prefab/ui/AddCash/AddCash',
    calling<AddCash>('InitView', { activityId: 2 }),
  );
  await settled();
  const screen = shown(lobby, AddCash);
  const answer = (action: string, data: object) => {
    http.last(`https://wallet/${action}`).reply({ code: 1, data });
    advance(0.1);
  };
  const offers = [1, 2].map((id) => ({ id, info: { title: `Offer ${id}` } }));
  answer('goodsCnt', [{ amount: 500 }]);
  answer('gift', offers);
  expect(screen.ActSelectItemName.text).toBe('Offer 2');

  screen.onActSelectClicked();
  await settled();
  shown(lobby, Activity).List.getItem(0)?.get(ActivityItem)?.onJoinClicked();
  http.last('goodsCnt').reply({ code: 1, gift_id: 1, data: [{ amount: 500, deposit: 25, bonus: 50 }] });
  advance(0.1);
  expect([lobby.top.getBelow(Activity), screen.ActSelectItemName.text]).toEqual([null, 'Offer 1']);
  const row = screen.List.getItem(0)?.get(AddCashItem);
  expect([row?.Pay.text, row?.TitleCash.text, row?.TitleBonus.text]).toEqual(['₹500', '+ ₹25', '+ ₹50']);
  row?.onCellClicked();
  expect(http.last('payV2').url).toMatch(/gift_id=1&amount=500.*cashback=25&bonus=50/);

  tell(WalletEvent.RECHARGE_CLOSE_WEBVIEW);
  answer('gift', offers);
  expect(screen.ActSelectItemName.text).toBe('Offer 2');
});

it('shortens the name of the payer, and asks for a missing phone number', async () => {
  const lobby = await emptyLobby();
  Object.assign(WalletProxy.Instance.rechargeUserInfo, { user_name: 'Venkataram', tel_phone: '' });
  UIHelper.Instance.addMaskLayer('prefab/ui/AddCash/AddCash', calling<AddCash>('InitView'));
  await settled();
  const { Name, Phone } = shown(lobby, AddCash);
  expect([Name.text, Phone.text]).toEqual(['Venkatar...', 'Enter phone']);
});
