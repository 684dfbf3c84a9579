import { beforeEach, expect, it } from 'vitest';
import type { Component, Label } from '#engine';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { type Mail, MailModel } from '#src/Game/client/model/MailModel';
import { RedDotModel } from '#src/Game/client/model/RedDotModel';
import { user } from '#src/Game/client/model/user';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { type EmptyLobby, emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled, tap } from '#src/headless/testing';
import { MailDetail } from './MailDetail';
import { MailItem } from './MailItem';
import { MailUI } from './MailUI';

const WEEK = 7 * 24 * 3600;
const NOW = 2 * WEEK;
let lobby: EmptyLobby;

beforeEach(async () => {
  lobby = await emptyLobby();
  RedDotModel.Instance.Init();
  MailModel.Instance.Init();
});

const mail = (_id: number, send_time: number, more: Partial<Mail> = {}): Mail => ({
  _id,
  subject: `mail ${_id}`,
  body: `text ${_id}`,
  email_type: 0,
  is_read: 0,
  send_time,
  ...more,
});
const receive = (message: string, data: object) =>
  EventHelper.Instance.Net.emit(`S2C_Email_${message}`, data);
const open = async () => {
  UIHelper.Instance.addLayer(UIPath.MailUI);
  await settled();
  advance(0.1);
};
const rows = () => lobby.ui.getAll(MailItem);
const look = () => rows().map(({ Title, RedDot }) => `${Title.text}${RedDot.active ? '*' : ''}`);
const dots = () => RedDotModel.Instance.getState('Mail');
const texts = (component: Component) =>
  Object.fromEntries(
    component.bound.flatMap((name) => {
      const label: unknown = Reflect.get(component, name);
      return isLabel(label) ? [[name, label.text]] : [];
    }),
  );
const isLabel = (value: unknown): value is Label =>
  typeof value === 'object' && value !== null && 'runs' in value;

it('shows unread mails first, tells the service what the player reads, and keeps it for a week', async () => {
  const old = [mail(8, NOW - WEEK, { is_read: 1 }), mail(9, NOW - WEEK + 1, { is_read: 1 })];
  lobby.device.vault.set(`Mail_Read_list${user.uid}`, JSON.stringify(old));
  await open();
  expect(shown(lobby, MailUI).EnptyNode.active).toBe(true);
  expect(lobby.sent.splice(0).map(([name]) => name)).toEqual(['Email.list']);

  receive('list', { stime: NOW, data: [mail(2, 200), mail(1, 100), mail(3, 50, { is_read: 1 })] });
  advance(0.1);
  expect([look(), dots()]).toEqual([['mail 1*', 'mail 2*', 'mail 3', 'mail 9'], 3]);
  expect(shown(lobby, MailUI).EnptyNode.active).toBe(false);

  tap(rows()[0]!.node);
  await settled();
  expect(lobby.sent).toEqual([['Email.change_status', expect.objectContaining({ id: 1 })]]);
  receive('change_status', { id: 1 });
  receive('change_status', { id: 1 });
  shown(lobby, MailDetail).onCloseClicked();
  expect([look(), dots()]).toEqual([['mail 1', 'mail 2*', 'mail 3', 'mail 9'], 1]);

  tap(rows()[0]!.node);
  expect(lobby.sent.length).toBe(1);
  receive('list', { stime: NOW, data: [] });
  expect(look()).toEqual(['mail 9']);
  receive('list', { stime: 100, data: [] });
  expect(look()).toEqual(['mail 1', 'mail 8', 'mail 9']);
});

it.each([
  [0, 'Hello', 'Hello', 'MailNormal', { Detail: 'Hello' }],
  [2, { nickname: 'Asha', content: 'A gift' }, 'A gift', 'MailNormal', { Detail: 'Asha\nA gift' }],
  [
    3,
    { cash: '₹5', bonus_cash: 1, other_content: 'Thanks' },
    'Thanks',
    'MailRecharge',
    { Cash: '₹5', Bonus: '1' },
  ],
  [
    4,
    { withdrawal_to: 'Bank', other_content: 'Wait' },
    'Wait',
    'MailCashApplication',
    { CashTo: 'Bank', Status: '' },
  ],
  [6, { reason: 'No', fixed_content: 'Back' }, 'Back', 'MailCashResult', { ReasonDetail: 'No' }],
  [9, 'New', '', undefined, {}],
] as const)('shows a mail of type %i by its own layout', async (email_type, body, summary, name, labels) => {
  receive('list', { stime: NOW, data: [mail(1, 100, { email_type, body })] });
  await open();
  expect(rows()[0]?.Detail.text).toBe(summary);
  tap(rows()[0]!.node);
  await settled();

  const { MailNormal, MailRecharge, MailCashApplication, MailCashResult } = shown(lobby, MailDetail);
  const bodies = { MailNormal, MailRecharge, MailCashApplication, MailCashResult };
  const visible = Object.entries(bodies).filter(([, { node }]) => node.active);
  expect(visible.map(([is]) => is)).toEqual(name ? [name] : []);
  if (visible[0]) expect(texts(visible[0][1])).toMatchObject(labels);
});
