import { beforeEach, expect, it, vi } from 'vitest';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { NetHelper } from '#src/Game/fromework/net/NetHelper';
import { NetState } from '#src/Game/fromework/net/NetState';
import { SocketState } from '#src/Game/fromework/net/NetWebSocket';
import { advance } from '#src/headless/testing';
import { toNumber } from './common/record';
import { lobby, updateLobby } from './lobby';
import { type Messages, RoomLine, type Step, tells, time, whole } from './RoomLine';
import { updateUser } from './user';

const { GAME } = S2C;

/** An event that only these rooms tell. */
const own = (name: string): string => name;

// A card room: a pot that grows.

class CardRoom {
  sTime = 0;
  pot = 0;
}
const pot: Step<CardRoom> = (room, { fee }) => {
  room.pot += toNumber(fee);
};
class CardLine extends RoomLine<CardRoom> {
  model = new CardRoom();
  readonly messages: Messages<CardRoom> = {
    [GAME.ROOM_WAGER]: [time, pot, tells(own('WAGER'), (_, room) => room.pot), tells('POT')],
    [GAME.ROOM_EXPRESSION]: { room: 'r', steps: [tells(own('EXPRESSION'), whole)] },
    [GAME.ROOM_SWITCH_ROOM]: [tells(own('SWITCH'), ({ r }) => r)],
    [GAME.ROOM_LEAVE_SINGLE]: [tells('LEAVE')],
    [GAME.ROOM_SEND_AVAILABLE_BALANCE]: [tells('BALANCE')],
  };
}

// A betting room over the tables, which takes its own balance.

class BettingLine extends RoomLine<{ sTime: number }> {
  override readonly cls = 14;
  override readonly field = 'roomIDFast';
  override readonly isOverTables = true;
  readonly model = { sTime: 0 };
  readonly messages: Messages<{ sTime: number }> = {
    [GAME.ROOM_START_BET]: [time, tells(own('START_BET'), (_, room) => room.sTime)],
    [GAME.ROOM_SWITCH_ROOM]: [tells(own('SWITCH_FAST'), ({ r }) => r)],
    [GAME.ROOM_SEND_AVAILABLE_BALANCE]: { room: 'rid', steps: [tells('BALANCE_FAST')] },
    [GAME.ROOM_ENTER_ROOM]: { counts: ({ cls }) => cls === 14, steps: [tells('ENTER_FAST')] },
  };
}

let cards: CardLine;
let betting: BettingLine;
let heard: unknown[][];
let sent: unknown[];

beforeEach(() => {
  EventHelper.Instance.stop();
  updateUser({ uid: 7, token: 't' });
  updateLobby({ roomID: 501, roomIDFast: 160 });
  sent = [];
  vi.spyOn(NetHelper.Instance, 'send').mockImplementation(({ f, d }) => void sent.push([f, Object(d).r]));
  heard = [];
  const events = ['WAGER', 'POT', 'EXPRESSION', 'SWITCH', 'LEAVE', 'BALANCE'];
  for (const event of [...events, 'START_BET', 'SWITCH_FAST', 'BALANCE_FAST', 'ENTER_FAST']) {
    EventHelper.Instance.Global.bind(event, ({ detail }) => heard.push(detail ? [event, detail] : [event]));
  }
  cards = new CardLine();
  betting = new BettingLine();
  cards.Init();
  betting.Init();
});

const say = (action: string, data: object) => {
  heard = [];
  EventHelper.Instance.Net.emit(`S2C_Room_${action}`, data);
  return heard;
};
const connect = () => {
  sent = [];
  EventHelper.Instance.Global.emit(NetState.NET_WEBSOCKET_CONNECT_OPEN);
  return sent;
};

it.each<[string, object, unknown[][]]>([
  ['wager', { rid: '501', fee: 5 }, [['WAGER', 5], ['POT']]],
  ['wager', { rid: 160, fee: 5 }, []],
  ['send_expression', { r: 501 }, [['EXPRESSION', { r: 501 }]]],
  ['send_expression', { rid: 501, r: 9 }, []],
  ['start_bet', { rid: 160, stime: 30 }, [['START_BET', 30]]],
  ['start_bet', { rid: 501, stime: 30 }, []],
  ['enter_room', { rid: 9, cls: 14 }, [['ENTER_FAST']]],
  ['leave_single', { rid: 9 }, []],
  ['send_available_balance', { rid: 9 }, [['BALANCE']]],
  ['send_available_balance', { rid: 160 }, [['BALANCE'], ['BALANCE_FAST']]],
  ['send_available_balance', { rid: 501 }, []],
])('passes %s with %o only to the room that it is for', (action, data, expected) => {
  expect(say(action, data)).toEqual(expected);
});

it('sends one request to leave until its answer is overdue, and none without a room', () => {
  cards.sendLeave();
  cards.sendLeave();
  betting.sendLeave();
  expect(sent).toEqual([
    ['leave', 501],
    ['leave', 160],
  ]);
  advance(4);
  cards.sendLeave();
  updateLobby({ roomID: 0 });
  cards.sendLeave();
  expect(sent.slice(2)).toEqual([['leave', 501]]);
});

it('hears that the player was sent away, even if the client knows of no room', () => {
  updateLobby({ roomID: 0 });
  expect(say('leave_single', { rid: 9 })).toEqual([['LEAVE']]);
});

it('moves to the room that the service names, but a line for one game only to its own rooms', () => {
  expect(say('switch_room', { room_type: '14_1', r: '161' })).toContainEqual(['SWITCH_FAST', '161']);
  expect(lobby.roomIDFast).toBe(161);
  expect(say('switch_room', { room_type: '5_1', r: 502 })).toEqual([['SWITCH', 502]]);
  expect(lobby).toMatchObject({ roomID: 502, roomIDFast: 161 });
  say('switch_room', { room_type: '5_1' });
  expect(lobby.roomID).toBe(502);
});

it('enters its room again, once, when a phase is over and no message follows', () => {
  vi.spyOn(NetHelper.Instance, 'getConnectState').mockReturnValue(SocketState.OPEN);
  const entries = (seconds: number) => {
    advance(seconds);
    return sent.splice(0);
  };
  const entry = ['enter_room', 501];
  say('wager', { rid: 501, stime: 100, opt_data: { dl: 120 } });
  expect([entries(24), entries(2)]).toEqual([[], [entry]]);
  say('wager', { rid: 501, stime: 126, opt_data: { dl: 120 } });
  expect(entries(60)).toEqual([]);
  say('wager', { rid: 501, stime: 200, opt_data: { dl: 210 } });
  expect(entries(12)).toEqual([]);
  say('wager', { rid: 501, stime: 212 });
  expect([entries(4), entries(2)]).toEqual([[], [entry]]);
});

it('writes into the model that is there when the message comes', () => {
  say('wager', { rid: 501, fee: 5 });
  cards.model = new CardRoom();
  expect(say('wager', { rid: 501, fee: 2 })).toEqual([['WAGER', 2], ['POT']]);
});

it('serves one table at a time, and always the fast rooms over it', () => {
  const next = new CardLine();
  next.Init();
  next.Init();
  expect(say('wager', { rid: 501, fee: 5 })).toHaveLength(2);
  expect([cards.model.pot, next.model.pot]).toEqual([0, 5]);
  // the previous table closes late
  cards.destory();
  expect(connect()).toEqual([
    ['enter_room', 160],
    ['enter_room', 501],
  ]);
  next.destory();
  updateLobby({ roomIDFast: 0 });
  expect([connect(), say('wager', { rid: 501 })]).toEqual([[], []]);
});
