import { expect, it } from 'vitest';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { GlobalValue } from '#src/Game/Script/global/GlobalValue';
import { emptyLobby } from '#src/headless/emptyLobby';
import { UpdateModel } from '../model/UpdateModel';
import { updateUser } from '../model/user';
import { shareLink, takeReferral } from './referral';

it.each([
  ['https://share/page.html?spread_source=7&x=1', 'https://share/page.html?spread_encrypt=', '7&x=1'],
  [0, '', '0'],
])('invites a friend by the share page "%s"', async (spread_h5, page, channel) => {
  await emptyLobby();
  UpdateModel.Instance.Init();
  EventHelper.Instance.Net.emit('S2C_Server_channel_service', { spread_h5, switch: { spread: 1 } });
  updateUser({ uid: 100007 });
  const link = shareLink();
  expect(link.slice(0, page.length)).toBe(page);
  takeReferral(link.slice(page.length));
  expect(GlobalValue.getInstance()).toMatchObject({ userParentUid: 100007, parentChannel: channel });
});
