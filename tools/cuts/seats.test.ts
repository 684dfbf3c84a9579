import { expect, it } from 'vitest';
import { scenes } from '#engine';
import { LobbyView } from '#src/Game/client/logic/ui/Lobby/LobbyView';
import type { Trouble } from '../../standin/troubles';
import { inTurn, press, type Step } from './driver';
import { useHands } from './testing';

const hands = useHands();

const joinRummy = press('Rummy', 'PRACTICE', 'Points', 'PLAY');
const joinTeenPatti = press('3Patti', 'PLAY');
const order =
  (...troubles: readonly Trouble[]): Step =>
  async ({ service }) => {
    for (const trouble of troubles) service.troubles.order({ times: 1, ...trouble });
  };
const until =
  (scene: string): Step =>
  (hands) =>
    hands.until(() => scenes.current.name === scene);
/** Leaves a rummy table before the room has let the player in. */
const leaveRummy = inTurn(
  order({ request: 'Room.enter_room', kind: 'refused', times: 4 }),
  joinRummy,
  until('Game'),
  press('glyph/back', 'Leave Table'),
  until('Lobby'),
);

it.each<[string, Step]>([
  ['is never answered', inTurn(order({ request: 'Lobby.join', kind: 'lost' }), joinRummy)],
  [
    'is answered too late, by a service that is busy then',
    inTurn(
      order(
        { request: 'Lobby.join', kind: 'late', delay: 18_000 },
        { request: 'Room.leave', kind: 'refused' },
      ),
      joinRummy,
    ),
  ],
  [
    'fails while an earlier switch of tables is still unanswered',
    inTurn(
      joinRummy,
      until('Game'),
      (hands) => hands.pass(1),
      order(
        { request: 'Room.switch_room', kind: 'late', delay: 6000 },
        { request: 'Lobby.get_rooms', kind: 'late', delay: 3000 },
        { request: 'Lobby.join', kind: 'lost' },
      ),
      press('glyph/back', 'Switch Table', 'glyph/back', 'Leave Table'),
      until('Lobby'),
      joinTeenPatti,
    ),
  ],
])('gives back the seat of a join that %s', async (_, join) => {
  const { player, pass } = hands();
  await join(hands());
  await pass(1);
  expect(player.rooms.size).toBe(1);
  await pass(30);
  expect([scenes.current.name, player.rooms.size]).toEqual(['Lobby', 0]);
});

it('gives back the table that was left, even if a busy service has refused another one meanwhile', async () => {
  const { player, pass } = hands();
  await order({ request: 'Room.leave', kind: 'refused', times: 2 })(hands());
  await leaveRummy(hands());
  await order({ request: 'Lobby.join', kind: 'refused' })(hands());
  await joinTeenPatti(hands());
  await pass(20);
  expect([scenes.current.name, player.rooms.size]).toEqual(['Lobby', 0]);
});

it('opens the table that was joined last, even if answers about the one before come late', async () => {
  await order(
    { request: 'Room.leave', kind: 'refused' },
    { request: 'Lobby.get_rooms', kind: 'late', delay: 3000 },
  )(hands());
  await leaveRummy(hands());
  await order({ request: 'Lobby.join', kind: 'late', delay: 5000 })(hands());
  await joinTeenPatti(hands());
  await hands().pass(10);
  expect(scenes.current.name).toBe('TeenPatti');
});

it('keeps the loading cover while a seat is awaited, even if the service is too busy to list rooms', async () => {
  await order(
    { request: 'Room.leave', kind: 'refused' },
    { request: 'Lobby.get_rooms', kind: 'refused', times: 9 },
  )(hands());
  await leaveRummy(hands());
  await order({ request: 'Lobby.join', kind: 'late', delay: 9000 })(hands());
  await joinTeenPatti(hands());
  await hands().pass(7);
  expect(scenes.stage.getBelow(LobbyView)?.loadingSub.active).toBe(true);
});

it.each<[string, Step, readonly string[], readonly [string, number], late?: Trouble['request']]>([
  [
    'opens the other table if the player switches after leaving',
    joinRummy,
    ['glyph/back', 'Leave Table', 'glyph/back', 'Switch Table'],
    ['Game', 1],
  ],
  [
    'gives back the other table if the player leaves before it opens',
    joinRummy,
    ['glyph/back', 'Switch Table', 'glyph/back', 'Leave Table'],
    ['Lobby', 0],
  ],
  [
    'gives back the other table at Teen Patti',
    joinTeenPatti,
    ['PACK', 'Switch table', 'glyph/back'],
    ['Lobby', 0],
  ],
  [
    'gives back the other table at Ludo, where all answers are equally late',
    press('Ludo', 'PLAY'),
    ['Menu_Menu_Icon', 'SwitchNode', 'Menu_Menu_Icon', 'LeaveNode'],
    ['Lobby', 0],
    '*',
  ],
])('%s', async (_, join, taps, end, request = 'Room.switch_room') => {
  await join(hands());
  await hands().until(() => hands().player.rooms.size > 0 && scenes.current.name !== 'Lobby');
  await hands().pass(1);
  await order({ request, kind: 'late', delay: 3000, times: request === '*' ? 99 : 1 })(hands());
  await press(...taps)(hands());
  await hands().pass(12);
  expect([scenes.current.name, hands().player.rooms.size]).toEqual(end);
});
