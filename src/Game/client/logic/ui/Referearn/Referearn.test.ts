import { beforeEach, expect, it } from 'vitest';
import { Button, Sprite } from '#engine';
import { RedDot } from '#src/Game/client/component/RedDot';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { RedDotEvent, UserEvent } from '#src/Game/client/global/enum/game/Event';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { RedDotModel } from '#src/Game/client/model/RedDotModel';
import { ReferearnProxy } from '#src/Game/client/model/ReferearnProxy';
import { updateUser } from '#src/Game/client/model/user';
import { EventHelper, tell } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { type EmptyLobby, emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled, tap } from '#src/headless/testing';
import { ReferBindAlert } from './ReferBindAlert';
import { ReferBonusItem } from './ReferBonusItem';
import { ReferearnMain } from './ReferearnMain';
import { ReferRankItem } from './ReferRankItem';

let lobby: EmptyLobby;
beforeEach(async () => {
  lobby = await emptyLobby();
  updateUser({ uid: 100001, isBinding: false });
  ReferearnProxy.Instance.Init();
});

const sentTo = (action: string) =>
  lobby.device.http.sent
    .filter(({ url }) => url.includes(action))
    .map(({ request }) => JSON.parse(request.body ?? ''));
const bound = (reply: object) => EventHelper.Instance.Net.emit(S2C.USER.BIND_INVITE, reply);

it.each([
  ['', 'Input error, please retry'],
  ['100001', 'You cannot bind yourself!'],
])('does not send the code "%s"', async (code, tip) => {
  UIHelper.Instance.addMaskLayer(UIPath.ReferBindAlert);
  await settled();
  const alert = shown(lobby, ReferBindAlert);
  alert.CodeInput.string = code;
  alert.onSubmitClicked();
  expect([lobby.tips, sentTo('bind')]).toEqual([[tip], []]);
});

it('binds the friend who invited the player, and closes only then', async () => {
  UIHelper.Instance.addMaskLayer(UIPath.ReferBindAlert);
  await settled();
  const alert = shown(lobby, ReferBindAlert);
  alert.CodeInput.string = '100002';
  alert.onSubmitClicked();
  for (const reply of [{ c: 0 }, {}]) {
    bound(reply);
    advance(1);
    expect(alert.isValid).toBe(true);
  }
  bound({ c: 1 });
  bound({ c: 0 });
  advance(1);
  expect(alert.isValid).toBe(false);
  expect(lobby.tips).toEqual(['Binding Failed!', 'Binding Failed!', 'Binding Success!']);
});

let page: ReferearnMain;
async function open(): Promise<void> {
  UIHelper.Instance.addLayer(UIPath.ReferearnMain);
  await settled();
  page = shown(lobby, ReferearnMain);
  page.InitView();
}
const answer = (action: string, data: unknown) => {
  lobby.device.http.last(action).reply({ code: 1, data });
  advance(0.1);
};

const pictures = () => page.node.getAll(Sprite);

it('shows on the tab of the bonuses how many are new', async () => {
  RedDotModel.Instance.Init();
  await open();
  tell(RedDotEvent.REFRESH_RED_DOT_DATA, { key: 'invite_status', value: 2 });
  const counts = page.CommonToggle.map(({ node }) =>
    node.getAll(RedDot).map((badge) => badge.CountLabel?.text),
  );
  expect(counts).toEqual([[], ['2'], [], []]);
});

it('stays where the player has gone when the link to share comes late', async () => {
  await open();
  tap(page.CommonToggle[1]!.node);
  tell(UserEvent.USER_GET_SHARE_URL);
  expect(page.CommonView.map(({ active }) => active)).toEqual([false, true, false, false]);
});

it('turns the pages of the friends and sorts them', async () => {
  await open();
  page.setViewIndex(2);
  answer('getReferrals', { list: [{ uid: 5 }], total_count: 21, page: 1 });
  expect([page.RalsPageLabel.text, page.RalsListNone.active]).toEqual(['1/3', false]);
  tap(page.RalsTotalSort);
  for (const step of ['right', 'right', 'right', 'left', 'left', 'left']) {
    tap(pictures().find(({ path }) => path === `glyph/${step}`)!.node);
  }
  expect(sentTo('getReferrals').map(({ page, orders }) => [page, orders.total_amount])).toEqual([
    [1, false],
    [1, true],
    [2, true],
    [3, true],
    [2, true],
    [1, true],
  ]);
  answer('getReferrals', { list: [], total_count: 0, page: 1 });
  expect(page.RalsListNone.active).toBe(true);
});

it('sums up what each day has brought, and asks for other days', async () => {
  await open();
  tap(page.CommonToggle[1]!.node);
  const date = new Date(2025, 0, 2).getTime() / 1000;
  answer('getMyBonus', [{ date, invited: 1.234, deposited: 2.34 }]);
  const [row] = page.node.getAll(ReferBonusItem);
  expect([row?.Date.text, row?.Sum.text]).toEqual(['01/02/2025', '3.57']);
  tap(page.BonusNowSelect.node);
  advance(0.1);
  tap(page.BonusSelect.getAll(Button)[1]!.node);
  expect([page.BonusNowSelect.text, page.BonusSelect.active]).toEqual(['Last month', false]);
  expect(sentTo('getMyBonus').map(({ days }) => days)).toEqual([7, 30]);
});

it('lists the player at the top, and again at their place in the ranking', async () => {
  await open();
  page.setViewIndex(3);
  const [own, other] = [{ uid: 100001, user_name: 'me' }, { uid: 7 }];
  answer('getRank', { selfList: own, rankList: [other, own, other, other] });
  const places = page.node
    .getAll(ReferRankItem)
    .map(({ Rank, Medal }) => [Rank.text, Medal.node.active && Medal.path]);
  expect(places).toEqual([
    ['2', false],
    ['1', 'contest/rank1'],
    ['2', 'contest/rank2'],
    ['3', 'contest/rank3'],
    ['4', false],
  ]);
});

it('opens the tab that each step of its guide explains', async () => {
  await open();
  page.onGuideClicked();
  const seen = Array.from({ length: 5 }, () => {
    const view = page.CommonView.findIndex(({ active }) => active);
    page.ReferGuide.onNextClicked();
    return view;
  });
  expect([seen, page.ReferGuide.node.active]).toEqual([[0, 0, 0, 2, 1], false]);
});
