import { beforeEach, expect, test, vi } from 'vitest';
import { packaged } from '#assets/index';
import { assets, Node, Sprite } from '#engine';
import { endRun } from '#src/engine/restart';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import type { HeadlessPorts } from '#src/headless/ports';
import { settled, useHeadless } from '#src/headless/testing';
import { withoutPopUps } from '../../../global/testing';
import { updateUser } from '../../../model/user';
import * as NewVipModel from './NewVipModel';
import { VipInfo } from './records';

let device: HeadlessPorts;

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  withoutPopUps();
  endRun();
  device = useHeadless();
  updateUser({ uid: 5 });
});

test("an upgrade is shown once the levels are known, and only the player's own", async () => {
  assets.use(packaged);
  const open = vi.spyOn(UIHelper.prototype, 'addMaskLayer').mockReturnValue();
  NewVipModel.addVipUpgradeEvent();
  NewVipModel.addVipUpgradeEvent();
  const upgrade = (uid: number) => EventHelper.Instance.Net.emit('S2C_Room_vip_upgrade', { uid, level: 2 });
  upgrade(6);
  upgrade(5);
  expect([device.http.sent.length, open.mock.calls.length]).toEqual([1, 0]);
  device.http.last('getVipConfigList').reply({ code: 200, data: { 2: {} } });
  await settled();
  NewVipModel.state.isCanShow = false;
  upgrade(5);
  expect([open.mock.calls.length, NewVipModel.state.vipUpgradeData]).toEqual([1, { uid: 5, level: 2 }]);
});

test('the VIP button is hidden without a VIP programme, but not when only the gift list says so', () => {
  const closed = vi.fn();
  EventHelper.Instance.Global.bind('LOBBY_UPDATE_VIP_BTN_STATUS', closed);
  const done = vi.fn();
  NewVipModel.findGiftList(done);
  device.http.last().reply({ code: 1028 });
  expect(closed).not.toHaveBeenCalled();
  NewVipModel.getVipInfo(done);
  device.http.last().reply({ code: 1028 });
  expect([closed.mock.calls.length, done.mock.calls]).toEqual([1, [[1028]]]);
});

test.each([
  [12, '12', 112, 121],
  ['15', '15', 121, 117],
  [0, '1', 107, 107],
  [undefined, '14', 121, 117],
])('the avatar frame for level %s has picture %s', async (level, picture, width, height) => {
  NewVipModel.state.VipInfo = new VipInfo({ status: '1', avatar_frame_status: '1', level: '14' });
  const frame = new Node();
  const sprite = frame.attach(Sprite);
  NewVipModel.updatePlayerAvatarFrame({ width: 100, height: 100 }, frame, level);
  await settled();
  expect([sprite.path, frame.width, frame.height]).toEqual([
    `prefab/ui/NewVip/res/AvatarFrame/${picture}`,
    width,
    height,
  ]);
});
