import { beforeEach, describe, expect, it, vi } from 'vitest';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { updateUser } from '#src/Game/client/model/user';
import { updateWallet } from '#src/Game/client/model/wallet';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { type EmptyLobby, emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled } from '#src/headless/testing';
import { VIPDetail } from './VIPDetail';
import { VIPDetailItem } from './VIPDetailItem';
import { VIPShop } from './VIPShop';
import { VIPShopItem } from './VIPShopItem';

let lobby: EmptyLobby;

beforeEach(async () => {
  lobby = await emptyLobby();
  updateUser({ uid: 7, token: 't', vip_level: 4, vip_exp: 350 });
  updateWallet({ cash: 100, withdraw: 50 });
});

const last = (action: string) => lobby.device.http.last(action);

it("the table of levels marks the player's own, and scrolls to it", async () => {
  UIHelper.Instance.addMaskLayer(UIPath.VIPDetail);
  await settled();
  const withdraw_conf = { withdraw_number: 3, min_amount: 90 };
  const level = (_: unknown, n: number) => ({ level: n, exp: n * 100, recharge_rate: n, withdraw_conf });
  last('vipPermissions').reply({ code: 1, data: Array.from({ length: 11 }, level) });
  const page = shown(lobby, VIPDetail);
  expect(page.LevelText.text).toBe('You are at VIP4, 150 Exp to level up.');
  advance(1);
  const rows = page.ListView.getAllItems().flatMap((row) => row.get(VIPDetailItem) ?? []);
  const looks = rows.map(({ Back, Backs }) => Backs.indexOf(Back.path));
  expect(looks.slice(0, 6)).toEqual([0, 1, 0, 1, 2, 1]);
  expect(rows.slice(0, 2).map(({ Exp, NoVip }) => [Exp.text, NoVip.active])).toEqual([
    ['N/A', true],
    ['100', false],
  ]);
  expect([1, 3, 4].map((n) => rows[n]?.node.opacity)).toEqual([0, 255, 255]);
});

describe('the store', () => {
  const [LOCKED, BOUGHT, FOR_SALE] = [1, 2, 3];

  async function open(...packs: readonly object[]): Promise<readonly VIPShopItem[]> {
    UIHelper.Instance.addMaskLayer(UIPath.VIPShop);
    await settled();
    last('getGiftList').reply({ code: 1, data: { list: packs } });
    const { ListView } = shown(lobby, VIPShop);
    return ListView.getAllItems().flatMap((row) => row.get(VIPShopItem) ?? []);
  }
  const orders = () =>
    lobby.device.http.sent
      .filter(({ url }) => url.includes('vipGiftBuy'))
      .map(({ request }) => JSON.parse(request.body ?? ''));

  it.each([
    ['tapped on both prices', { buy_lock: FOR_SALE, deposit: 0, withdraw: 50 }, [true, true, true], [2]],
    ['too dear for withdrawals', { buy_lock: FOR_SALE, deposit: 100, withdraw: 51 }, [true, true, true], [1]],
    ['locked', { buy_lock: LOCKED, deposit: 20, withdraw: 10 }, [false, true, false], []],
    ['bought', { buy_lock: BOUGHT, deposit: 20, withdraw: 10 }, [false, false, false], []],
  ])('orders a pack only where it can be paid: %s', async (_, pack, buttons, payTypes) => {
    const [row] = await open({ gift_id: 3, ...pack });
    if (!row) throw new Error('no pack');
    const { WithdrawButton, DepositButton, Or } = row;
    expect([WithdrawButton.node.active, DepositButton.node.active, Or.active]).toEqual(buttons);
    row.onWithdrawClicked();
    row.onDepositClicked();
    expect(orders()).toEqual(payTypes.map((payType) => ({ uid: 7, token: 't', vipGiftId: 3, payType })));
  });

  it('sells a pack once, even if the player goes on tapping', async () => {
    const [row] = await open({ gift_id: 3, buy_lock: FOR_SALE, deposit: 20 });
    for (let taps = 0; taps < 2; taps++) {
      row?.onDepositClicked();
      last('vipGiftBuy').reply({ code: 1 });
    }
    expect(orders()).toHaveLength(1);
  });

  it('sends a player with too little money to the shop, and says why a purchase failed', async () => {
    const alert = vi.spyOn(PopHelper.prototype, 'showAlert').mockReturnValue();
    const [dear, cheap] = await open(
      { gift_id: 1, buy_lock: FOR_SALE, deposit: 101 },
      { gift_id: 2, buy_lock: FOR_SALE, deposit: 100 },
    );
    for (const code of [1017, 1020]) {
      cheap?.onDepositClicked();
      last('vipGiftBuy').reply({ code });
    }
    expect(lobby.tips).toEqual([
      'The current VIP has purchased this package.',
      'That did not work. Nothing has been booked.',
    ]);
    dear?.onDepositClicked();
    expect(orders()).toHaveLength(2);
    alert.mock.lastCall?.[0].rightCallFunc?.();
    expect(() => shown(lobby, VIPShop)).toThrow();
  });
});
