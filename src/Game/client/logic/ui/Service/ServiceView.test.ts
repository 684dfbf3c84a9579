import { expect, it, vi } from 'vitest';
import { RedDotModel } from '#src/Game/client/model/RedDotModel';
import { updateUser } from '#src/Game/client/model/user';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { type EmptyLobby, emptyLobby, shown } from '#src/headless/emptyLobby';
import { settled, tap } from '#src/headless/testing';
import { WalletHelper } from '../../Wallet/WalletHelper';
import { ServiceView } from './ServiceView';

const onPhone = { system: 'android', native: { call: () => '', callbacks: new Map() } } as const;
const picked = (path: string) => EventHelper.Instance.Global.emit('PLATFORM_PICK_ALBUM_COMPLETED', path);

async function open(options: Parameters<typeof emptyLobby>[0] = {}): Promise<[EmptyLobby, ServiceView]> {
  const lobby = await emptyLobby(options);
  updateUser({ uid: 7 });
  RedDotModel.Instance.Init();
  EventHelper.Instance.Global.emit('REFRESH_RED_DOT_DATA', { key: 'ServiceUnread', value: 4 });
  WalletHelper.Instance.openSerciveView();
  expect(RedDotModel.Instance.getState('ServiceUnread')).toBe(0);
  await settled();
  return [lobby, shown(lobby, ServiceView)];
}

it('has a close button only while its page is loading or has failed', async () => {
  const [lobby, view] = await open();
  const [page] = lobby.device.webViews.pages;
  const look = () => [view.ProgressNode.active, view.CloseButton.active];
  expect([page?.url, look()]).toEqual([
    expect.stringMatching(/^https:\/\/help\/index\/chat\/fqa\?.*uid=7$/),
    [true, true],
  ]);
  page?.options.state('error');
  expect(look()).toEqual([false, true]);
  page?.options.state('loaded');
  expect(look()).toEqual([false, false]);

  const removed = vi.spyOn(UIHelper.Instance, 'removeMaskLayer');
  view.onCloseClicked();
  view.onCloseClicked();
  expect([removed.mock.calls.length, lobby.device.webViews.pages]).toEqual([1, []]);
});

it('answers the most frequent questions', async () => {
  const [, view] = await open();
  const answer = () => view.DecTips.active && view.DecTipsTxt.text;
  tap(view.node.find('Panel/vertical')!.children[3]!);
  expect(answer()).toMatch('slow network');
  view.onTipsCloseClicked();
  expect(answer()).toBe(false);
});

it('hands the page a picture from the phone, and opens the chat outside the app', async () => {
  const [{ device }, view] = await open(onPhone);
  device.files.write('a.jpg', new Uint8Array([1, 2, 3]));
  picked('');
  picked('a.jpg');
  expect(device.webViews.pages[0]?.calls).toEqual([['imgFile', 'data:image/png;base64,AQID']]);
  view.onLiveChatClicked();
  expect(device.openedUrls).toEqual([
    expect.stringMatching(/^https:\/\/help\/index\/chat\/chat\?.*uid=7&source_type=web$/),
  ]);
});

it('in a browser, hands the page a picture of one pixel and opens no chat', async () => {
  const [{ device }, view] = await open();
  picked('a.jpg');
  view.onLiveChatClicked();
  expect(device.webViews.pages[0]?.calls).toEqual([[expect.stringMatching(/^data:image\/png;base64,iVBOR/)]]);
  expect(device.openedUrls).toEqual([]);
});
