import { beforeEach, expect, it } from 'vitest';
import { assets, Label, type Node } from '#engine';
import { BundleConfig, UIPath2 } from '#src/Game/client/global/enum/game/Const';
import { LobbyEvent } from '#src/Game/client/global/enum/game/Event';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { type EmptyLobby, emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled, tap } from '#src/headless/testing';
import { CashBackLose } from './CashBackLose';

let lobby: EmptyLobby;
let page: Node;

beforeEach(async () => {
  lobby = await emptyLobby();
  const { Cashbacklose } = BundleConfig;
  assets.openBundle(Cashbacklose, () => {});
  await settled();
  UIHelper.Instance.addMaskLayerBundle2(Cashbacklose, UIPath2.CashBackLose);
  await settled();
  // the page asks for its data as it starts, and its opening movement ends within a second
  advance(1);
  page = shown(lobby, CashBackLose).node;
});

const part = (name: string): Node => {
  const found = page.names().get(name);
  if (!found) throw new Error(`no "${name}"`);
  return found;
};
const read = (name: string) => part(name).getBelow(Label)?.text;
const asked = (action = 'getLoseReturnData') =>
  lobby.device.http.sent.filter(({ url }) => url.includes(action)).length;
function answer(user_data: object, tiers: readonly (readonly [number, number])[] = []): void {
  const config = tiers.map(([lose_min, return_rate]) => ({ lose_min, return_rate }));
  lobby.device.http.last('getLoseReturnData').reply({ code: 200, data: { user_data, config } });
}

it('shows up to six steps, and counts down to tomorrow', () => {
  const steps = [100, 500, 1000, 2000, 3000, 4000, 5000].map((units) => [units * 1000, 5] as const);
  answer({ status: 0, return_amount: 1234, count_down: 2 }, steps);
  expect([read('number'), part('btngreen').active, part('btngray').active]).toEqual(['1.234', false, true]);
  const rows = [1, 2, 3, 4, 5, 6].map((n) => part(`item${n}`));
  const second = [...(rows[1]?.children ?? [])].flatMap((node) => node.get(Label)?.text ?? []);
  expect([rows.every(({ active }) => active), second]).toEqual([true, ['500+', '5%']]);
  const clock = [0, 1, 1].map((seconds) => {
    advance(seconds);
    return read('timeLabel');
  });
  expect([clock, asked()]).toEqual([['00:00:02', '00:00:01', '00:00:00'], 1]);
  advance(1);
  expect(asked()).toBe(2);
  answer({ status: 0 }, steps.slice(0, 3));
  expect(rows.map(({ active }) => active)).toEqual([true, true, true, false, false, false]);
});

it('can be refreshed again after a refusal, one request at a time', () => {
  answer({ status: 0, count_down: 60 });
  for (const sent of [2, 3]) {
    tap(part('genxin'));
    tap(part('genxin'));
    expect(asked()).toBe(sent);
    lobby.device.http.last('getLoseReturnData').reply({ code: 500 });
  }
});

it('offers a cashback only as long as it can be claimed', () => {
  answer({ status: 2, return_amount: 1200, count_down: 0 });
  expect(part('btngreen').active).toBe(true);
  tell(LobbyEvent.LOBBY_NEW_DAY);
  answer({ status: 0, return_amount: 0, count_down: 60 });
  expect([asked(), part('btngreen').active]).toEqual([2, false]);
});

it("pays out yesterday's cashback once", () => {
  answer({ status: 2, return_amount: 1200, count_down: 0 });
  expect(read('number')).toBe('1.2');
  const claim = (code: number) => {
    for (let taps = 0; taps < 3; taps++) tap(part('btngreen'));
    lobby.device.http.last('receiveReturnLoseAmount').reply({ code });
  };
  claim(500);
  answer({ status: 2, return_amount: 1200, count_down: 0 });
  claim(200);
  advance(3);
  expect([read('number'), asked(), asked('receiveReturnLoseAmount')]).toEqual(['0', 3, 2]);
  answer({ status: 0, return_amount: 0, count_down: 60 });
  expect(part('btngreen').active).toBe(false);
});
