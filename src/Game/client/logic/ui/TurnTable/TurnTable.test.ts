import { expect, it } from 'vitest';
import { Button, Label } from '#engine';
import { labelOf } from '#kit';
import { BundleConfig, UIPath } from '#src/Game/client/global/enum/game/Const';
import { WalletEvent } from '#src/Game/client/global/enum/game/Event';
import { updateWallet } from '#src/Game/client/model/wallet';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { GlobalValue } from '#src/Game/Script/global/GlobalValue';
import { type EmptyLobby, emptyLobby, openPage, shown } from '#src/headless/emptyLobby';
import { advance, settled } from '#src/headless/testing';
import { TurnAddress } from './TurnAddress';
import { TurnTable } from './TurnTable';
import { TurnTableBuy } from './TurnTableBuy';

const [CASH, OTHER, BONUS] = [1, 3, 4];
const free_prize_config = [
  [CASH, 500],
  [CASH, 501],
  [BONUS, 900],
  [OTHER, 20],
  [CASH, 100],
  [BONUS, 5],
  [CASH, 5000],
].map(([prize_type, prize_num], i) => ({ id: 10 + i, prize_type, prize_num }));
const answerWith = (user_info: object, more: object = {}) => ({
  free_prize_config,
  draw_config: { one_bonus_amount: 5, ten_bonus_amount: 45, switch: 1 },
  user_info: { free_num: 1, charge_num: 0, day_available_num: 20, ...user_info },
  ...more,
});

let lobby: EmptyLobby;

async function open(answer = answerWith({})): Promise<TurnTable> {
  lobby = await emptyLobby();
  GlobalValue.getInstance().HttpServerUrl = 'https://game';
  const page = await openPage(lobby, BundleConfig.TurnTable, UIPath.TurnTable, TurnTable);
  const opened = page.initView();
  await reply(answer);
  await opened;
  return page;
}
async function reply(d: object): Promise<void> {
  lobby.device.http.last('game').reply({ d });
  await settled();
}
/** What the sector under the hand shows. */
function underHand({ panBg }: TurnTable): string | undefined {
  const sector = panBg.children.find(({ active, angle }) => active && (angle + panBg.angle) % 360 === 0);
  return sector?.getBelow(Label)?.text ?? sector?.name;
}

it.each([20, 60])(
  'stops on what was drawn, after four to eight seconds, at %i frames a second',
  async (fps) => {
    const page = await open();
    const prizes = [...free_prize_config, { id: 99, prize_type: 0, prize_num: 1 }];
    for (let n = 0; n < 100; n++) {
      const prize = prizes[(n * 5) % prizes.length]!;
      void page.onSpin();
      await reply(answerWith({}, { prize_info: [{ prize_data: prize }] }));
      let frames = 0;
      for (; page.lockScreen.active; frames++) advance(1 / fps, fps);
      expect(underHand(page)).toBe(prize.id === 99 ? 'phone' : String(prize.prize_num));
      expect(frames / fps).toSatisfy((seconds: number) => seconds >= 4 && seconds <= 8);
      await settled();
    }
  },
);

it.each([10, 99, 1000])('leaves a gap between the number %i and the button beside it', async (free_num) => {
  const { node, countsValue } = await open(answerWith({ free_num }));
  const { x, y, width, height } = countsValue.node.worldBox;
  const beside = node
    .getAll(Button)
    .map((button) => button.node.worldBox)
    .filter((box) => box.x > x && box.y < y + height && box.y + box.height > y);
  expect(Math.min(...beside.map((box) => box.x)) - (x + width)).toBeGreaterThan(8);
});

it('shows the prize, and asks for the balance when its coins fly', async () => {
  const page = await open();
  void page.onSpin();
  expect([page.lockScreen.active, page.countsValue.text]).toEqual([true, '1']);
  await reply(answerWith({ free_num: 0 }, { prize_info: [{ prize_data: free_prize_config[1] }] }));
  expect(page.countsValue.text).toBe('0');
  advance(8);
  await settled();
  const { showItem, showItemIcon, showItemValue } = page;
  expect([showItem.active, showItemIcon.path, showItemValue.text]).toEqual([true, 'prizes/notes', '501']);
  expect(lobby.sent).toEqual([]);
  advance(1.1);
  await settled();
  expect(lobby.sent.map(([name]) => name)).toEqual(['Wallet.get_user_wallet']);
  page.onAwardClicked();
  expect(showItem.active).toBe(false);
});

it('asks for the balance even if the page closes before the coins fly', async () => {
  const page = await open();
  void page.onSpin();
  await reply(answerWith({}, { prize_info: [{ prize_data: free_prize_config[1] }] }));
  advance(8);
  await settled();
  page.onClose();
  advance(1.1);
  expect(lobby.sent.map(([name]) => name)).toEqual(['Wallet.get_user_wallet']);
});

it('names the top prize, which brings no coins, and leads to the address for it', async () => {
  const page = await open();
  void page.onSpin();
  await reply(answerWith({}, { prize_info: [{ prize_data: { id: 99, prize_type: 0, prize_num: 1 } }] }));
  advance(10);
  await settled();
  expect([page.showItemIcon.path, page.showItemValue.text, lobby.sent]).toEqual([
    'wheel/phone',
    'Smartphone',
    [],
  ]);
  page.onAwardClicked();
  await settled();
  expect(lobby.top.getBelow(TurnAddress)).not.toBeNull();
});

it('lets the player go on when a draw fails, with the spins that are left then', async () => {
  const page = await open();
  void page.onSpin();
  lobby.device.http.last('game').fail();
  await settled();
  expect([page.lockScreen.active, page.panBg.angle, page.countsValue.text]).toEqual([false, 0, '1']);
  await reply(answerWith({ free_num: 0 }));
  expect(page.countsValue.text).toBe('0');
});

it.each([
  ['offers spins for bonus', 3, true, []],
  ['says that the day is over', 0, false, [expect.stringMatching('come back tomorrow')]],
])('without spins, %s', async (_, day_available_num, isOffered, tips) => {
  const spent = answerWith({ free_num: 0, day_available_num });
  const tapped = (await open(spent)).onSpin();
  await reply(spent);
  await tapped;
  await settled();
  expect([lobby.top.getBelow(TurnTableBuy) !== null, lobby.tips]).toEqual([isOffered, tips]);
});

it('spins for free when a new day has begun meanwhile', async () => {
  const page = await open(answerWith({ free_num: 0 }));
  void page.onSpin();
  await reply(answerWith({}));
  await reply(answerWith({ free_num: 0 }, { prize_info: [{ prize_data: free_prize_config[1] }] }));
  advance(10);
  await settled();
  expect(page.showItemValue.text).toBe('501');
});

it('closes when the event is over, and says nothing to a player who has left', async () => {
  const over = answerWith({}, { draw_config: { switch: 2 } });
  const page = await open(over);
  expect([page.isValid, lobby.tips]).toEqual([false, ['The event is over.']]);
  const left = await openPage(lobby, BundleConfig.TurnTable, UIPath.TurnTable, TurnTable);
  void left.initView();
  left.onClose();
  await reply(over);
  expect(lobby.tips.length).toBe(1);
});

it('sells as many spins as the player can pay and the day allows', async () => {
  const page = await open(answerWith({ day_available_num: 12 }));
  updateWallet({ bonus: 50.2549 });
  page.onBuy();
  await settled();
  const shop = shown(lobby, TurnTableBuy);
  const { bonusValue, canBuycountValue, buyButton1, buyButton10 } = shop;
  const look = () => [
    bonusValue.text,
    canBuycountValue.text,
    buyButton1.interactable,
    buyButton10.interactable,
  ];
  expect([...look(), labelOf(buyButton10).text]).toEqual(['50.25', '12', true, true, '45 Bonus']);

  void shop.onBuy(buyButton10, '10');
  await reply(answerWith({ charge_num: 10, day_available_num: 2 }));
  // the player goes on tapping after the answer
  const asked = lobby.device.http.sent.length;
  void shop.onBuy(buyButton1, '1');
  expect(lobby.device.http.sent.length).toBe(asked);
  advance(0.6);
  updateWallet({ bonus: 5.5 });
  tell(WalletEvent.REFRESH_TURNTABLE_BUY_BONUSALUE);
  expect([...look(), page.countsValue.text]).toEqual(['5.5', '2', true, false, '11']);

  // sold, but the answer got lost
  void shop.onBuy(buyButton1, '1');
  lobby.device.http.last('game').fail();
  await settled();
  await reply(answerWith({ charge_num: 11, day_available_num: 1 }));
  expect([canBuycountValue.text, page.countsValue.text]).toEqual(['1', '12']);
});
