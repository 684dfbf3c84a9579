import { expect, it } from 'vitest';
import { updateUser, user } from '#src/Game/client/model/user';
import { advance } from '#src/headless/testing';
import { type OpenLobby, openLobby } from './testing';

const GOOD = ['123456789012', 'ABCDE1234F', 'Asha', '01-16-2008', 'Goa'];

async function openForm(): Promise<OpenLobby> {
  const lobby = await openLobby();
  lobby.device.http.answer = () => null;
  lobby.device.vault.set('deepvueToken', 'token');
  lobby.view.kycClick();
  return lobby;
}
function submit({ view }: OpenLobby, papers: readonly string[]): void {
  const { editbox1, editbox2, editbox3, editbox4, editbox5 } = view;
  for (const [i, field] of [editbox1, editbox2, editbox3, editbox4, editbox5].entries()) {
    field.text = papers[i] ?? '';
  }
  view.confirm();
}
const change = (place: number, text: string) => GOOD.map((paper, i) => (i === place ? text : paper));
const knows = { sub_code: 'SUCCESS' };
const owns = { data: { status: 'VALID' } };

it.each([
  [change(0, ''), 'Please enter Aadhaar ID!'],
  [change(4, ''), 'Please enter state!'],
  [change(1, 'ABCDE12345'), 'Pan Card ID input error!'],
  [change(0, '12345678901'), 'Aadhaar ID input error!'],
  [change(3, '16-01-2008'), 'Birthdate input error! The month comes first: MM-DD-YYYY'],
])('refuses %j', async (papers, tip) => {
  const lobby = await openForm();
  submit(lobby, papers);
  expect([lobby.tips, lobby.device.http.sent.some(({ url }) => url.includes('/kyc/'))]).toEqual([
    [tip],
    false,
  ]);
});

it('keeps the papers as they were when submitted, and warns players under 18', async () => {
  const lobby = await openForm();
  const { view, device, tips } = lobby;
  submit(lobby, GOOD);
  view.editbox1.text = 'something else';
  device.http.last('aadhaar_number=123456789012').reply(knows);
  device.http.last('pan_number=ABCDE1234F&name=Asha').reply(owns);
  expect([tips.length, tips[0], view.kycLayer.active]).toEqual([2, 'Submitted successfully!', false]);
  view.kycClick();
  expect(view.editbox1.text).toBe('123456789012');
  expect(['01-15-2008', '01-16-2008', '12-01-2007'].map(view.isOver18)).toEqual([true, false, true]);
});

it('does not show the papers to the next player on the same phone', async () => {
  const first = await openForm();
  submit(first, GOOD);
  first.device.http.last('aadhaar').reply(knows);
  first.device.http.last('pan').reply(owns);
  const { view } = first;
  for (const [uid, text] of [
    [2, ''],
    [user.uid, '123456789012'],
  ] as const) {
    updateUser({ uid });
    view.editbox1.text = '';
    view.kycClick();
    expect(view.editbox1.text).toBe(text);
  }
});

it('asks the player to check the network when no answer comes, and only then', async () => {
  const lobby = await openForm();
  submit(lobby, GOOD);
  lobby.device.http.last('aadhaar').reply({});
  submit(lobby, GOOD);
  advance(16);
  expect(lobby.tips).toEqual(['Please enter a valid Aadhaar ID!', 'Please check your network']);
});

it('forgets an attempt when the player tries again', async () => {
  const lobby = await openForm();
  const { view, device, tips } = lobby;
  submit(lobby, change(2, 'Aasha'));
  device.http.last('aadhaar').reply(knows);
  const first = device.http.last('name=Aasha');
  submit(lobby, GOOD);
  first.reply({});
  expect(tips).toEqual([]);
  device.http.last('aadhaar').reply({});
  expect([tips, view.kycLayer.active]).toEqual([['Please enter a valid Aadhaar ID!'], true]);
});
