import { beforeEach, expect, it, vi } from 'vitest';
import { scenes } from '#engine';
import { GreatWin } from '#src/Game/Composite/Common/Component/GreatWin';
import { Alert } from '#src/Game/client/component/pop/Alert';
import { MATCH, TURNS, WON } from '#src/Game/client/global/rounds';
import { settled, tap } from '#src/headless/testing';
import { look } from '#tools/eyes';
import { TeenPattiModel } from './model/TeenPattiModel';
import { TeenPattiProxy } from './model/TeenPattiProxy';
import { tableForThree } from './testing';
import { TeenPattiUI } from './ui/game/TeenPattiUI';

let game: Awaited<ReturnType<typeof tableForThree>>;
beforeEach(async () => {
  game = await tableForThree();
});

const ui = () => game.table.part(TeenPattiUI);
const model = () => TeenPattiModel.Instance;
const until = (state: number) => game.table.playUntil(() => model().optData.state === state, 10);
/** Both stakes, the pot and the player's money, as the player reads them. */
const shown = () => {
  const { WagerMoney, WagerMoneyTwo, BonusLabel, WalletLabel } = ui();
  return [WagerMoney, WagerMoneyTwo, BonusLabel, WalletLabel].map(({ text }) => String(text)).join(' ');
};
const fees = () => game.table.sent('wager').map((data) => Object(data).fee);

/** The others stake, and the player's turn begins: the action bar shows. */
function stakes(fee: number): void {
  for (const guest of [game.binu, game.chand]) guest.ask('Room.wager', { fee });
  game.table.playUntil(() => ui().Bottom.active, 10);
}
/** Plays until the player's turn against the last opponent, who has raised. */
function untilLast(): void {
  until(TURNS);
  game.binu.ask('Room.drop');
  game.chand.ask('Room.wager', { fee: 0.2 });
  game.table.playUntil(() => ui().Bottom.active, 10);
}
function own(money: number): void {
  const { player } = game.table.guest;
  player.wallet.clear();
  player.wallet.set(game.room()?.type.currency ?? 0, money * 1000);
}

it('lets the player, who sits third, stake, raise, show and win', async () => {
  const { table, binu, chand } = game;
  own(50);
  table.order('deal', { to: table.guest.player.uid, hand: [20, 5, 6] });
  table.order('deal', { to: chand.player.uid, hand: [5, 21, 40] });
  until(TURNS);

  stakes(0.1);
  expect([shown(), ui().WagerBlind.active, ui().Font_Side_Show.active]).toEqual([
    '0.1 0.2 0.5 ₹49.9',
    true,
    true,
  ]);
  tap(ui().CallorBlind.node);
  table.play(0.1);
  stakes(0.1);
  tap(ui().SeeButton.node);
  table.play(1);
  expect([shown(), ui().WagerChaal.active]).toEqual(['0.2 0.4 0.8 ₹49.8', true]);
  tap(ui().CallorBlindTwo.node);
  table.play(0.1);
  binu.ask('Room.drop');
  chand.ask('Room.wager', { fee: 0.2 });
  table.playUntil(() => ui().Bottom.active, 10);
  expect([shown(), ui().Font_Show.active]).toEqual(['0.4 0.8 1.4 ₹49.4', true]);
  tap(ui().ShowButton.node);
  until(MATCH);
  table.play(1.4);
  await settled();
  table.play(0.1);
  expect([fees(), table.sent('initiate_compare').length]).toEqual([[0.1, 0.4], 1]);
  const won = () => [ui().GetMoney, ui().WalletLabel].map(({ node, text }) => node.running && text);
  const countdown = () => look(scenes.stage, []).filter((what) => what.includes('game will start'));
  expect([won(), countdown()]).toEqual([['+₹1.8', '₹50.8'], []]);
  table.play(2);
  await settled();
  table.play(0.5);
  expect(countdown()).toHaveLength(1);
  table.playUntil(() => model().optData.state !== MATCH, 10);
  expect(won()[0]).toBe(false);
});

it.each<[string, number, () => void, object]>([
  ['too little for the stake', 0.15, () => tap(ui().CallorBlind.node), { fees: [], deposits: 1 }],
  ['too little for the raise', 0.25, () => tap(ui().CallorBlindTwo.node), { fees: [], deposits: 1 }],
  ['enough for the stake', 0.25, () => tap(ui().CallorBlind.node), { fees: [0.1], deposits: 0 }],
  ['just enough for the raise', 0.3, () => tap(ui().CallorBlindTwo.node), { fees: [0.2], deposits: 0 }],
])('stakes or orders a deposit for a player who has %s', (_, money, move, expected) => {
  own(money);
  until(TURNS);
  stakes(0.1);
  move();
  expect({ fees: fees(), deposits: game.table.sent('initiate_recharge').length }).toEqual(expected);
});

it('sends no move out of turn, even if a button is tapped before it disappears', () => {
  until(TURNS);
  expect(ui().Bottom.active).toBe(false);
  ui().onPackedClicked();
  ui().onShowClicked();
  for (const which of ['0', '1']) ui().onWagerClicked(ui().CallorBlind, which);
  expect(['drop', 'initiate_compare', 'wager'].flatMap((move) => game.table.sent(move))).toEqual([]);
  stakes(0.1);
  ui().onPackedClicked();
  expect(game.table.sent('drop')).toHaveLength(1);
});

it('shows the player at the foot of the table and the others round it, and whose turn it is', () => {
  until(TURNS);
  const seats = [0, 1, 2, 3, 4];
  const { optData } = model();
  const [me, binu, chand] = [game.table.guest, game.binu, game.chand].map(({ player }) => player.uid);
  optData.join_order = [binu ?? 0, 0, me ?? 0, chand ?? 0, 0];
  ui().logic._refreshRoomOpt();
  expect(seats.filter((seat) => ui().seats.head(seat)?.RealHead.active)).toEqual([0, 1, 3]);
  expect(seats.filter((seat) => ui().seats.head(seat)?.TimeProgress.node.active)).toEqual([3]);
});

it('shows the action bar even if the service does not say which deposit to offer', () => {
  vi.spyOn(TeenPattiProxy.prototype, 'send_rechargeAmount').mockReturnValue();
  until(TURNS);
  for (const guest of [game.binu, game.chand]) guest.ask('Room.wager', { fee: 0.1 });
  game.table.play(2);
  expect(ui().Bottom.active).toBe(false);
  game.table.play(2);
  expect([ui().Bottom.active, ui().CallorBlind.interactable]).toEqual([true, true]);
});

it.each<[string, () => void]>([
  ['has packed against the last opponent', () => tap(ui().PackButton.node)],
  ['has asked for a show', () => tap(ui().ShowButton.node)],
])('hides the buttons from a player who %s', (_, move) => {
  own(0.35);
  untilLast();
  expect(ui().AddGold.active).toBe(true);
  move();
  game.table.play(0.1);
  expect([ui().Bottom.active, ui().AddGold.active]).toEqual([false, false]);
});

it('says what leaving costs while the player can still win, and lets go freely after the deal', async () => {
  const { table, binu, chand } = game;
  until(TURNS);
  stakes(0.1);
  ui().onLeaveClicked();
  await settled();
  const question = scenes.current.getBelow(Alert);
  expect([question?.Content.text, table.sent('leave')]).toEqual([expect.stringContaining('₹0.1.'), []]);
  question?.close();
  table.play(0.5);
  tap(ui().CallorBlind.node);
  table.play(0.1);
  for (const guest of [binu, chand]) guest.ask('Room.drop');
  until(MATCH);
  expect(model().getPlayerData()?.res).toBe(WON);
  ui().onLeaveClicked();
  expect(table.sent('leave')).toHaveLength(1);
});

it('orders a deposit if the player cannot pay for a show', () => {
  own(0.25);
  untilLast();
  tap(ui().ShowButton.node);
  expect(['initiate_compare', 'initiate_recharge'].map((name) => game.table.sent(name).length)).toEqual([
    0, 1,
  ]);
});

/** What a seat shows of its player. */
function told({ player: { uid } }: { readonly player: { readonly uid: number } }): string {
  const head = ui().seats.head(ui().logic.getSeatIndexByUid(uid));
  if (!head) return 'gone';
  const { CompareNode, State, StateLabel, Packed, PackedLabel, SeenNode, TimeProgress, WinNode } = head;
  const marks = { compares: CompareNode, seen: SeenNode, turn: TimeProgress.node, wins: WinNode };
  return [
    ...Object.entries(marks).flatMap(([mark, node]) => (node.active ? [mark] : [])),
    ...(State.active ? [StateLabel.text] : []),
    ...(Packed.active ? [PackedLabel.text] : []),
  ].join(' ');
}

it('shows the side show and the deposit of other players, and a full pot that is shared', async () => {
  const { table, binu, chand } = game;
  const { guest } = table;
  const seats = () => [guest, binu, chand].map(told);
  for (const [{ player }, hand] of [
    [guest, [1, 17, 33]],
    [binu, [5, 21, 40]],
    [chand, [49, 17, 33]],
  ] as const)
    table.order('deal', { to: player.uid, hand });
  until(TURNS);
  for (const other of [binu, chand]) other.ask('Room.see_card');
  binu.ask('Room.wager', { fee: 0.2 });
  chand.ask('Room.initiate_compare');
  await settled();
  table.play(1);
  expect(seats()).toEqual(['', 'seen turn Chaal(₹0.2)', 'compares seen Show(₹0.2)']);
  expect([ui().HeadLayer.find('Compare')?.active, ui().Bottom.active, shown()]).toEqual([
    true,
    false,
    '0.1 0.2 0.7 ₹1249.9',
  ]);
  binu.ask('Room.confirm_compare', { result: true });
  table.play(5);
  expect(seats()).toEqual(['turn', 'Lost', 'seen Chaal(₹0.2)']);
  expect([ui().HeadLayer.find('Compare')?.active, ui().Bottom.active]).toEqual([undefined, true]);

  tap(ui().CallorBlind.node);
  table.play(0.5);
  chand.ask('Room.initiate_recharge');
  table.play(1.5);
  const { RechargeCoutdown, RechargeOwn, RechargeOther, RechargeLeft } = ui();
  expect([RechargeOwn.active, RechargeOther.active, RechargeLeft.text, told(chand)]).toEqual([
    false,
    true,
    '119',
    'seen Recharge(₹0.2)',
  ]);
  chand.ask('Room.finish_recharge');
  table.play(0.5);
  expect([RechargeCoutdown.active, told(chand)]).toEqual([false, 'seen turn Seen(₹0.2)']);

  for (let fee = 0.4; model().optData.state === TURNS; fee = Math.min(2 * fee, 12.8)) {
    chand.ask('Room.wager', { fee });
    table.playUntil(() => ui().Bottom.active || model().optData.state !== TURNS, 10);
    tap(ui().CallorBlindTwo.node);
    table.play(0.2);
  }
  until(MATCH);
  table.play(1);
  await settled();
  expect([seats(), ui().GetMoney.text, shown()]).toEqual([['wins', 'Lost', 'wins'], '+₹56', '0 0 0 ₹1245.4']);

  // first the hand shows, then the win
  table.play(1);
  await settled();
  expect(ui().Bonus.opacity).toBe(0);
  table.play(1.5);
  await settled();
  table.play(1.5);
  expect([ui().Bonus.opacity, table.part(GreatWin).Amount.text]).toEqual([0, '+56']);
  table.play(3);
  expect([ui().Bonus.opacity, scenes.current.getBelow(GreatWin)]).toEqual([255, null]);
});
