import { expect, it, test } from 'vitest';
import { updateWallet } from '#src/Game/client/model/wallet';
import { DTModel } from '../DragonVSTiger/Script/DTModel';
import { DTProxy } from '../DragonVSTiger/Script/DTProxy';
import { LuckyDiceModel } from '../LuckyDice/Script/LuckyDiceModel';
import { LuckyDiceProxy } from '../LuckyDice/Script/LuckyDiceProxy';
import { RBModel } from '../RedAndBlack/RBModel';
import { RBProxy } from '../RedAndBlack/RBProxy';
import { SUDModel } from '../SevenUpDown/Script/SUDModel';
import { SUDProxy } from '../SevenUpDown/Script/SUDProxy';
import { HistoryData } from '../SevenUpDown/Script/SUDStruct';
import { TpWarModel } from '../TeenPattiWar/Script/TpWarModel';
import { TpWarProxy } from '../TeenPattiWar/Script/TpWarProxy';
import { TraditionABModel } from '../TraditionAndarBahar/Script/TraditionABModel';
import { TraditionABProxy } from '../TraditionAndarBahar/Script/TraditionABProxy';
import { listen, ME, ROOM } from './Utils/testing';

const entry = {
  uid: ME,
  user_data: { [ME]: { uid: ME, total_fee: 12_345 }, 8: { uid: 8 } },
  bet_fee_currency: [10_000],
  bet_options: [{ x: 2 }, { x: 9 }, { x: -1 }],
};
const names = (heard: unknown[][]) => heard.map(([name]) => name);

test('Lucky Dice pays by the number of equal dice', () => {
  const { say } = listen(LuckyDiceProxy);
  say('enter_room', { ...entry, bet_options: Array(6).fill([0, 0.5, 2, 3, 5]) });
  say('show', { room_data: { show_card: [2, 2, 5, 0, 2, 3] } });
  const model = LuckyDiceModel.Instance;
  expect([0, 1, 2, 3].map((area) => model.getOddsRate(area))).toEqual([0.5, 0, 3, 0.5]);
  expect(model.declearHistory.historyArray.map((round) => round.getCount(2))).toEqual([3]);
});

test('7 Up Down pays the gold rate on every area of a gold round', () => {
  const { say } = listen(SUDProxy);
  say('enter_room', { ...entry, declear_history: [{ d: [0, 3], w: [0], g: 1 }] });
  const model = SUDModel.Instance;
  expect([model.getOddsRate(1), model.declearHistory.getNearDice(1)]).toEqual([9, [0, 0]]);
  say('show', { gold: 3, win_options: [1], room_data: { show_card: [2, 3] } });
  expect([model.getOddsRate(1), model.declearHistory.getNearDice(1)]).toEqual([3, [0, 3]]);
  say('reset_room');
  expect(model.getOddsRate(1)).toBe(3);
  say('show', { room_data: { show_card: [5, 5] } });
  expect(model.getOddsRate(1)).toBe(9);
  expect(model.declearHistory.getWinCount()).toEqual({
    total: 3,
    num_2_6: 1,
    num_7: 1,
    num_8_12: 1,
    doubleRed: 1,
    minMax: 1,
  });
});

it.each([
  [[0, 0], 2, '2-6', true, true],
  [[5, 5], 12, '8-12', false, true],
  [[2, 3], 7, '7', false, false],
  [[3, 0], 5, '2-6', true, false],
])('reads the dice %j', (dice, number, type, isRed, isMinMax) => {
  const round = new HistoryData({ d: dice });
  expect([round.getNumber(), round.getTypeString(), round.isRed(), round.isMinMax()]).toEqual([
    number,
    type,
    isRed,
    isMinMax,
  ]);
});

test('Dragon vs Tiger knows the cards left in its shoe, and the chips that a free room allows', () => {
  const { say, sent } = listen(DTProxy);
  const model = DTModel.Instance;
  const shoe = { ready_card_num: 40, void_card_num: 12 };
  const heard = names(say('enter_room', { ...entry, ...shoe, room_data: { state: 2, rutype: 4 } }));
  expect(heard.slice(0, 1)).toEqual(['BET_CHIP_ENTER_ROOM']);
  expect([model.dealerCount, model.discardCount]).toEqual([40, 10]);
  say('reset_room', shoe);
  expect(model.discardCount).toBe(12);

  const chips = { bet_fee_currency: [1000, 2000], bet_disable_fee_currency: [2000] };
  expect(say('free_hundred_bet_currency', { room_id: 9, ...chips })).toEqual([]);
  expect(say('free_hundred_bet_currency', { room_id: ROOM, ...chips })).toEqual([['BET_CHIP_ENTER_ROOM']]);
  say('recharge_free_hundred_amount', { room_id: ROOM, recharge_amount: 50_000 });
  expect(model).toMatchObject({ ...chips, freeAccountRechargeNum: 50_000 });

  updateWallet({ is_recharged: 0 });
  DTProxy.Instance.sendHundredBetCurrency();
  DTProxy.Instance.sendSwitchTable(ROOM, 502, '11_1');
  updateWallet({ is_recharged: 1 });
  DTProxy.Instance.sendHundredBetCurrency();
  expect(sent).toEqual([
    ['free_hundred_bet_currency', { u: ME, r: ROOM }],
    ['switch_hundred_table', { u: ME, r: ROOM, new_rid: 502, rtype: '11_1' }],
  ]);

  for (const win of [0, 0, 1, 2, 2]) say('show', { win_options: [win] });
  expect(model.declearHistory.getComplexHistory(18).map((run) => run.length)).toEqual([2, 1, 2]);
  expect(model.declearHistory.getWinRate()).toEqual({ dragon: 0.4, draw: 0.2, tiger: 0.4 });
});

test('Teen Patti War pays all special results on one area', () => {
  const { say } = listen(TpWarProxy);
  const model = TpWarModel.Instance;
  const special_option = [{ x: 5 }];
  const heard = say('enter_room', { ...entry, special_option, bet_data: [{}, {}, { amount: 10_000 }] });
  expect(heard[0]).toEqual(['ODDS_SPECIAL', special_option]);
  expect(say('enter_room', { uid: 8, special_option: [1] })[0]).toEqual(['ODDS_SPECIAL', [1]]);
  expect(model.special_option).toEqual(special_option);
  say('show', {
    win_options: [5, 7],
    s_c: 'TRAIL',
    room_data: { show_card: [{ cards: [1, 2, 3] }, {}] },
    bet_data: [{}, {}, { amount: 10_000 }],
  });
  expect([model.show_card, model.getCompensationCash()]).toEqual([[[1, 2, 3], []], new Map([[2, 10]])]);
  expect(model.declearHistory.historyArray[0]?.getTypeString()).toBe('TRAIL');
  expect(names(say('switch_room', { room_type: '8_1', r: 57 }))).toEqual(['S2C_SWITCH_ROOM']);
});

test('traditional Andar Bahar keeps the bets of members, and lists a round only when it has a result', () => {
  const { say } = listen(TraditionABProxy);
  const model = TraditionABModel.Instance;
  say('enter_room', entry);
  expect([model.total_fee, model.declearData]).toEqual([12.3, null]);
  say('bet', { bet_user: { uid: 8, bet_status: 1, bet_record: [{ amount: 20_000 }] } });
  expect(model.getUserData(8)).toMatchObject({ bet_status: 1, bet_record: [{ amount: 20 }, {}, {}] });
  say('stop_bet', { user_data: { 8: { uid: 8, bet_status: 2 } } });
  expect(model.allUserData).toMatchObject([{ uid: 8, bet_status: 2 }]);

  say('show', { room_data: { show_card: [[1, 2]] } });
  expect([model.declearHistory.historyArray, model.win_options, model.declearData]).toEqual([[], [], null]);
  const result = { win_options: [1], declear_data: { user_data: { 8: { win_fee: 1000 } } } };
  expect(
    names(
      say('show', {
        ...result,
        room_data: {
          show_card: [
            [1, 2],
            [3, 4, 5],
          ],
        },
      }),
    ).at(-1),
  ).toBe('S2C_AB_SHOW');
  expect(model.declearHistory.historyArray).toMatchObject([{ count: 3, win: [1] }]);
  expect(model.declearData?.getWinFeeByUid('8')).toBe(1);
});

test('Red & Black adds the card that was shown to its history', () => {
  const { say } = listen(RBProxy);
  say('show', { room_data: { show_card: [34, 5] } });
  expect(RBModel.Instance.declearHistory.getWinCount()).toMatchObject({ total: 1, heart: 1, num_a_6: 1 });
});
