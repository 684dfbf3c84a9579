import { expect, it, vi } from 'vitest';
import { Label, node } from '#engine';
import { CurrencySlider } from '#src/Game/fromework/component/CurrencySlider';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { emptyLobby } from '#src/headless/emptyLobby';
import { GameUIEvent } from '../../../global/enum/game/Event';
import { MoneyType, PlayType } from '../../../global/enum/game/Game';
import { LobbyModel } from '../../../model/LobbyModel';
import { updateWallet } from '../../../model/wallet';
import { LobbyRoomPractice } from './LobbyRoomPractice';
import { LobbyRoomSlider } from './LobbyRoomSlider';
import { listRooms } from './testing';

const { RUMMY_POINTS, RUMMY_POOL, RUMMY_DEALS } = PlayType;
const room = (rtype: string, cls: PlayType, base: number, max: number, more: object = {}) => ({
  rtype,
  cls,
  base,
  max,
  rate: 80,
  playing: 5,
  ...more,
});
const ROOMS = [
  room('a', RUMMY_POINTS, 2, 2),
  room('b', RUMMY_POINTS, 0.5, 2),
  room('c', RUMMY_POINTS, 0.5, 2),
  room('d', RUMMY_POINTS, 1, 6),
  room('e', RUMMY_POOL, 50, 2, { pool: 101 }),
  room('f', RUMMY_POOL, 70, 2, { pool: 201 }),
  room('free', RUMMY_POINTS, 1, 2, { currency: MoneyType.PRACTICE }),
  room('freeDeals', RUMMY_DEALS, 1, 2, { currency: MoneyType.PRACTICE, round: 3 }),
];

async function openList(): Promise<unknown[]> {
  await emptyLobby();
  LobbyModel.Instance.Init();
  listRooms(ROOMS);
  const joined: unknown[] = [];
  for (const event of [GameUIEvent.LOBBY_CASH_JOIN, GameUIEvent.LOBBY_PRACTICE_JOIN]) {
    EventHelper.Instance.Global.bind(event, ({ detail }) => joined.push(detail));
  }
  return joined;
}
const nodes = (...names: string[]) => Object.fromEntries(names.map((name) => [name, node(name)]));
const labels = (...names: string[]) =>
  Object.fromEntries(names.map((name) => [name, node(name).attach(Label)]));

it('picks a room by its stake', async () => {
  const joined = await openList();
  updateWallet({ total: 1000 });
  const picker = Object.assign(
    new LobbyRoomSlider(),
    nodes('PlayerType', 'PoolType', 'DealsType', 'QuickStart'),
    labels('ActivityPlayer', 'MinEntry', 'QuickStartMoney'),
    { Slider: new CurrencySlider() },
  );
  let stakes: readonly number[] = [];
  let pick = (_base: number): void => {};
  vi.spyOn(picker.Slider, 'updateCurrency').mockImplementation((bases, picked) => {
    stakes = bases;
    pick = picked;
    if (bases[0] !== undefined) picked(bases[0]);
  });
  const seen = () => [stakes, picker.ActivityPlayer.text, picker.MinEntry.text];

  picker.refreshData(RUMMY_POINTS);
  expect(seen()).toEqual([[0.5, 2], '15', 'Min Entry = ₹40']);
  picker.onPlayButtonClicked();
  pick(2);
  picker.onPlayButtonClicked();
  picker.onPlayerTypeClicked(null, '6');
  picker.onPlayButtonClicked();
  expect(joined).toEqual(['c', 'a', 'd']);

  picker.onPlayerTypeClicked(null, '2');
  picker.refreshData(RUMMY_POOL);
  picker.onPoolTypeClicked(null, '201');
  picker.onPlayButtonClicked();
  picker.onPoolTypeClicked(null, '301');
  picker.onPlayButtonClicked();
  expect([joined.slice(3), picker.PoolType.active, picker.DealsType.active]).toEqual([['f'], true, false]);
});

it('picks a free room', async () => {
  const joined = await openList();
  const picker = Object.assign(new LobbyRoomPractice(), nodes('Point', 'Pool', 'Deals'), labels('Title'));
  picker.onPlayButtonClicked();
  picker.onClsClicked(null, String(RUMMY_DEALS));
  picker.onPlayButtonClicked();
  picker.onDealsTypeClicked(null, '3');
  picker.onPlayButtonClicked();
  expect([joined, picker.Title.text]).toEqual([['free', 'freeDeals'], 'Deals Rummy']);
});
