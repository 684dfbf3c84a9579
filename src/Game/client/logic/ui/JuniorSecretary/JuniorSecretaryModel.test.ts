import { beforeEach, expect, test, vi } from 'vitest';
import { scenes } from '#engine';
import { endRun } from '#src/engine/restart';
import { ConfigHelper } from '#src/Game/fromework/helper/ConfigHelper';
import { GameConfig } from '#src/GameConfig';
import type { HeadlessPorts } from '#src/headless/ports';
import { advance, settled, useHeadless } from '#src/headless/testing';
import { Scene } from '../../../global/enum/game/Const';
import { withoutPopUps } from '../../../global/testing';
import { updateUser } from '../../../model/user';
import * as secretary from './JuniorSecretaryModel';

let device: HeadlessPorts;
let answers: Record<string, object>;

beforeEach(() => {
  for (const way of ['log', 'error'] as const) vi.spyOn(console, way).mockReturnValue();
  withoutPopUps();
  endRun();
  device = useHeadless({ now: new Date(2025, 2, 7, 12).getTime() });
  device.http.answer = ({ url }) => answers[url.split('/').at(-1) ?? ''] ?? {};
  updateUser({ uid: 5 });
});

const flags = () => {
  const { isShowConfig, isShowSigin, isShowMoneth } = secretary.state;
  return [isShowConfig, isShowSigin, isShowMoneth];
};

test.each([
  ['both', 0, 1, [false, true, true]],
  ['the sign-in', 0, 2, [false, true, false]],
  ['the month card', 1, 1, [false, false, true]],
  ['nothing', 1, 2, [false, false, false]],
])('reminds the player of %s', async (_, sign_status, receive_status, expected) => {
  answers = {
    getuserwhethersign: { code: 200, data: { sign_status } },
    getreceivestatus: { code: 200, data: { receive_status } },
  };
  secretary.getIsSignIn();
  advance(0.2);
  await settled();
  expect(flags()).toEqual(expected);
  expect(JSON.parse(device.http.last('getreceivestatus').request.body ?? '')).toEqual({
    user_id: 5,
    date: '2025-3-7',
  });
});

test('tells the news once after each start, as long as it is valid', async () => {
  const now = ConfigHelper.Instance.serviceTime / 1000;
  const news = (end_time: number) => ({
    secretaryglobal: { code: 200, data: { status: 1, start_time: now - 60, end_time, content: 'Hi' } },
  });
  answers = news(now - 1);
  secretary.getSecretaryGlobal();
  advance(0.1);
  expect(flags()[0]).toBe(false);
  answers = news(now + 60);
  secretary.getSecretaryGlobal();
  advance(0.1);
  await settled();
  secretary.getSecretaryGlobal();
  expect([flags()[0], device.http.sent.length]).toEqual([true, 2]);
  expect(device.http.last().request.body).toBe(JSON.stringify({ source: GameConfig.Channel }));
});

test('leaves the reminders to the next lobby if the player is at a table when they arrive', async () => {
  const now = ConfigHelper.Instance.serviceTime / 1000;
  answers = {
    getuserwhethersign: { code: 200, data: { sign_status: 0 } },
    getreceivestatus: { code: 200, data: { receive_status: 1 } },
    secretaryglobal: {
      code: 200,
      data: { status: 1, start_time: now - 60, end_time: now + 60, content: 'Hi' },
    },
  };
  secretary.state.enterGameNum = 2;
  secretary.getIsSignIn();
  secretary.getSecretaryGlobal();
  advance(0.2);
  // the assistant's prefab is still loading
  scenes.current.name = Scene.Game;
  await settled();
  expect([flags(), secretary.state.enterGameNum]).toEqual([[false, false, false], 0]);
});
