import { expect, it } from 'vitest';
import { emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled } from '#src/headless/testing';
import { BonusRecord } from './BonusRecord';
import { BonusRecordItem } from './BonusRecordItem';
import { WalletHelper } from './WalletHelper';

it('lists what each bonus has paid, and says that there is none only if the service says so', async () => {
  const lobby = await emptyLobby();
  WalletHelper.Instance.openBonusRecord();
  await settled();
  const page = shown(lobby, BonusRecord);
  lobby.device.http.last('bonusList').reply({ code: 507 });
  expect(page.EmptyNode.active).toBe(false);
  advance(6);
  const answer = (...data: object[]) => {
    lobby.device.http.last('bonusList').reply({ code: 1, data });
    advance(0.1);
  };
  answer();
  expect(page.EmptyNode.active).toBe(true);

  page.InitView();
  const noon = new Date(2024, 8, 3, 12, 5).getTime() / 1000;
  answer({ title: 'Welcome', bonus_all_amount_qf: 250, bonus_pay_amount_qf: 250, start_time: noon });
  const row = page.ListView.getItem(0)?.get(BonusRecordItem);
  const amounts = [row?.IssuedAmount, row?.CreditedAmount, row?.PendingAcount];
  expect(page.EmptyNode.active).toBe(false);
  expect(row?.IssuedDate.text).toBe('Issued Date:09-03-2024 12:05');
  expect(amounts.map((labels) => labels?.map(({ text }) => text))).toEqual([
    ['Issued Amount:', '₹250'],
    ['Credited Amount:', '₹250'],
    ['Pending Amount:', '₹0'],
  ]);
});
