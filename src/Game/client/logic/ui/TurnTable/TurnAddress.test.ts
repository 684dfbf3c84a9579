import { beforeEach, expect, it } from 'vitest';
import { EditBox } from '#engine';
import { NumericLabel } from '#src/Game/client/component/NumericLabel';
import { Alert } from '#src/Game/client/component/pop/Alert';
import { NumericEditorBox } from '#src/Game/client/component/pop/NumericEditorBox';
import { BundleConfig, UIPath } from '#src/Game/client/global/enum/game/Const';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { updateUser, user } from '#src/Game/client/model/user';
import { type EmptyLobby, emptyLobby, openPage, shown } from '#src/headless/emptyLobby';
import { advance, settled, tap } from '#src/headless/testing';
import { ServiceView } from '../Service/ServiceView';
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

it('keeps a complete address on the phone, but does not show it to the next player', async () => {
  fill(TEXTS);
  form.checkAddressInfo();
  for (const [uid, texts] of [
    [user.uid, TEXTS],
    [2, TEXTS.map(() => '')],
  ] as const) {
    updateUser({ uid });
    form.onClose();
    await open();
    expect(shownTexts()).toEqual(texts);
  }
});

it('shows a phone number that is typed after it was missing', async () => {
  fill(['Asha', '', ...TEXTS.slice(2)]);
  form.checkAddressInfo();
  const phone = form.Fields[1]?.node.get(NumericLabel);
  phone?.showEditor();
  await settled();
  shown(lobby, NumericEditorBox).onClick(null, '9');
  expect([phone?.string, phone?.TEXT_LABEL.node.active, phone?.PLACEHOLDER_LABEL.node.active]).toEqual([
    '9',
    true,
    false,
  ]);
});

it('says that the address stays on the phone, and leads to the support', async () => {
  fill(TEXTS);
  form.checkAddressInfo();
  await settled();
  const alert = shown(lobby, Alert);
  expect([alert.Content.text, lobby.device.http.sent.length]).toEqual([
    expect.stringContaining('only on this phone'),
    0,
  ]);
  tap(alert.RightButton);
  advance(0.5);
  await settled();
  shown(lobby, ServiceView).onCloseClicked();
});

it('marks wrong entries until the player edits them', async () => {
  fill(['Asha', '987654321', '\n', ...TEXTS.slice(3)]);
  form.checkAddressInfo();
  form.checkAddressInfo();
  expect([wrong(), shownTexts().slice(1, 3), [...lobby.device.vault.values.keys()]]).toEqual([
    [2, 3],
    ['*987654321', '* Error'],
    [],
  ]);
  form.Fields[2]?.node.get(EditBox)?.focus();
  form.Fields[1]?.node.get(NumericLabel)?.showEditor();
  await settled();
  expect([wrong(), shownTexts().slice(1, 3)]).toEqual([[], ['987654321', '']]);
});
