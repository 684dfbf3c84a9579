import { expect, it } from 'vitest';
import { WalletEvent } from '#src/Game/client/global/enum/game/Event';
import { GameType } from '#src/Game/client/global/enum/game/Game';
import { user } from '#src/Game/client/model/user';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { advance } from '#src/headless/testing';
import { openLobby } from './testing';

const TASKS = { code: 1, data: { daily_task: { task: [], chest: {} }, week_task: {} } };
const CASHBACK = { code: 200, data: { config: [{ lose_min: 1000, return_rate: 5 }] } };

/** Opens the lobby of a player who saw these buttons last time, or, if undefined, of a new player. */
async function open(before?: string) {
  const { view, device } = await openLobby({
    prepare: ({ device: { store, http } }) => {
      if (before !== undefined) store.set(`Shortcuts${user.uid}`, before);
      http.answer = () => null;
    },
  });
  const places = () =>
    new Map(
      view.LayoutBR.children
        .filter(({ active }) => active)
        .map((button) => [button.name, Math.round(button.toWorld().x)]),
    );
  /** The service answers, and the phone shows only one frame a second. */
  const answer = (action: string, reply: object) => {
    device.http.last(action).reply(reply);
    advance(4, 1);
  };
  return { places, answer, store: device.store, view };
}

it.each([
  ['a new player', undefined, true],
  ['a player who saw them last time', 'WeekTaskButton LoseBackButton', true],
  ['a player who had none of them', '', false],
])('does not move the buttons of %s when others appear later', async (_, before, isAwaited) => {
  const { places, answer } = await open(before);
  const first = places();
  expect(first.size).toBeGreaterThan(2);
  answer('getLoseReturnData', CASHBACK);
  answer('dailyWeekTask/taskList', TASKS);
  const last = places();
  expect([...last].filter(([name]) => first.has(name))).toEqual([...first]);
  const [tasks = 0, cashback = 0, coupons = 0] = ['WeekTaskButton', 'LoseBackButton', 'CouponsButton'].map(
    (name) => last.get(name),
  );
  expect([tasks < cashback, cashback < coupons]).toEqual([isAwaited, isAwaited]);
});

it('sorts the buttons while a window covers the lobby', async () => {
  const { places, answer, view } = await open('');
  answer('dailyWeekTask/taskList', TASKS);
  const order = () => [...places()].sort(([, a], [, b]) => a - b).map(([name]) => name);
  expect(order().at(-1)).toBe('WeekTaskButton');
  view.PlayList.open(GameType.Rummy);
  advance(1);
  expect(order()).toEqual([...places().keys()]);
});

it('closes the gap that an ended gift leaves, once a window covers the lobby', async () => {
  const { places, answer, view } = await open('NewPlayerGiftButton SigninButton');
  const first = () => [...places().values()][0] ?? 0;
  const kept = first();
  answer('noviceGift', { code: 200, data: { status: 'close' } });
  expect(first()).toBe(kept);
  view.PlayList.open(GameType.Rummy);
  advance(1);
  expect(first()).toBeLessThan(kept);
});

it('leaves no gaps when the lobby opens again, even if an answer never came', async () => {
  const { places, answer, store } = await open('WeekTaskButton LoseBackButton');
  answer('dailyWeekTask/taskList', TASKS);
  advance(16, 4);
  const next = store.get(`Shortcuts${user.uid}`)?.split(' ');
  expect(next).toEqual([...places().keys()]);
  expect([next?.includes('WeekTaskButton'), next?.includes('LoseBackButton')]).toEqual([true, false]);
});

it.each([WalletEvent.RECHARGE_CLOSE_WEBVIEW, WalletEvent.RECHARGE_BROWSER_END])(
  'shows the button to the list of orders once there is an order, wherever it was placed (%s)',
  async (event) => {
    const { places, answer } = await open('');
    answer('walletList', { code: 1, data: { pay_order_list: [], withdraw_order_list: [] } });
    expect(places().has('WaterBillButton')).toBe(false);
    tell(event);
    answer('walletList', { code: 1, data: { pay_order_list: [{}] } });
    expect(places().has('WaterBillButton')).toBe(true);
  },
);
