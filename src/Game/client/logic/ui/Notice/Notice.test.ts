import { beforeEach, expect, it } from 'vitest';
import { Sprite } from '#engine';
import { calling } from '#src/Game/client/global/calling';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { GameType } from '#src/Game/client/global/enum/game/Game';
import { updateUser } from '#src/Game/client/model/user';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { type EmptyLobby, emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled, tap } from '#src/headless/testing';
import { openLobby } from '../Lobby/testing';
import { Notice } from './Notice';

const [LOGIN, ASKED_FOR] = [1, 2];
let lobby: EmptyLobby;

beforeEach(async () => {
  lobby = await emptyLobby({ now: new Date(2026, 0, 15, 23, 59).getTime() });
  updateUser({ uid: 7 });
});

const picture = (pic_url: string, more: object = {}) => ({ pic_url, pic_type: LOGIN, ...more });
async function open(type: number, ...list: object[]): Promise<void> {
  UIHelper.Instance.addMaskLayer(UIPath.Notice);
  await settled();
  shown(lobby, Notice).showImageView(type);
  lobby.device.http.last('active.json').reply(list);
  await settled();
}
const visible = () => {
  const notice = lobby.top.getBelow(Notice);
  return notice?.node.active && notice.ImageViewImg.node.get(Sprite)?.path;
};
const next = async () => {
  shown(lobby, Notice).onNextClicked();
  await settled();
  return visible();
};

it('waits out of sight for the list, then shows its pictures in the order of the service', async () => {
  UIHelper.Instance.addMaskLayer(UIPath.Notice);
  await settled();
  shown(lobby, Notice).showImageView(LOGIN);
  expect(visible()).toBe(false);
  const list = [
    picture('b'),
    picture('banner', { pic_type: 3 }),
    picture('a', { active_order: 5 }),
    picture(''),
  ];
  lobby.device.http.last('active.json').reply(list);
  await settled();
  expect(shown(lobby, Notice).ImageLoading.active).toBe(false);
  expect([visible(), await next(), await next(), await next()]).toEqual(['a', 'b', 'b', undefined]);
});

it('says that nothing is there only to a player who has asked', async () => {
  await open(LOGIN, picture(''));
  expect([visible(), lobby.tips]).toEqual([undefined, []]);
  await open(ASKED_FOR, picture('a'));
  expect([visible(), lobby.tips]).toEqual([undefined, ['Coming soon!']]);
});

it('can be put off until the next day', async () => {
  const hasChoice = async () => {
    await open(LOGIN, picture('a'));
    return shown(lobby, Notice).TipsToggle.node.running;
  };
  expect(await hasChoice()).toBe(true);
  tap(shown(lobby, Notice).TipsToggle.node);
  await next();
  expect(await hasChoice()).toBe(false);
  await next();
  advance(61);
  expect(await hasChoice()).toBe(true);
});

async function openOverLobby(list: object[]) {
  const opened = await openLobby({ answers: { 'active/active.json': list } });
  UIHelper.Instance.addMaskLayer(UIPath.Notice, calling<Notice>('showImageView', LOGIN));
  await settled();
  return { opened, notice: shown(opened, Notice) };
}
const pass = async (seconds: number) => {
  for (let part = 0; part < seconds; part += 0.1) {
    advance(0.1);
    await settled();
  }
};

it('opens by itself once its picture has loaded and the lobby is free, and ignores a hasty tap', async () => {
  const { opened, notice } = await openOverLobby([picture('a', { pic_jump_type: 4 })]);
  const { load } = opened.device.pictures;
  let arrive = () => {};
  opened.device.pictures.load = (address) => new Promise((done) => (arrive = () => done(load(address))));
  advance(1);
  expect(notice.node.active).toBe(false);
  const { PlayList } = opened.view;
  PlayList.open(GameType.Rummy);
  arrive();
  await pass(1);
  expect(notice.node.active).toBe(false);
  PlayList.onCloseClicked();
  await pass(0.6);
  tap(notice.ImageViewImg.node);
  expect([notice.isValid && notice.node.active, notice.ImageLoading.active]).toEqual([true, false]);
});

it('opens what the tapped picture leads to, and nothing if it has no target', async () => {
  const [NOWHERE, PAPERS] = [1, 4];
  const list = [picture('a', { pic_jump_type: NOWHERE }), picture('b', { pic_jump_type: PAPERS })];
  const { opened, notice } = await openOverLobby(list);
  await pass(1);
  tap(notice.ImageViewImg.node);
  expect(notice.isValid).toBe(true);
  notice.onNextClicked();
  advance(1);
  tap(notice.ImageViewImg.node);
  expect([notice.isValid, opened.view.kycLayer.active]).toEqual([false, true]);
});
