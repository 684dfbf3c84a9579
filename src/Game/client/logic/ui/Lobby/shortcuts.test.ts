import { expect, it } from 'vitest';
import { user } from '#src/Game/client/model/user';
import { advance } from '#src/headless/testing';
import { openLobby } from './testing';

const TASKS = { code: 1, data: { daily_task: { task: [], chest: {} }, week_task: {} } };

/** The lobby of a player who saw these buttons last time; each question waits for its answer. */
async function open(...before: string[]) {
  const { view, device } = await openLobby({
    prepare: ({ device: { store, http } }) => {
      store.set(`Shortcuts${user.uid}`, before.join(' '));
      http.answer = () => null;
    },
  });
  const places = () =>
    view.LayoutBR.children
      .filter(({ active, x }) => active && Math.abs(x) < 5000)
      .map(({ name, x }) => `${name.replace('Button', '')} ${Math.round(x)}`);
  const answer = (action: string, reply: object) => device.http.last(action).reply(reply);
  const answerAll = () => {
    // an answer can bring the next question
    for (let round = 0; round < 3; round++) {
      for (const sent of device.http.sent) if (sent.open) sent.reply({ code: -1 });
      advance(1);
    }
  };
  return { places, answer, answerAll, store: device.store };
}

it('opens as it was last time, and is the same when the answers are', async () => {
  const { places, answer, answerAll } = await open('WeekTaskButton', 'TheCharits');
  const first = places();
  expect(first.map((place) => place.split(' ')[0])).toContain('WeekTask');
  answer('dailyWeekTask/taskList', TASKS);
  answerAll();
  expect(places()).toEqual(first);
});

it('changes once, when all answers are in, and remembers that', async () => {
  const { places, answer, answerAll, store } = await open('LoseBackButton');
  const first = places();
  answer('dailyWeekTask/taskList', TASKS);
  advance(2);
  answer('getLoseReturnData', { code: -1 });
  advance(2);
  expect(places()).toEqual(first);
  answerAll();
  const names = places().map((place) => place.split(' ')[0]);
  expect([names.includes('WeekTask'), names.includes('LoseBack')]).toEqual([true, false]);
  expect(store.get(`Shortcuts${user.uid}`)).toContain('WeekTaskButton');
});
