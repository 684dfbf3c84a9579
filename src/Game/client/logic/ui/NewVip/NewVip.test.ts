import { beforeEach, describe, expect, it } from 'vitest';
import { assets, type Node } from '#engine';
import { BundleConfig, UIPath } from '#src/Game/client/global/enum/game/Const';
import { WalletEvent } from '#src/Game/client/global/enum/game/Event';
import { updateUser } from '#src/Game/client/model/user';
import { EventHelper, tell } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { type EmptyLobby, emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled, tap } from '#src/headless/testing';
import { openLobby } from '../Lobby/testing';
import { NewVip } from './NewVip';
import * as NewVipModel from './NewVipModel';
import { Upgrade, VipLevel } from './records';
import { VipBroadcast } from './VipBroadcast';
import { VipGift } from './VipGift';
import { VipUpgrade } from './VipUpgrade';

let lobby: EmptyLobby;
/** What the service answers, by action. */
let answers: Record<string, object>;

beforeEach(async () => {
  answers = {};
  lobby = await emptyLobby();
  lobby.device.http.answer = ({ url }) => answers[url.split(/[/?]/).at(3) ?? ''] ?? { code: 500 };
  updateUser({ uid: 7, name: 'Asha' });
  NewVipModel.VipDataInit();
  NewVipModel.addVipUpgradeEvent();
});

const push = (name: string, data: object) => EventHelper.Instance.Net.emit(`S2C_Room_${name}`, data);
const asked = (action: string) =>
  lobby.device.http.sent
    .filter(({ url }) => url.includes(action))
    .map(({ request }) => JSON.parse(request.body ?? '{}'));

describe('a new level', () => {
  const row = { upgrade_prize_num: 800_000, weekly_prize_num: 120_500 };
  it.each([
    [9, { upgrade_prize_status: '1', weekly_prize_status: '1' }, 3, ['1', '2']],
    [10, { weekly_prize_status: '1' }, 1, ['2']],
    [11, {}, 2, []],
  ])('%i: pays the prizes that it has, and says so once', async (level, prizes, stars, types) => {
    answers = { acceptPrize: { code: 200 } };
    NewVipModel.state.VipConfig = { [level]: new VipLevel({ ...row, ...prizes }) };
    push('vip_upgrade', { uid: 7, level: String(level) });
    await settled();
    const pop = shown(lobby, VipUpgrade);
    expect([
      pop.Stars.filter(({ active }) => active).length,
      pop.WeeklyCount.text,
      pop.WeeklyKind.text,
    ]).toEqual([stars, '120.5', 'Bonus']);
    pop.onReceiveClick();
    advance(0.1);
    expect(asked('acceptPrize')).toEqual(types.map((type) => ({ uid: 7, level: String(level), type })));
    expect([lobby.tips.length, pop.isValid]).toEqual([types.length ? 1 : 0, false]);
  });

  it.each([
    [{ code: 500 }, 'That did not work'],
    [undefined, 'No answer'],
  ])('says that its prize has not come: %o', async (answer, told) => {
    lobby.device.http.answer = () => null;
    NewVipModel.state.VipConfig = { 9: new VipLevel({ ...row, upgrade_prize_status: '1' }) };
    push('vip_upgrade', { uid: 7, level: '9' });
    await settled();
    shown(lobby, VipUpgrade).onReceiveClick();
    const claim = lobby.device.http.last('acceptPrize');
    if (answer) claim.reply(answer);
    else claim.fail();
    expect(lobby.tips).toEqual([expect.stringContaining(told)]);
  });

  it('is announced once, after the previous one has been closed', async () => {
    NewVipModel.state.VipConfig = { 2: new VipLevel(row), 3: new VipLevel(row) };
    for (const level of [2, 3, 3]) push('vip_upgrade', { uid: 7, level });
    const told: unknown[] = [];
    for (let n = 0; n < 3; n++) {
      await settled();
      const pop = lobby.top.getBelow(VipUpgrade);
      told.push(pop?.Level.text);
      pop?.onReceiveClick();
      advance(0.1);
    }
    expect(told).toEqual(['2', '3', undefined]);
  });

  it.each([
    ['', undefined, '1'],
    [', and is not announced if its prize was claimed there, even before the answer', 1, undefined],
    [', even if the prize of another level was claimed there', 2, '1'],
  ])('waits until the VIP page is closed%s', async (_, claimed, told) => {
    await openPage();
    push('vip_upgrade', { uid: 7, level: 1 });
    await settled();
    expect(lobby.top.getBelow(VipUpgrade)).toBeNull();
    if (claimed) NewVipModel.claimPrizes(claimed, '1');
    shown(lobby, NewVip).onCloseClicked();
    await settled();
    expect(lobby.top.getBelow(VipUpgrade)?.Level.text).toBe(told);
  });
});

it('does not announce a level if its prize is claimed while the announcement waits', async () => {
  const { top } = await openLobby();
  NewVipModel.state.vipUpgradeData = new Upgrade({ uid: 7, level: 1 });
  UIHelper.Instance.addMaskLayer(UIPath.LobbySetting);
  await settled();
  NewVipModel.showUpgradeOfTable();
  await settled();
  NewVipModel.claimPrizes(1, '1');
  UIHelper.Instance.removeMaskLayer(UIHelper.Instance.getMaskLayer(UIPath.LobbySetting)!);
  advance(1);
  await settled();
  expect(top.getBelow(VipUpgrade)).toBeNull();
});

describe('the page', () => {
  it('marks a claimed prize at once, and moves a switch only when the service agrees', async () => {
    const info = { level: '2', avatar_frame_status: '1', join_show_status: '0' };
    answers = {
      getUserVipInfo: { code: 200, data: { ...info, level2_upgrade_prize_receive_status: '0' } },
      getUserWp: { code: 200, data: { current_level: 2, current_wp: 140, upgrade_need_wp: 110, status: 1 } },
      getVipConfigList: { code: 200, data: { 2: { upgrade_prize_status: '1', upgrade_prize_num: 10_000 } } },
      acceptPrize: { code: 200 },
    };
    const page = await openPage();
    const [prize] = page.Prizes;
    expect([page.Points.text, prize?.Amount.text, prize?.Claimed.active]).toEqual([
      '140/250',
      'Bonus ₹10',
      false,
    ]);

    // the prize is marked as claimed at once, even if the service can't tell its new state
    answers.getUserVipInfo = { code: 500 };
    prize?.onClaimClicked();
    advance(0.1);
    expect([prize?.Claimed.active, page.Ladder.Dots[1]?.active]).toEqual([true, false]);

    const { EntrySwitch } = page.Frames;
    tap(EntrySwitch.node);
    advance(0.1);
    expect(EntrySwitch.checked).toBe(false);
    answers.setUserJoinShowStatus = { code: 200 };
    tap(EntrySwitch.node);
    advance(0.1);
    expect(EntrySwitch.checked).toBe(true);
  });

  it('asks what is still on sale when a payment has ended', async () => {
    answers = { findGiftList: { code: 200, data: [{ id: 1, vip: 0, status: '0' }] } };
    const page = await openPage();
    const isTaken = () => page.Gifts.getAllItems()[0]?.get(VipGift)?.Taken.active;
    expect(isTaken()).toBe(false);
    answers = { findGiftList: { code: 200, data: [{ id: 1, vip: 0, status: '1' }] } };
    tell(WalletEvent.RECHARGE_CLOSE_WEBVIEW);
    advance(0.1);
    expect(isTaken()).toBe(true);
  });
});

it('announces who comes to the table one after the other', async () => {
  NewVipModel.addVipBroadcast(lobby.top, -1);
  await settled();
  const host = shown(lobby, VipBroadcast);
  const enter = (name: string) => push('vip_enter_room_group', { name, vip_level_val: '12' });
  enter('nobody has said where');
  host.rid = 0;
  for (const name of ['Asha', 'Ravi', 'Meera']) enter(name);
  const names: unknown[] = [];
  for (let second = 0; second < 13; second++) {
    names.push(host.Banner.active && host.Name.text);
    advance(1);
  }
  const four = (name: string) => [name, name, name, name];
  expect(names).toEqual([...four('Asha'), ...four('Ravi'), ...four('Meera'), false]);
});

async function openPage(): Promise<NewVip> {
  const opened = new Promise<Node>((open) =>
    assets.openBundle(BundleConfig.NewVip, () =>
      UIHelper.Instance.addMaskLayerBundle(BundleConfig.NewVip, UIPath.NewVip, open),
    ),
  );
  await settled();
  await opened;
  advance(0.1);
  return shown(lobby, NewVip);
}
