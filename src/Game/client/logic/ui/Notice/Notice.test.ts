import { beforeEach, expect, it } from 'vitest';
import { Sprite } from '#engine';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { updateUser } from '#src/Game/client/model/user';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { type EmptyLobby, emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled, tap } from '#src/headless/testing';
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

it.each([
  [{ pic_jump_type: 2, pic_jump_http_url: 'https://news' }, ['https://news'], undefined],
  [{ pic_jump_type: 2, pic_jump_http_url: 'javascript:alert(1)' }, [], undefined],
  [{ pic_jump_type: 4 }, [], undefined],
  [{ pic_jump_type: 1 }, [], 'a'],
])('a tap on a picture with %o', async (jump, addresses, left) => {
  await open(LOGIN, picture('a', jump));
  tap(shown(lobby, Notice).ImageViewImg.node);
  expect([lobby.device.openedUrls, visible()]).toEqual([addresses, left]);
});
