import { beforeEach, expect, it, vi } from 'vitest';
import { BundleConfig, UIPath } from '#src/Game/client/global/enum/game/Const';
import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { updateUser } from '#src/Game/client/model/user';
import { updateWallet } from '#src/Game/client/model/wallet';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { type EmptyLobby, emptyLobby, openPage } from '#src/headless/emptyLobby';
import { advance, tap } from '#src/headless/testing';
import { ReferAndEarn } from './ReferAndEarn';
import { ReferMember } from './ReferMember';

let lobby: EmptyLobby;
let page: ReferAndEarn;

beforeEach(async () => {
  lobby = await emptyLobby();
  updateUser({ uid: 100001 });
  updateWallet({ referAndEardCanReceive: 12.5, referAndEardReceived: 100.25 });
  page = await openPage(lobby, BundleConfig.ReferAndEarn, UIPath.ReferAndEarn, ReferAndEarn);
  page.InitView();
});

const member = (fields: object = {}) => ({ user_name: 'Asha', bind_status: 1, team_count: 3, ...fields });
function answerTeam(...members: object[]): void {
  const result = { status: 1, current_level: 2, next_level: 3, upgrade_need_user_count: 5 };
  lobby.device.http
    .last('getteaminfo')
    .reply({ code: 200, result: { ...result, team_member_list: { ...members } } });
  advance(0.1);
}
const rows = () => page.node.getAll(ReferMember);
const claims = () => lobby.device.http.sent.filter(({ url }) => url.endsWith('receiveCommission'));

it('shows the team, and how many friends the next level needs', () => {
  answerTeam(
    member({ user_name: 'a'.repeat(20), charge_status: 1 }),
    member({ user_name: 'b'.repeat(21), bind_status: 2, charge_status: true }),
    member({ bind_status: 5 }),
  );
  expect(rows().map(({ Name, Status, Warning }) => [Name.text, Status.text, Warning.active])).toEqual([
    ['a'.repeat(20), 'Success', false],
    [`${'b'.repeat(17)}...`, 'Not activated', true],
    ['Asha', 'Failed', false],
  ]);
  expect([page.Progress.text, page.ProgressBar.progress]).toEqual(['2/5', 0.4]);
});

it.each([{}, { code: 500, result: { status: 1 } }, { code: 200, result: { status: 0 } }])(
  'shows no team after the answer %o',
  (reply) => {
    lobby.device.http.last('getteaminfo').reply(reply);
    expect(rows()).toEqual([]);
  },
);

it('tells what a friend still has to do, until the player taps beside it', () => {
  answerTeam(member({ bind_status: 2, charge_status: 1, game_count: 3 }));
  tap(rows()[0]!.Warning);
  expect([page.Deposit, page.Phone, page.Games].map(({ text }) => text)).toEqual(['(1/1)', '(0/1)', '(3/5)']);
  expect(page.Condition.active).toBe(true);
  tap({ x: 1200, y: 700 });
  expect(page.Condition.active).toBe(false);
});

it('claims the commission once, and shows what is left', () => {
  tap(page.ClaimButton.node);
  tap(page.ClaimButton.node);
  expect(claims().map(({ request }) => JSON.parse(request.body ?? ''))).toEqual([
    { uid: 100001, receive_commission: 12.5 },
  ]);
  claims()[0]?.reply({ code: 200, result: { status: 1, wait_amount_total: 0, amount_total: 112.75 } });
  expect([page.Total.text, page.Claimable.text]).toEqual(['112.75', '0']);

  tap(page.ClaimButton.node);
  expect([claims().length, lobby.tips]).toEqual([1, []]);
  const balance = { user_wallet: { [MoneyType.REFERANDEARN_CAN_RECEIVE]: 2000 } };
  EventHelper.Instance.Net.emit(S2C.GAME.ROOM_SEND_AVAILABLE_BALANCE, balance);
  expect([page.Total.text, page.Claimable.text]).toEqual(['114.75', '2']);
  tap(page.ClaimButton.node);
  expect(claims().length).toBe(2);
});

it('can claim again after a refusal or a lost answer', () => {
  const alert = vi.spyOn(PopHelper.prototype, 'showAlert');
  tap(page.ClaimButton.node);
  claims()[0]?.reply({ code: 200, msg: 'Not yet', result: { status: 0 } });
  tap(page.ClaimButton.node);
  claims()[1]?.fail();
  tap(page.ClaimButton.node);
  claims()[2]?.reply({ code: 200, result: { status: 2 } });
  expect([lobby.tips, claims().length, page.Claimable.text]).toEqual([
    ['Not yet', expect.stringContaining('No answer')],
    3,
    '12.5',
  ]);
  advance(2.9);
  expect(alert).not.toHaveBeenCalled();
  advance(0.2);
  expect(alert).toHaveBeenCalledOnce();
});
