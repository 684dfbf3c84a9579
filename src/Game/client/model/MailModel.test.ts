import { beforeEach, expect, test } from 'vitest';
import { endRun } from '#src/engine/restart';
import type { HeadlessPorts } from '#src/headless/ports';
import { useHeadless } from '#src/headless/testing';
import { EventHelper } from '../../fromework/global/event/EventHelper';
import { withoutPopUps } from '../global/testing';
import { MailModel } from './MailModel';
import { RedDotModel } from './RedDotModel';
import { updateUser } from './user';

const WEEK = 7 * 24 * 3600;
let device: HeadlessPorts;

beforeEach(() => {
  withoutPopUps();
  endRun();
  device = useHeadless();
  RedDotModel.Instance.Init();
  MailModel.Instance.Init();
});

const mail = (_id: number, send_time: number, is_read = 0) => ({
  _id,
  send_time,
  is_read,
  subject: '',
  body: '',
  email_type: 0,
});
const receive = (action: string, data: object) => EventHelper.Instance.Net.emit(`S2C_Email_${action}`, data);
const ids = () => MailModel.Instance.getMailList().map(({ _id }) => _id);
const dots = () => RedDotModel.Instance.getState('Mail');

test('unread mails come first, and read ones stay for a week, out of sight of others', () => {
  const now = 10 * WEEK;
  receive('list', { stime: now, data: [mail(1, 50, 1), mail(3, 200), mail(2, 100)] });
  expect([ids(), dots()]).toEqual([[2, 3, 1], 3]);

  receive('change_status', { id: 3 });
  receive('change_status', { id: 3 });
  expect([ids(), dots()]).toEqual([[2, 3, 1], 1]);

  receive('list', { stime: 200 + WEEK - 1, data: [] });
  expect([ids(), dots()]).toEqual([[3], 0]);
  receive('list', { stime: 200 + WEEK, data: [] });
  expect(ids()).toEqual([]);

  receive('list', { stime: 200, data: [] });
  expect(ids()).toEqual([3]);
  updateUser({ uid: 9 });
  receive('list', { stime: 200, data: [] });
  expect([ids(), device.store.values.size]).toEqual([[], 0]);
});
