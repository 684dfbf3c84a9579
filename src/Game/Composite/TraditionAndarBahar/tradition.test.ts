import { expect, test, vi } from 'vitest';
import { ErrorCode, PlayType } from '#src/Game/client/global/enum/game/Game';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { ErrorModel } from '#src/Game/client/model/ErrorModel';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { CompositeCard } from '../Common/Component/CompositeCard';
import { ChipManagerGold } from '../Common/Manager/ChipManagerGold';
import { all, BETWEEN, play, reconnect } from '../Common/testing';
import { TRADITION_PLAYER_SELF } from '../Common/Utils/CompositeConst';
import { OddsEvent } from '../Common/Utils/CompositeEvent';
import { Phase } from '../Common/Utils/CompositeStruct';
import { TraditionABModel } from './Script/TraditionABModel';
import { TraditionPlayerHead } from './Script/TraditionPlayerHead';
import { TraditionUI } from './Script/TraditionUI';
import { traditionAB } from './Script/traditionAB';

const open = () => play(PlayType.GAME_TRADITION_AB);
const lying = () => all(CompositeCard).filter(({ node }) => node.active).length;

test('one bet in each betting time, with the chosen chip; the seats show who has bet or passed', async () => {
  const { table, until, ordered, heard } = await open();
  const controls = table.part(TraditionUI);
  const own = () => all(TraditionPlayerHead).find(({ Index }) => Index === TRADITION_PLAYER_SELF)!;
  const marks = () => [
    own().Node_Betted.active,
    own().Node_Skip.active,
    own().Node_Countdown_BG.active,
    controls.Bottom.active,
  ];
  ordered({ shows: 2 });
  table.play(0.1);
  expect([marks(), controls.AndarValue.text]).toEqual([[false, false, true, true], '10']);
  for (let taps = 0; taps < 3; taps++) controls.onBaharClick();
  table.play(0.3);
  controls.onAndarClick();
  table.play(0.3);
  expect(table.sent('bet')).toHaveLength(1);
  expect([marks(), own().Money_Value_B.text]).toEqual([[true, false, false, false], '10']);
  until(Phase.RESULT);
  table.playUntil(() => TraditionABModel.Instance.show_card.length > 0);
  until(Phase.BETTING);
  table.play(0.1);
  expect([marks(), heard, lying()]).toEqual([[false, false, true, true], [], 3]);
  until(Phase.RESULT);
  table.play(0.3);
  expect(marks()).toEqual([false, true, false, false]);
  table.playUntil(() => heard.length === 2);
  expect(heard).toEqual([OddsEvent.ODDS_SHOW_WIN, OddsEvent.ODDS_RECYCLING]);
});

test('an unanswered bet blocks further ones until the next betting time, a refused one does not', async () => {
  const { table, until } = await open();
  ErrorModel.Instance.Init();
  const controls = table.part(TraditionUI);
  const bets = () => {
    for (let taps = 0; taps < 2; taps++) controls.onBaharClick();
    return table.sent('bet').length;
  };
  until(BETWEEN);
  until(Phase.BETTING);
  table.play(0.1);
  vi.spyOn(table.guest, 'ask').mockReturnValue(undefined);
  expect(bets()).toBe(1);
  table.play(11);
  expect(bets()).toBe(1);
  EventHelper.Instance.Net.emit(S2C.ERROR.ERROR_CODE, { c: ErrorCode.USER_CURRENCY_ERROR_FROZEN });
  expect(bets()).toBe(2);
  until(BETWEEN);
  until(Phase.BETTING);
  expect(bets()).toBe(3);
});

test('whoever comes in, the chips in the bar stay where they are', async () => {
  const { table, until } = await open();
  until(Phase.BETTING);
  table.play(0.1);
  const chips = () => [...table.part(TraditionUI).ChipsNode.children];
  const before = chips();
  table.guest.ask('Room.enter_room');
  table.play(0.1);
  expect(chips()).toEqual(before);
});

test('a player who comes back finds the cards and the countdown, and sees the rest being dealt', async () => {
  const { table, until, ordered, heard } = await open();
  ordered({ shows: 2 });
  const cards = () => TraditionABModel.Instance.show_card;
  table.playUntil(() => cards().length === 1);
  until(Phase.BETTING);
  reconnect();
  table.play(0.1);
  const counting = all(TraditionPlayerHead).filter(({ Node_Countdown_BG }) => Node_Countdown_BG.active);
  expect([lying(), counting.length]).toEqual([3, 5]);
  table.playUntil(() => cards().length === 2);
  reconnect();
  table.playUntil(() => heard.includes(OddsEvent.ODDS_SHOW_WIN));
  expect(lying()).toBe(1 + cards().flat().length);
});

test('coins fly to five seats, and to the edge of the table for all others', async () => {
  const heads = [0, 3, TRADITION_PLAYER_SELF, 6, 12].map((seat) => traditionAB.headOf(seat).x);
  expect(heads).toEqual([-540, 540, 0, -600, -600]);
  const { table, ordered } = await open();
  ordered({});
  table.guest.ask('Room.bet', { fee: 320_000, option: 0 });
  const before = table.part(ChipManagerGold).countOn(0);
  table.play(0.3);
  expect(table.part(ChipManagerGold).countOn(0)).toBeGreaterThanOrEqual(before + 10);
});
