import { beforeEach, expect, it } from 'vitest';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { Common } from '#src/Game/client/model/CommonModel';
import { WalletProxy } from '#src/Game/client/model/WalletProxy';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { ConfigHelper } from '#src/Game/fromework/helper/ConfigHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { type EmptyLobby, emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled, tap } from '#src/headless/testing';
import { calling } from '../../global/calling';
import { S2C } from '../../global/enum/net/S2C';
import { Calender } from '../ui/Calender/Calender';
import { WalletHelper } from './WalletHelper';
import { WalletRecent } from './WalletRecent';
import { WalletRecentDetail } from './WalletRecentDetail';
import { WalletRecentDetailAlert } from './WalletRecentDetailAlert';
import { WalletRecentItem } from './WalletRecentItem';

let lobby: EmptyLobby;
beforeEach(async () => {
  lobby = await emptyLobby();
  WalletProxy.Instance.Init();
});

async function openRecords(): Promise<WalletRecent> {
  WalletHelper.Instance.openRecent();
  await settled();
  return shown(lobby, WalletRecent);
}
const answer = (total: number, ...data: object[]) => {
  EventHelper.Instance.Net.emit(S2C.WALLET.WALLET_LOG, { total, data });
  advance(0.1);
};
/** The kind and the page of each list that was asked for. */
const asked = () =>
  lobby.sent
    .filter(([name]) => name === 'Wallet.get_user_wallet_log')
    .map(([, data]) => [Reflect.get(Object(data), 'tt'), Reflect.get(Object(data), 'i')]);

it("begins with the service's today, whatever the phone's clock says", async () => {
  ConfigHelper.Instance.serviceTime = lobby.device.now() / 1000;
  lobby.device.unseen = -3 * 86_400_000;
  const page = await openRecords();
  expect([page.Label_DateFrom.text, page.Label_DateTo.text]).toEqual(['08-01-2026', '15-01-2026']);
});

it('loads page after page of the chosen kind of transaction', async () => {
  const page = await openRecords();
  const row = (n: number) => ({ wallet_sn: `T${n}`, type: 1, amount: n });
  const ids = () => page.RecentList.datas.map((log) => (log as Common.WalletRecentLog).wallet_sn);
  page.onSearchClicked();
  answer(3, row(1), row(2));
  answer(3, row(1), row(2));
  page.RecentList.node.emit('scroll-to-bottom');
  answer(3, row(3));
  page.RecentList.node.emit('scroll-to-bottom');
  expect([ids(), asked()]).toEqual([
    ['T1', 'T2', 'T3'],
    [
      [0, 1],
      [0, 1],
      [0, 2],
    ],
  ]);

  page.onSelectTypeClicked();
  const option = page.Node_TypeFilter.child('Withdraw');
  advance(0.1);
  if (option) tap(option);
  answer(0);
  expect([page.Label_Type.text, page.Node_TypeFilter_Drop.active, page.Enpty.active, ids()]).toEqual([
    'Withdrawal',
    false,
    true,
    [],
  ]);
  expect(asked().at(-1)).toEqual([4, 1]);
});

it('shows the latest of a new search, however far down the last list was read', async () => {
  const page = await openRecords();
  const rows = Array.from({ length: 20 }, (_, n) => ({ wallet_sn: `T${n}`, type: 1 }));
  answer(20, ...rows);
  const { scrollView } = page.RecentList;
  scrollView.scrollToEdge('bottom');
  expect(scrollView.offset.y).toBeGreaterThan(0);
  page.onSearchClicked();
  answer(20, ...rows);
  expect(scrollView.offset.y).toBeCloseTo(0);
});

it.each([
  // the range is 8 to 15 January; '0' picks its first day, '1' its last
  ['0', [2026, 0, 10], '10-01-2026', '15-01-2026', false],
  ['0', [2026, 0, 20], '20-01-2026', '27-01-2026', false],
  ['0', [2025, 11, 1], '16-12-2025', '15-01-2026', true],
  ['1', [2026, 0, 1], '25-12-2025', '01-01-2026', false],
  ['1', [2026, 1, 20], '08-01-2026', '07-02-2026', true],
] as const)(
  'keeps the days in order and at most 30 apart: %s %j',
  async (field, [year, month, day], from, to, isCut) => {
    const page = await openRecords();
    page.onSelectDateClicked(null, field);
    await settled();
    const calender = shown(lobby, Calender);
    calender.setDate(year, month, day);
    calender.onClickConfirm();
    expect([page.Label_DateFrom.text, page.Label_DateTo.text]).toEqual([from, to]);
    expect([lobby.tips, asked()]).toEqual([isCut ? ['No more than 30 days'] : [], [[0, 1]]]);
  },
);

it('loads more of the days that were searched, even if others are picked meanwhile', async () => {
  const page = await openRecords();
  answer(100);
  page.onSelectDateClicked(null, '0');
  await settled();
  const calender = shown(lobby, Calender);
  calender.setDate(2026, 0, 10);
  calender.onClickConfirm();
  page.RecentList.node.emit('scroll-to-bottom');
  const days = lobby.sent.filter(([name]) => name.includes('wallet_log')).map(([, data]) => data);
  expect(days).toEqual([days[0], { ...Object(days[0]), i: 2 }]);
});

const colors = { done: 0x8ff0c0, pending: 0xffe08a, failed: 0xff9db6 };

it.each([
  [{ type: 1 }, '+₹2.5', colors.done, 'Amount', '<color=#8FF0C0>+₹2.5</color>'],
  [{ type: 2, currency: 1 }, '-₹2.5', colors.failed, 'Deposited', '<color=#FF9DB6>-₹2.5</color>'],
  [{ type: 33 }, '-₹2.5', colors.failed, 'Amount', '—'],
  [{ type: 50 }, '+₹2.5', colors.done, 'Amount', '—'],
  [{ type: 3, status: 0 }, '+₹2.5', colors.done, 'Amount', '₹2.5 <color=#8FF0C0>(Success)</color>'],
  [{ type: 4, status: 1 }, '₹2.5', colors.done, 'Amount', '₹2.5 <color=#8FF0C0>(Success)</color>'],
  [{ type: 4, status: 99, currency: 3 }, '₹2.5', colors.pending, 'Withdraw', '₹2.5 (Pending)'],
  [{ type: 4, status: 2 }, '₹2.5', colors.pending, 'Amount', '₹2.5 (Cancelled)'],
  [{ type: 4, status: 0 }, '₹2.5', colors.failed, 'Amount', '₹2.5 <color=#FF9DB6>(Failed)</color>'],
])('tells the amount of %j', async (of, amount, color, title, detail) => {
  const page = await openRecords();
  answer(1, { amount: 2.5, ...of });
  const row = page.RecentList.getItem(0)?.get(WalletRecentItem);
  expect([row?.LabelAmount.text, row?.LabelAmount.node.color]).toEqual([amount, color]);
  row?.onCellClicked();
  await settled();
  const alert = shown(lobby, WalletRecentDetailAlert);
  expect([alert.OtherTitle.text, alert.OtherDetail.text]).toEqual([title, detail]);
});

it.each([
  [{ type: 2, bonus: 1 }, '', 'From Deposit Cash Balance', 'Amount -₹5', 'Bonus -₹1'],
  [
    { type: 3, status: 1, bonus: 1 },
    'Deposit Confirmed',
    'To Deposit Cash Balance',
    'Deposit Amount: +₹5',
    'Withdrawal Amount: +₹1',
  ],
  [{ type: 3, status: 99 }, 'Order is Processing', 'To Deposit Cash Balance'],
  [
    { type: 4, status: 0 },
    'Withdraw Failed',
    'From Winnings Cash Balance',
    'Refund Amount ₹5',
    'Refund To Winnings Cash Balance',
  ],
  [{ type: 16, currency: 4 }, '', 'From Deposit Cash Balance', 'Bonus -₹5'],
  [{ type: 50 }, ''],
])('shows the details of a transaction: %j', async (of, result, ...facts) => {
  const log = new Common.WalletRecentLog({ amount: 5, ...of });
  UIHelper.Instance.addLayer(UIPath.WalletRecentDetail, calling<WalletRecentDetail>('init', log));
  await settled();
  const page = shown(lobby, WalletRecentDetail);
  const lines = [
    [page.Balance, page.BalanceRaw],
    [page.Bottom1, page.Bottom1Raw],
    [page.Bottom2, page.Bottom2Raw],
  ] as const;
  const seen = lines
    .filter(([caption]) => caption.node.active)
    .map(([{ text }, value]) => `${text} ${value.text}`);
  expect([page.ProcessNode.active ? page.Result.text : '', ...seen]).toEqual([result, ...facts]);
});
