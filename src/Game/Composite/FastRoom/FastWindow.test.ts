import { describe, expect, it, vi } from 'vitest';
import { app, ScrollView } from '#engine';
import { BundleConfig, UIPath } from '#src/Game/client/global/enum/game/Const';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { MoneyType, PlayType } from '#src/Game/client/global/enum/game/Game';
import { WalletHelper } from '#src/Game/client/logic/Wallet/WalletHelper';
import { lobby } from '#src/Game/client/model/lobby';
import { updateWallet } from '#src/Game/client/model/wallet';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { ResLoader } from '#src/Game/fromework/helper/ResLoader';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { NetState } from '#src/Game/fromework/net/NetState';
import { Seated } from '#src/headless/seated';
import { settled, tap } from '#src/headless/testing';
import { catalogue } from '../../../../standin/catalogue';
import { balanceOf, credit } from '../../../../standin/players';
import { ABModel } from '../AndarBahar/Script/ABModel';
import { BETWEEN, play } from '../Common/testing';
import { Phase } from '../Common/Utils/CompositeStruct';
import { DozoZoduModel } from '../dozoZodu/DozoZoduModel';
import { DozoZoduProxy } from '../dozoZodu/DozoZoduProxy';
import { JackpotBoard } from '../dozoZodu/JackpotBoard';
import { RBFastProxy } from '../RedAndBlack/RBFastProxy';
import { FastRecordRow, FastRecords } from './FastRecords';
import { FastWindow } from './FastWindow';

const { GAME_RB_FAST, GAME_LOTO_FAST } = PlayType;
const reconnect = () => EventHelper.Instance.Global.emit(NetState.NET_WEBSOCKET_CONNECT_OPEN);

async function sitDown(cls: PlayType, late = 0) {
  const table = await Seated.at(cls, late);
  // as the client's launch does
  DozoZoduProxy.Instance.Init();
  RBFastProxy.Instance.Init();
  updateWallet({ totalRecharge: 100 });
  credit(table.guest.player, MoneyType.CASH, 1_000_000);
  reconnect();
  const window = table.part(FastWindow);
  const { model } = window.game;
  const until = (phase: number) => table.playUntil(() => model.roomData.state === phase);
  const stakes = () => window.Areas.map(({ SelfBet }) => (SelfBet.node.active ? SelfBet.text : ''));
  const money = () => String(balanceOf(table.guest.player, MoneyType.CASH) / 1000);
  return { table, window, model, until, stakes, money };
}

describe.each([
  ['red and black', GAME_RB_FAST, [39], [0, 3, 8]],
  ['the jackpot', GAME_LOTO_FAST, [5, 21, 40], [1]],
])('the window of %s', (_, cls, cards, winners) => {
  it('takes a stake on every area, and shows what the cards bring', async () => {
    const { table, window, until, stakes, money } = await sitDown(cls);
    const { Areas, Chips, Balance } = window;
    until(Phase.RESULT);
    table.order('cards', { cards });
    until(Phase.BETTING);
    tap(Chips[1]!.node);
    for (const { node } of Areas) tap(node);
    expect([stakes(), Balance.text]).toEqual([Areas.map(() => '50'), money()]);
    expect(window.Thrown.count).toBe(Areas.length);
    until(Phase.RESULT);
    table.play(2.5);
    expect(window.Thrown.count).toBe(0);
    // an event of a table below
    EventHelper.Instance.Global.emit(GameEvent.S2C_AB_SHOW);
    const lit = Areas.flatMap(({ WinLight, Shade }, area) =>
      WinLight.active && !Shade.active ? [area] : [],
    );
    expect([lit, Balance.text, window.Win.active]).toEqual([winners, money(), true]);
    expect(window.Cards.map(({ idx16, open }) => open && idx16)).toEqual(cards);
    until(Phase.BETTING);
    expect([stakes(), window.Cards.some(({ open }) => open)]).toEqual([Areas.map(() => ''), false]);
  });

  it('shows the right state after a reconnect, and when the app comes back', async () => {
    const { table, window, until, stakes } = await sitDown(cls);
    until(Phase.BETTING);
    tap(window.Areas[0]!.node);
    reconnect();
    expect([stakes()[0], window.CountDown.active]).toEqual(['10', true]);
    table.house.clock.advance(15_500);
    app.emit('shown', undefined);
    expect([window.game.model.roomData.state, window.CountDown.active]).toEqual([Phase.RESULT, false]);
    expect(window.Cards.filter(({ open }) => !open)).toEqual([]);
  });
});

it('takes no bet before the room has let the player in', async () => {
  const { table, window, until } = await sitDown(GAME_RB_FAST, 60_000);
  until(Phase.BETTING);
  tap(window.Areas[0]!.node);
  expect(table.sent('bet')).toEqual([]);
});

it('repeats the last stakes once for several quick taps, and offers no deposit', async () => {
  const { table, window, until, stakes } = await sitDown(GAME_RB_FAST, 200);
  const offered = vi.spyOn(WalletHelper.prototype, 'openRechargeAlert').mockReturnValue();
  table.play(1);
  until(Phase.RESULT);
  table.order('cards', { cards: [17] });
  until(Phase.BETTING);
  tap(window.Chips[3]!.node);
  tap(window.Areas[0]!.node);
  until(Phase.RESULT);
  // enough to repeat the stake once
  credit(table.guest.player, MoneyType.CASH, 1_000_000);
  until(Phase.BETTING);
  for (let taps = 0; taps < 3; taps++) tap(window.Repeat.node);
  table.play(1);
  expect([table.sent('repeat_bet').length, stakes()[0], offered.mock.calls]).toEqual([1, '1000', []]);
});

it('"Auto" needs a first bet, and plays on while the window is minimized', async () => {
  const { table, window, until } = await sitDown(GAME_RB_FAST);
  const { AutoRuns, Repeat, Areas } = window;
  const auto = AutoRuns.parent!.names().get('Button')!;
  until(Phase.BETTING);
  tap(auto);
  expect([table.client.tips.at(-1), table.sent('autoplay')]).toEqual(['Place a bet first', []]);
  tap(Areas[3]!.node);
  until(Phase.RESULT);
  until(Phase.BETTING);
  expect(Repeat.interactable).toBe(true);
  tap(auto);
  expect([AutoRuns.active, Repeat.interactable]).toEqual([true, false]);
  window.onMinimizeClicked();
  expect(window.isValid).toBe(false);
  const before = balanceOf(table.guest.player, MoneyType.CASH);
  until(Phase.RESULT);
  table.order('cards', { cards: [1] });
  until(Phase.BETTING);
  until(Phase.RESULT);
  expect(balanceOf(table.guest.player, MoneyType.CASH)).not.toBe(before);
  expect(lobby.roomIDFast).toBe(table.guest.roomId);
});

it('a room that closes while its window is minimized is not entered again', async () => {
  const { table, window, until } = await sitDown(GAME_RB_FAST);
  until(Phase.BETTING);
  window.onMinimizeClicked();
  table.guest.receive('S2C_Room_dismiss_room', { rid: table.guest.roomId });
  const entries = table.sent('enter_room').length;
  reconnect();
  expect([lobby.roomIDFast, table.sent('enter_room').length]).toEqual([0, entries]);
});

it.each([2300, 290, 1_150, 4_350, 1_234_560])(
  'shows a balance of %i to the last paisa',
  async (total_fee) => {
    const { table, window } = await sitDown(GAME_RB_FAST);
    table.guest.receive('S2C_Room_send_available_balance', { rid: 0, total_fee });
    expect(window.Balance.text).toBe(`${total_fee / 1000}`);
  },
);

it('a room that the player has left is not entered again after a reconnect', async () => {
  const { table, window, model, until } = await sitDown(GAME_LOTO_FAST);
  until(Phase.BETTING);
  tap(window.Areas[0]!.node);
  window.onLeaveClicked();
  table.play(0.1);
  expect([window.isValid, lobby.roomIDFast, table.sent('leave').length]).toEqual([false, 0, 1]);
  const entries = table.sent('enter_room').length;
  reconnect();
  expect([table.sent('enter_room').length, model.user_record]).toEqual([entries, []]);
});

it('offers a deposit for a stake beyond the balance, and says how large a stake may be', async () => {
  const { table, window, until } = await sitDown(GAME_RB_FAST);
  const offered = vi.spyOn(WalletHelper.prototype, 'openRechargeAlert').mockReturnValue();
  const [area] = window.Areas;
  tap(area!.node);
  expect(table.client.tips.at(-1)).toBe('Please wait for the betting time');
  until(Phase.BETTING);
  tap(window.Chips[3]!.node);
  for (let taps = 0; taps < 4; taps++) tap(area!.node);
  expect(offered.mock.calls).toEqual([[1000], [1000]]);
  const grey = () => window.Chips.map(({ Icon }) => Icon.gray);
  expect(grey()).toEqual([false, false, false, true]);
  credit(table.guest.player, MoneyType.CASH, 100_000_000);
  reconnect();
  expect(grey()).not.toContain(true);
  for (let taps = 0; taps < 12; taps++) tap(area!.node);
  expect([area!.SelfBet.text, table.client.tips.at(-1)]).toEqual(['10000', 'Max ₹10000']);
});

it('lists all records, each once', async () => {
  const { table, window, until } = await sitDown(GAME_RB_FAST);
  for (let round = 0; round < 23; round++) {
    until(Phase.BETTING);
    tap(window.Areas[0]!.node);
    until(Phase.RESULT);
  }
  table.play(2);
  window.onRecordsClicked();
  await settled();
  const records = table.part(FastRecords);
  records.onTabClicked(null!, '1');
  const [list] = records.Lists;
  for (let page = 0; page < 5; page++) {
    list!.node.get(ScrollView)!.scrollToEdge('bottom');
    table.play(0.1);
  }
  expect(list!.numItems).toBe(23);
  expect(list!.node.getBelow(FastRecordRow)?.Bet?.text).toBe('10');
});

it('three equal cards empty the pool and start its clock anew', async () => {
  const { table, until } = await sitDown(GAME_LOTO_FAST);
  const board = table.part(JackpotBoard);
  table.play(2);
  expect(board.LastWon.text).toContain('02:14:');
  until(Phase.RESULT);
  table.order('cards', { cards: [13, 29, 45] });
  until(Phase.BETTING);
  until(Phase.RESULT);
  until(Phase.BETTING);
  table.play(0.9);
  expect(board.LastWon.text).toMatch(/00:00:\d\d.*>0 rounds/);
  expect(board.Pool.text).toBe(`₹${DozoZoduModel.Instance.jackpot_total_pool.toFixed(2)}`);
});

it.each([
  ['the player', true, 5],
  ['others', false, 2],
])(
  'once the cards are open, celebrates the jackpot of %s (with the amount: %s) for %i s',
  async (_, isOwn, seconds) => {
    const { table, window, until } = await sitDown(GAME_LOTO_FAST);
    until(Phase.RESULT);
    table.order('cards', { cards: [13, 29, 45] });
    until(Phase.BETTING);
    if (isOwn) tap(window.Areas[5]!.node);
    const { Feast, Title, Amount } = window.Great;
    table.playUntil(() => window.Cards.every(({ open }) => open));
    table.play(1);
    expect(Feast.active).toBe(false);
    table.playUntil(() => Feast.active);
    const { win_fee } = window.game.model.declearData;
    table.play(seconds - 0.1);
    expect([Feast.active, Title.text, Amount.text]).toEqual([true, 'JACKPOT', isOwn ? `+${win_fee}` : '']);
    expect(window.Win.active).toBe(false);
    table.play(0.5);
    expect(Feast.active).toBe(false);
  },
);

/** A betting table with Red & Black over it. */
async function overTable() {
  const below = await play(PlayType.GAME_ANDARBAHAR);
  const { guest } = below.table;
  RBFastProxy.Instance.Init();
  const { roomId } = guest;
  guest.join(catalogue.find(({ cls }) => cls === GAME_RB_FAST)?.rtype ?? '');
  const fastId = guest.roomId;
  guest.roomId = roomId;
  const open = () => UIHelper.Instance.addMaskLayerBundle(BundleConfig.RBFast, UIPath.RBFast);
  ResLoader.of(BundleConfig.RBFast).loadBundle(open);
  await settled();
  return { ...below, window: below.table.part(FastWindow), fastId };
}

it("doesn't reveal in its balance a result that the table below has yet to show", async () => {
  const { table, until, ordered, window } = await overTable();
  ordered({ win: [0] });
  table.guest.ask('Room.bet', { fee: 10_000, option: 0 });
  table.play(0.1);
  const { Balance } = window;
  const before = Number(Balance.text);
  until(Phase.RESULT);
  table.playUntil(() => ABModel.Instance.show_card.length > 0);
  expect([Balance.text, ABModel.Instance.total_fee]).toEqual([`${before}`, before + 19]);
  until(BETWEEN);
  expect(Balance.text).toBe(`${before + 19}`);
});

it('turns its card before the balance at the table below includes the win', async () => {
  const { table, window, fastId } = await overTable();
  const { roomData } = window.game.model;
  table.playUntil(() => roomData.state === Phase.BETTING);
  for (const option of [0, 2]) table.guest.ask('Room.bet', { r: fastId, fee: 10_000, option });
  table.play(0.1);
  const before = ABModel.Instance.total_fee;
  table.playUntil(() => ABModel.Instance.total_fee !== before);
  expect(window.Win.active).toBe(true);
});
