import { beforeEach, expect, it } from 'vitest';
import { EditBox } from '#engine';
import { NumericLabel } from '#src/Game/client/component/NumericLabel';
import { BundleConfig, UIPath } from '#src/Game/client/global/enum/game/Const';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { type EmptyLobby, emptyLobby, openPage } from '#src/headless/emptyLobby';
import { settled } from '#src/headless/testing';
import { TurnAddress } from './TurnAddress';

const TEXTS = ['Asha', '9876543210', '560001', 'Karnataka', 'Bengaluru', '14', 'Indiranagar'];

let lobby: EmptyLobby;
let form: TurnAddress;
beforeEach(async () => {
  lobby = await emptyLobby();
  PopHelper.Instance.Init();
  await open();
});
async function open(): Promise<void> {
  form = await openPage(lobby, BundleConfig.TurnTable, UIPath.TurnTableAddress, TurnAddress);
  form.initView();
}
const fill = (texts: readonly string[]) => form.Fields.forEach((field, i) => (field.text = texts[i] ?? ''));
const shownTexts = () => form.Fields.map(({ text }) => text);
const wrong = () => form.Fields.flatMap(({ isError }, i) => (isError ? [i + 1] : []));

it('keeps a complete address on the phone for the next time', async () => {
  fill(TEXTS);
  form.checkAddressInfo();
  expect([lobby.tips, lobby.device.http.sent.length]).toEqual([['Success.'], 0]);
  form.onClose();
  await open();
  expect([shownTexts(), lobby.device.store.get('TurnAddressSaveKey')]).toEqual([TEXTS, null]);

  lobby.device.store.set('TurnAddressSaveKey', JSON.stringify(['Ravi']));
  form.onClose();
  await open();
  expect([shownTexts()[0], lobby.device.store.get('TurnAddressSaveKey')]).toEqual(['Ravi', null]);
});

it('marks what is wrong until the player takes it up again', async () => {
  fill(['Asha', '987654321', '\n', ...TEXTS.slice(3)]);
  form.checkAddressInfo();
  form.checkAddressInfo();
  expect([wrong(), shownTexts().slice(1, 3), lobby.device.vault.get('TurnAddressSaveKey')]).toEqual([
    [2, 3],
    ['*987654321', '* Error'],
    null,
  ]);
  form.Fields[2]?.node.get(EditBox)?.focus();
  form.Fields[1]?.node.get(NumericLabel)?.showEditor();
  await settled();
  expect([wrong(), shownTexts().slice(1, 3)]).toEqual([[], ['987654321', '']]);
});
