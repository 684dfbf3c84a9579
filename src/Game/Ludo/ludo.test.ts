import { beforeEach, describe, expect, it, test, vi } from 'vitest';
import {
  app,
  assets,
  type Component,
  loop,
  type Node,
  pressKey,
  type Seconds,
  scenes,
  tweens,
} from '#engine';
import { type EmptyLobby, emptyLobby, lateResource, shown, withoutResource } from '#src/headless/emptyLobby';
import { advance, settled, tap } from '#src/headless/testing';
import { LudoRoom as Room } from '../../../standin/ludo/LudoRoom';
import { places, Step } from '../../../standin/ludo/table';
import { House, Visitor } from '../../../standin/testing';
import type { Fields } from '../../../standin/wire';
import { Alert } from '../client/component/pop/Alert';
import { Scene } from '../client/global/enum/game/Const';
import { ErrorCode } from '../client/global/enum/game/Game';
import { MATCH, TURNS } from '../client/global/rounds';
import { ErrorModel } from '../client/model/ErrorModel';
import { LobbyModel } from '../client/model/LobbyModel';
import { lobby } from '../client/model/lobby';
import { updateUser, user } from '../client/model/user';
import { EventHelper } from '../fromework/global/event/EventHelper';
import { AudioHelper } from '../fromework/helper/AudioHelper';
import { NetHelper } from '../fromework/net/NetHelper';
import { NetState } from '../fromework/net/NetState';
import { SocketState } from '../fromework/net/NetWebSocket';
import { LuDoGameOver } from './LuDoGameOver';
import { LuDoHelper } from './LuDoHelper';
import { MenuLayer } from './MenuLayer';
import { type Piece, pieces } from './moves';
import { Player } from './Player';
import { placeOf } from './paths';
import { Seting } from './Seting';
import { scheduleTask } from './scheduleTask';
import { WaitDice } from './WaitDice';

/** The client's table, connected to a real room of the service. Both go by the same time. */
let client: EmptyLobby;
let house: House;
let guest: Visitor;
/** No message gets through, in either direction. */
let isCut: boolean;
/** The service is too busy to show the table. */
let isBusy: boolean;

const hear = (name: string, data: Fields) => EventHelper.Instance.Net.emit(`S2C_${name}`, data);
const sent = (action: string) => client.sent.filter(([name]) => name === `Room.${action}`).map(([, d]) => d);
const part = <T extends Component>(type: abstract new () => T): T => {
  const found = scenes.current.getBelow(type);
  if (!found) throw new Error(`no ${type.name}`);
  return found;
};
const room = (): Room => {
  const [found] = house.world.rooms.all(guest.player);
  if (!(found instanceof Room)) throw new Error('the player has no table');
  return found;
};
const named = (name: string): Node => {
  const found = scenes.current.names().get(name);
  if (!found) throw new Error(`no node ${name}`);
  return found;
};

async function sitDown(rtype = '50_1_4_1000', before = () => {}): Promise<void> {
  client = await emptyLobby();
  isCut = isBusy = false;
  house = new House(3);
  guest = house.invite('Asha', Visitor);
  const { uid, token } = guest.player;
  updateUser({ uid, token });
  vi.spyOn(NetHelper.prototype, 'getConnectState').mockImplementation(() =>
    isCut ? SocketState.CLOSED : SocketState.OPEN,
  );
  vi.spyOn(NetHelper.prototype, 'send').mockImplementation(({ m, f, d }) => {
    client.sent.push([`${m}.${f}`, d]);
    if (isCut) return;
    const isRefused = isBusy && f === 'enter_room';
    const answer = isRefused ? ErrorCode.SERVER_BUSY : guest.ask(`${m}.${f}`, Object(d));
    if (typeof answer === 'number') hear('System_err', { c: answer, r: lobby.roomID_ludo });
    if (f === 'switch_room') guest.roomId = Number(Object(answer).r);
    if (typeof answer === 'object') hear(`${m}_${f}`, Object(answer));
  });
  ErrorModel.Instance.Init();
  before();
  guest.join(rtype);
  assets.openScene(Scene.Ludo);
  await settled();
  play(0.1);
  await settled();
}

function cut(): void {
  isCut = true;
  guest.receive = () => {};
}
function play(seconds: Seconds): void {
  for (let n = Math.round(seconds * 60); n > 0; n--) {
    house.clock.advance(1000 / 60);
    advance(1 / 60);
  }
}
function until(holds: () => boolean): void {
  for (let n = 0; !holds(); n++) {
    if (n > 30_000) throw new Error(`never came: ${holds}`);
    play(1 / 60);
  }
}
/** Plays until the player may roll. */
function turn(): void {
  const { table } = room();
  until(() => table.step === Step.ROLL && table.current?.player === guest.player);
  until(() => named('kuang').running);
}
/** Rolls and moves. */
function move(point: number, piece: Piece): void {
  room().play.wanted = [point];
  tap(part(WaitDice).seats[0]!.kuang);
  play(1.1);
  tap(own(piece).chess_down);
}
const own = (piece: Piece) => part(Player).chessAll[pieces.indexOf(piece)]!;
const put = (uid: number, tokens: Partial<Record<Piece, number>>) => room().commands.place?.({ uid, tokens });

/** Where each token stands, by seat: its cell, or 0 in the yard. */
const onBoard = () =>
  part(Player).chessAll.map(({ seat, node, yard }) => {
    const isAt = ({ x, y }: { x: number; y: number }) => Math.hypot(node.x - x, node.y - y) < 1;
    if (isAt(yard)) return 0;
    return Array.from({ length: 57 }, (_, i) => i + 1).find((index) => isAt(placeOf(seat, index)));
  });
const inRoom = () => {
  const seats = places(room().table);
  const me = seats.findIndex((seat) => seat?.player === guest.player);
  return [0, 1, 2, 3].flatMap((seat) => {
    const tokens = seats[(me + seat) % 4]?.tokens;
    return pieces.map((piece) => tokens?.[piece] ?? 0);
  });
};
const inModel = () =>
  part(Player).chessAll.map(({ seat, piece }) => LuDoHelper.Instance.playerAt(seat)?.[piece]);

describe('a game', () => {
  beforeEach(() => sitDown());

  it('counts down when the table is full, and offers "surrender" once the first turn begins', async () => {
    expect([named('toast').active, named('surrender').active]).toEqual([true, false]);
    until(() => room().table.state === MATCH);
    await settled();
    expect([named('toast').active, named('countDown').running]).toEqual([false, true]);
    until(() => room().table.step === Step.ROLL);
    expect([scenes.current.names().has('Cdown'), named('surrender').active]).toEqual([false, true]);
  });

  it.each([
    ['the highest first roll', [3, 5, 2, 6], 3],
    ['of equal rolls, that of the lowest id', [4, 6, 6, 1], 1],
  ])('is begun by the player with this roll: %s', (_, rolls, first) => {
    const { table, play: dice } = room();
    until(() => table.state === MATCH);
    dice.wanted = rolls;
    const { seats } = part(WaitDice);
    until(() => seats.some(({ userFg }) => userFg.active));
    const shown = LuDoHelper.Instance.getTableUidByIndex(seats.findIndex(({ userFg }) => userFg.active));
    until(() => table.step === Step.ROLL);
    const uids = table.seats.map(({ uid }) => uid).sort((a, b) => a - b);
    expect([shown, table.current?.uid]).toEqual([uids[first], uids[first]]);
  });

  it('marks whose turn it is and what is to be done, with a ring that runs out', () => {
    /** What shows beside the board, by seat. */
    const marks = () =>
      part(WaitDice).seats.map(({ kuang, jiantou, homeFg, TurnLight, daojishi, timeLabel }) => {
        const shown = { frame: kuang, arrow: jiantou, yard: homeFg, light: TurnLight };
        const names = Object.entries(shown).flatMap(([name, node]) => (node.active ? [name] : []));
        const ring = daojishi.node.active ? [(-daojishi.fillRange).toFixed(2), timeLabel.text] : [];
        return [...names, ...ring].join(' ');
      });
    const others = ['', '', ''];
    turn();
    play(1);
    expect(marks()).toEqual(['frame arrow yard light 0.90 9', ...others]);
    play(3);
    expect(marks()).toEqual(['frame arrow yard light 0.60 6', ...others]);
    // the line was cut
    EventHelper.Instance.Global.emit(NetState.NET_WEBSOCKET_CONNECT_OPEN);
    play(1);
    expect(marks()).toEqual(['frame arrow yard light 0.50 6', ...others]);
    room().play.wanted = [3, 3];
    put(user.uid, { A: 5 });
    tap(part(WaitDice).seats[0]!.kuang);
    play(0.1);
    expect(marks()).toEqual(['yard', ...others]);
    play(1.2);
    expect(marks()).toEqual(['yard light 0.97 10', ...others]);
    tap(own('A').chess_down);
    play(0.1);
    expect(marks()).toEqual(['', ...others]);
    until(() => room().table.step === Step.ROLL);
    play(0.1);
    expect(marks()).toEqual(['', 'frame arrow yard light 0.99 10', '', '']);
  });

  it('walks a token cell by cell, and asks for the next roll after a six', () => {
    turn();
    move(6, 'B');
    until(() => room().table.step === Step.ROLL);
    expect([sent('draw'), sent('discard')]).toEqual([
      [{ u: user.uid, r: lobby.roomID_ludo }],
      [{ u: user.uid, r: lobby.roomID_ludo, piece_name: 'B' }],
    ]);
    turn();
    move(3, 'B');
    const cells = new Set<number | undefined>();
    for (let n = 0; n < 90; n++) {
      play(1 / 60);
      cells.add(onBoard()[1]);
    }
    cells.delete(undefined);
    expect([...cells]).toEqual([1, 2, 3, 4]);
    const last = sent('chess_jump_finish').at(-1);
    expect(last).toEqual({ u: user.uid, r: lobby.roomID_ludo, is_ai: 0 });
  });

  it('turns a token back that rolls past the goal, and shrinks tokens that share a cell', () => {
    turn();
    put(user.uid, { A: 55, B: 55, C: 53 });
    play(0.1);
    const scales = () => pieces.map((piece) => own(piece).chess.node.scale);
    expect(scales()).toEqual([0.65, 0.65, 1, 1]);
    until(() => named('kuang').running);
    move(4, 'A');
    play(2);
    expect([onBoard().slice(0, 4), scales()]).toEqual([
      [55, 55, 53, 0],
      [0.65, 0.65, 1, 1],
    ]);
    turn();
    move(4, 'C');
    play(2);
    expect([onBoard().slice(0, 4), scales()]).toEqual([
      [55, 55, 57, 0],
      [0.65, 0.65, 0.65, 1],
    ]);
  });

  it('sends a hit token home, and gives the player who hit it another turn', () => {
    turn();
    const [me, other] = [places(room().table).findIndex((seat) => seat?.player), 1];
    const victim = places(room().table)[(me + other) % 4]!;
    put(victim.uid, { D: 4 });
    put(user.uid, { A: 13 + 2 });
    until(() => named('kuang').running);
    move(2, 'A');
    until(() => onBoard()[7] !== 4);
    expect([onBoard()[0], named('zha').running]).toEqual([17, true]);
    play(0.5);
    expect(onBoard()[7]).toBe(0);
    until(() => named('kuang').running);
    expect(room().table.current?.player).toBe(guest.player);
  });

  it('sends a token home that is hit while it still walks, as when a stalled line delivers both moves at once', () => {
    turn();
    const { table, play: dice } = room();
    const me = places(table).findIndex((seat) => seat?.player);
    put(places(table)[(me + 1) % 4]!.uid, { A: 7 });
    put(user.uid, { A: 13 + 3 });
    until(() => named('kuang').running);
    dice.wanted = [5, 1];
    tap(part(WaitDice).seats[0]!.kuang);
    play(1.1);
    const late: [string, Fields][] = [];
    guest.receive = (...message) => void late.push(message);
    tap(own('A').chess_down);
    until(() => inRoom()[0] === 0);
    Reflect.deleteProperty(guest, 'receive');
    for (const message of late) guest.receive(...message);
    advance(4);
    expect(onBoard()).toEqual(inRoom());
  });

  it('shows the tokens where the service has them, after every turn of a whole game', () => {
    const { table } = room();
    const rolled = new Set<unknown>();
    until(() => table.step === Step.ROLL);
    for (const { uid } of table.seats) put(uid, { A: 40, B: 44, C: 1, D: 50 });
    while (table.state === TURNS) {
      until(() => table.state !== TURNS || (table.step === Step.ROLL && !rolled.has(table.deadline)));
      if (table.state !== TURNS) break;
      rolled.add(table.deadline);
      play(1.2);
      if (table.step === Step.ROLL) expect([onBoard(), inModel()]).toEqual([inRoom(), inRoom()]);
    }
    expect(rolled.size).toBeGreaterThan(10);
    const shownMoves = sent('chess_jump_finish').map((data) => Object(data));
    expect(new Set(shownMoves.map(({ u }) => u)).size).toBeGreaterThan(1);
    for (const { u, is_ai } of shownMoves) expect(is_ai).toBe(u === user.uid ? 0 : 1);
    play(5);
    expect([onBoard(), inModel()]).toEqual([inRoom(), inRoom()]);
  });

  test.each<[string, () => void]>([
    ['a roll', () => tap(part(WaitDice).seats[0]!.kuang)],
    [
      'a choice',
      () => {
        tap(part(WaitDice).seats[0]!.kuang);
        play(1.5);
      },
    ],
    [
      'a move',
      () => {
        move(3, 'A');
        play(0.5);
      },
    ],
  ])('shows the right state after the connection was lost in the middle of %s', async (_, begin) => {
    turn();
    put(user.uid, { A: 5 });
    until(() => named('kuang').running);
    room().play.wanted = [3, 3];
    begin();
    cut();
    play(4);
    isCut = false;
    Reflect.deleteProperty(guest, 'receive');
    EventHelper.Instance.Global.emit(NetState.NET_WEBSOCKET_CONNECT_OPEN);
    play(1.5);
    const { table } = room();
    expect(onBoard()).toEqual(inRoom());
    if (table.current?.player !== guest.player) return;
    const { kuang } = part(WaitDice).seats[0]!;
    expect([kuang.running, own('A').chess_down.running]).toEqual([
      table.step === Step.ROLL,
      table.step === Step.CHOOSE,
    ]);
  });
});

it('shows what has happened while the table was loading', async () => {
  let arrive = () => {};
  await sitDown('52_1_4_1000', () => (arrive = lateResource('gameLayer')));
  play(60);
  arrive();
  await settled();
  expect([room().table.state, named('toast').active]).toEqual([TURNS, false]);
  expect(onBoard()).toEqual(inRoom());
});

describe('a service that is too busy to show the table', () => {
  beforeEach(async () => {
    await sitDown('50_1_4_1000', cut);
    // until nobody joins any more, as that would bring news of the table
    play(12);
    isCut = false;
    isBusy = true;
    Reflect.deleteProperty(guest, 'receive');
    hear('System_err', { c: ErrorCode.SERVER_BUSY, r: lobby.roomID_ludo });
    play(60);
  });

  it('is asked until the table comes', () => {
    expect(named('Wait').running).toBe(true);
    isBusy = false;
    play(40);
    expect([onBoard(), named('Wait').running]).toEqual([inRoom(), false]);
  });

  it('does not keep the player from the lobby, which leads back to the running game', async () => {
    LobbyModel.Instance.Init();
    client.sent.length = 0;
    play(1.1);
    pressKey('Escape');
    await settled();
    const asked = client.sent.map(([name]) => name).filter((name) => /leave|get_rooms/.test(name));
    expect([scenes.current.name, ...asked]).toEqual(['Lobby', 'Room.leave', 'Lobby.get_rooms']);
    // leaving would have cost the stake
    hear('Lobby_get_rooms', { r_cls: { 50: room().id } });
    await settled();
    expect(scenes.current.name).toBe('Ludo');
  });
});

test.each<[string, () => void]>([
  ['there is no table to lay', () => withoutResource('gameLayer')],
  ['the room never answers', cut],
])('leads back to the lobby when %s', async (_, fail) => {
  await sitDown('50_1_4_1000', fail);
  play(15);
  await settled();
  expect([scenes.current.name, lobby.roomID_ludo]).toEqual(['Lobby', 0]);
});

describe('the table', () => {
  beforeEach(() => sitDown());
  const alert = async (answer: 'LeftButton' | 'RightButton') => {
    await settled();
    play(0.2);
    const { Content, [answer]: button } = shown({ ...client, top: named('TopLayer') }, Alert);
    const { text } = Content;
    tap(button);
    play(0.3);
    return text;
  };
  const whereItLeads = async () => {
    await settled();
    play(0.1);
    return [scenes.current.name, lobby.roomID_ludo];
  };

  it('asks before a surrender, which takes the tokens and the button away', async () => {
    turn();
    hear('Room_drop', { rid: lobby.roomID_ludo, uid: LuDoHelper.Instance.getTableUidByIndex(2) });
    tap(named('surrender'));
    expect(await alert('LeftButton')).toContain('Are you sure you want to surrender?');
    // the surrender holds for the rest of the game
    hear('Room_autoplay', { rid: lobby.roomID_ludo, uid: user.uid, auto: false });
    const [seat] = part(WaitDice).seats;
    expect([sent('drop').length, named('surrender').active, seat!.dabaiqi.node.active]).toEqual([
      1,
      false,
      true,
    ]);
    expect(pieces.filter((piece) => own(piece).node.active)).toEqual([]);
    // there is nothing left to lose
    tap(named('Menu_Menu_Icon'));
    tap(named('LeaveNode'));
    play(0.1);
    expect([sent('leave'), await whereItLeads()]).toEqual([
      [{ u: user.uid, r: expect.anything(), t: user.token }],
      ['Lobby', 0],
    ]);
  });

  it('lets the player take over from the automatic play by a touch anywhere', () => {
    turn();
    until(() => named('AI_UI').active);
    expect(part(WaitDice).seats[0]!.ai_icon.active).toBe(true);
    tap({ x: 900, y: 600 });
    expect([sent('autoplay').length, named('AI_UI').active]).toEqual([1, false]);
  });

  it('switches to a new table, once the player has agreed to lose this game', async () => {
    turn();
    move(6, 'A');
    until(() => onBoard()[0] === 1);
    const before = lobby.roomID_ludo;
    tap(named('Menu_Menu_Icon'));
    for (let taps = 0; taps < 3; taps++) tap(named('SwitchNode'));
    expect([sent('switch_room'), await alert('LeftButton')]).toEqual([
      [],
      expect.stringContaining('If you switch tables, you lose the game'),
    ]);
    expect([sent('switch_room').length, lobby.roomID_ludo === before]).toEqual([1, false]);
    expect(sent('enter_room').at(-1)).toEqual({ u: user.uid, r: lobby.roomID_ludo });
    expect([named('toast').active, onBoard()]).toEqual([true, Array(16).fill(0)]);
    turn();
  });

  test.each<[string, string, Fields, boolean]>([
    ["the end of the player's room", 'Room_dismiss_room', {}, true],
    ['the end of another room', 'Room_dismiss_room', { rid: 7 }, false],
    ["the player's own leaving", 'Room_leave', { uid: 'own' }, true],
    ["another player's leaving", 'Room_leave_single', { uid: 7 }, false],
    ['a seat that is lost', 'System_err', { c: 106, r: 'own' }, true],
    ['a refusal that concerns a fast room', 'System_err', { c: 104, r: 15_000_001 }, false],
  ])("leads to the lobby only if the player's seat is gone: %s", async (_, message, data, leaves) => {
    const told = { rid: lobby.roomID_ludo, ...data };
    hear(message, {
      ...told,
      ...(data.uid === 'own' && { uid: user.uid }),
      ...(data.r === 'own' && { r: lobby.roomID_ludo }),
    });
    const [scene] = await whereItLeads();
    expect([scene, named(leaves ? 'UILayer' : 'userChess').running]).toEqual([
      leaves ? 'Lobby' : 'Ludo',
      true,
    ]);
  });

  it('ranks the players at the end, and goes on to the next game by itself', async () => {
    turn();
    put(user.uid, { A: 57, B: 57, C: 57, D: 55 });
    until(() => named('kuang').running);
    move(2, 'D');
    until(() => guest.news('rank').length > 0);
    await settled();
    const { items, BTN_TIME } = part(LuDoGameOver);
    expect(items.map(({ User_Source }) => User_Source.text)).toEqual(['+3', '-1', '-1', '-1']);
    play(0.1);
    expect(BTN_TIME.text).toBe('9');
    play(9);
    expect([sent('ready').length, scenes.current.getBelow(LuDoGameOver)]).toEqual([1, null]);
    until(() => room().table.state === MATCH);
    expect(onBoard()).toEqual(Array(16).fill(0));
  });

  it('after a game on auto play, leads to the lobby unless the player chooses to go on', async () => {
    const endAway = async () => {
      turn();
      hear('Room_autoplay', { rid: lobby.roomID_ludo, uid: user.uid, auto: true });
      hear('Room_rank', { rid: lobby.roomID_ludo, rank_info: [{ name: 'Asha', res: 0, tscore: 5 }] });
      await settled();
    };
    await endAway();
    tap(named('BTN_CONTINUE'));
    expect(sent('ready')).toHaveLength(1);
    await endAway();
    play(10);
    expect([sent('ready').length, await whereItLeads()]).toEqual([1, ['Lobby', 0]]);
  });

  it.each([
    [0, true],
    [1, false],
  ])('has the lobby tell the result to a player who saw it for %s s: %s', async (seconds, isTold) => {
    hear('Room_rank', { rid: lobby.roomID_ludo, rank_info: [{ name: 'Asha', res: 0, tscore: 5 }] });
    await settled();
    play(seconds);
    hear('Room_leave_single', { rid: lobby.roomID_ludo, uid: user.uid });
    expect(LobbyModel.Instance.isTableLost).toBe(isTold);
  });

  it('has the lobby say nothing to a player who leaves while their last token walks home', () => {
    turn();
    put(user.uid, { A: 57, B: 57, C: 57, D: 51 });
    until(() => named('kuang').running);
    move(6, 'D');
    play(0.5);
    tap(named('Menu_Menu_Icon'));
    tap(named('LeaveNode'));
    expect([sent('leave').length, LobbyModel.Instance.isTableLost]).toEqual([1, false]);
  });

  it('has the lobby say nothing to a player who gives up against the last opponent', async () => {
    turn();
    const others = room().table.seats.filter(({ player }) => !player);
    for (const seat of others.slice(1)) room().play.giveUp(seat);
    tap(named('Menu_Menu_Icon'));
    tap(named('LeaveNode'));
    await alert('LeftButton');
    expect([sent('leave').length, LobbyModel.Instance.isTableLost]).toEqual([1, false]);
  });

  it('offers a deposit to a player who cannot pay for another game', async () => {
    hear('Room_rank', { rid: lobby.roomID_ludo, rank_info: [{ name: 'Asha', res: 0, tscore: 5 }] });
    await settled();
    hear('Room_need_recharge', {});
    tap(named('BTN_CONTINUE'));
    expect([await alert('RightButton'), sent('ready'), await whereItLeads()]).toEqual([
      expect.stringContaining('enough money'),
      [],
      ['Lobby', 0],
    ]);
  });

  it('turns music and effects off and on, each by its own volume', async () => {
    const { Instance } = AudioHelper;
    tap(named('Menu_Menu_Icon'));
    tap(named('SetingNode'));
    await settled();
    Object.assign(Instance, { bgmVolume: 0, effectVolume: 1 });
    part(Seting).onSoundClicked();
    expect([Instance.bgmVolume, Instance.effectVolume, named('Off_State').active]).toEqual([1, 0, true]);
    part(Seting).onSoundClicked();
    expect([Instance.bgmVolume, Instance.effectVolume, named('ON_State').active]).toEqual([0, 1, true]);
  });

  it.each([
    ['another table', () => {}],
    ['another table, before the client was restarted', () => AudioHelper.Instance.init()],
  ])('turns music and effects on again that were switched off at %s', async (_, startAgain) => {
    const { Instance } = AudioHelper;
    Instance.turnOff();
    startAgain();
    tap(named('Menu_Menu_Icon'));
    tap(named('SetingNode'));
    await settled();
    play(0.1);
    expect(named('ON_State').active).toBe(true);
    part(Seting).onSoundClicked();
    expect([Instance.valid, Instance.bgmVolume, Instance.effectVolume]).toEqual([true, 1, 1]);
  });

  it('opens the rules at their first page, and the menu closes by a tap beside it', () => {
    tap(named('Menu_Menu_Icon'));
    expect(part(MenuLayer).Menu_Bg.active).toBe(true);
    tap({ x: 900, y: 100 });
    expect(part(MenuLayer).Menu_Bg.active).toBe(false);
    tap(named('MenuInfo'));
    play(0.1);
    expect(named('gameInfo').running).toBe(true);
  });

  it('plays a first turn from sample messages, without a service', () => {
    guest.receive = () => {};
    const task = new scheduleTask();
    task.sendStartGame();
    task.sendDiceMatch();
    play(4);
    task.sendTurnThrow();
    expect(named('kuang').running).toBe(true);
    task.sendRoomDraw();
    play(1.1);
    expect(pieces.filter((piece) => own(piece).chess_down.running)).toEqual(['A', 'D']);
    task.sendChoiceMove();
    task.sendChoiceMove3();
    play(1);
    expect(onBoard().slice(0, 4)).toEqual([1, 0, 1, 0]);
  });

  it('leaves nothing behind, however often the player comes back to it', () => {
    const count = (node: Node): number => node.children.reduce((sum, child) => sum + count(child), 1);
    const round = () => {
      app.emit('shown', undefined);
      advance(3);
      return [count(scenes.stage), loop.timerCount, tweens.count];
    };
    turn();
    round();
    const before = round();
    for (let n = 0; n < 10; n++) round();
    expect(round()).toEqual(before);
  });
});
