import { expect, test, vi } from 'vitest';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { WalletHelper } from '#src/Game/client/logic/Wallet/WalletHelper';
import { lobby } from '#src/Game/client/model/lobby';
import { walletData } from '#src/Game/client/model/wallet';
import { NetHelper } from '#src/Game/fromework/net/NetHelper';
import { settled, tap } from '#src/headless/testing';
import { CompositeCard } from '../Common/Component/CompositeCard';
import { ResultItem } from '../Common/Component/ResultItem';
import { all, BETWEEN, play } from '../Common/testing';
import { OddsEvent } from '../Common/Utils/CompositeEvent';
import { Phase } from '../Common/Utils/CompositeStruct';
import { getRandomPointInPolygon } from './Script/areas';
import { TpWarChangeTable } from './Script/TpWarChangeTable';
import { TpWarDealer } from './Script/TpWarDealer';
import { TpWarModel } from './Script/TpWarModel';
import { TpWarOdds } from './Script/TpWarOdds';
import { TpWarScene } from './Script/TpWarScene';
import { Area } from './Script/TpWarStruct';
import { TpWarTable } from './Script/TpWarTable';

const open = () => play(PlayType.GAME_TEEN_PATTI_WAR);
/** `x` and `y` count from the middle of the screen. */
const touch = (x: number, y: number) => tap({ x: 640 + x, y: 360 + y });

test('each of the three betting areas takes the touches within its own outline', async () => {
  const { table, until } = await open();
  until(Phase.BETTING);
  const places = [
    [-400, 100, 0],
    [-100, 60, 0],
    [100, 60, 1],
    [400, -150, 1],
    [0, -60, 2],
    [-180, -30, 2],
  ] as const;
  for (const [x, y] of [...places, [-253, -48], [0, 100], [0, -250]] as const) {
    touch(x, y);
    table.play(0.1);
  }
  expect(table.sent('bet')).toMatchObject(places.map(([, , option]) => ({ option })));
});

test('a coin lands on a corner of an area that is too narrow for a random place', () => {
  const line = [
    { x: 3, y: 1 },
    { x: 9, y: 1 },
  ];
  expect(getRandomPointInPolygon(line)).toEqual(line[0]);
});

test('the last card of each hand is turned after a while, then the winner is marked, and the hand that pays', async () => {
  const { table, until, ordered, heard } = await open();
  ordered({ win: [1, 3] });
  until(Phase.RESULT);
  const isOpen = () => all(CompositeCard).map((card) => card.open);
  expect(isOpen()).toEqual(Array(6).fill(false));
  table.playUntil(() => TpWarModel.Instance.show_card.length > 0);
  table.play(0.8);
  expect(isOpen()).toEqual([true, true, false, true, true, false]);
  table.play(1);
  expect([isOpen(), heard]).toEqual([Array(6).fill(true), []]);
  table.play(0.3);
  const { KingWin, QueenWin } = table.part(TpWarDealer);
  expect([KingWin.active, QueenWin.active, heard]).toEqual([false, true, [OddsEvent.ODDS_SHOW_WIN]]);
  const gate = all(TpWarOdds).find(({ Index }) => Index === Area.Special);
  const brightHands = () => gate?.Rates.flatMap(({ opacity }, hand) => (opacity === 255 ? [hand] : []));
  expect(brightHands()).toEqual([0]);
  table.play(2.5);
  expect([QueenWin.active, heard.at(-1)]).toEqual([false, OddsEvent.ODDS_RECYCLING]);
  expect(brightHands()).toEqual([0, 1, 2, 3, 4]);
});

test('without a deposit every touch offers one, even between the betting times', async () => {
  const { table, until } = await open();
  const alert = vi.spyOn(WalletHelper.prototype, 'openRechargeAlert').mockReturnValue();
  until(BETWEEN);
  touch(0, -60);
  expect([alert.mock.calls, table.client.tips]).toEqual([[], ['Please wait for the betting time']]);
  Object.assign(walletData, { totalRecharge: 0 });
  touch(0, -60);
  expect(alert.mock.calls).toEqual([[100, 0, false]]);
});

test('if a table switch gets no answer, its window can be closed and the room is entered again', async () => {
  const { table, until } = await open();
  until(BETWEEN);
  table.part(TpWarScene).onSwitchTable();
  await settled();
  table.play(0.4);
  vi.spyOn(NetHelper.prototype, 'send').mockImplementation(({ f }) => void table.client.sent.push([f, {}]));
  const [panel] = all(TpWarChangeTable);
  all(TpWarTable)[1]?.onTableClick();
  table.play(4.9);
  panel?.onClose();
  expect([panel?.isValid, table.client.sent.at(-1)]).toEqual([true, ['switch_hundred_table', {}]]);
  table.play(0.2);
  panel?.onClose();
  table.play(0.3);
  expect([panel?.isValid, table.client.sent.at(-1)]).toEqual([false, ['enter_room', {}]]);
});

test('other tables show their latest results; a tap leads there', async () => {
  const { table, until } = await open();
  until(BETWEEN);
  for (let taps = 0; taps < 3; taps++) table.part(TpWarScene).onSwitchTable();
  await settled();
  table.play(0.4);
  const rows = all(TpWarTable);
  expect([all(TpWarChangeTable).length, rows.length]).toEqual([1, 3]);
  expect(rows[0]?.node.getAll(ResultItem).length).toBe(8);
  const here = lobby.roomID;
  rows[1]?.onTableClick();
  table.play(0.1);
  await settled();
  table.play(0.3);
  expect([lobby.roomID !== here, all(TpWarChangeTable).length]).toEqual([true, 0]);
});
