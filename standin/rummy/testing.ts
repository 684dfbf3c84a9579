import { checkWild } from '#src/Game/client/global/cards';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import {
  DEAL,
  DECLARE,
  FINISH,
  HAS_LEFT,
  MATCH,
  OPEN,
  SPLIT,
  TOSS,
  TURNS,
} from '#src/Game/client/global/rounds';
import { isSameRoom } from '#src/Game/client/model/lobby';
import { perform } from '#src/Game/client/model/RoomLine';
import { RoomModel } from '#src/Game/client/model/RoomModel';
import { roomMessages } from '#src/Game/client/model/roomMessages';
import { updateUser } from '#src/Game/client/model/user';
import { seeded } from '#src/headless/testing';
import { HandClock } from '../clock';
import { controllers } from '../controllers';
import { type Player, Players } from '../players';
import { Rooms } from '../rooms';
import { type Fields, fields, number } from '../wire';
import { Call, Refusal, settle, type World } from '../world';
import { without } from './cards';
import { chooseDiscard, type Hand, isComplete, sorted, wantsOpenCard } from './computer';
import { RummyRoom } from './RummyRoom';
import { ASKED, type Seat } from './table';

/** A service without a network, whose clock stands still. */
export function openHouse(seed = 1) {
  const clock = new HandClock();
  const guests: Guest[] = [];
  const world: World = {
    clock,
    random: seeded(seed),
    players: new Players(),
    rooms: new Rooms(),
    deposits: new Map(),
    update: '',
    news: '',
    allGames: false,
    log(line) {
      throw new Error(line);
    },
    push(controller, action, data, player) {
      const sent = fields(JSON.parse(JSON.stringify(data)));
      for (const guest of guests) {
        if (guest.player === player) guest.receive(`S2C_${controller}_${action}`, sent);
      }
    },
  };
  const invite = (name: string): Guest => {
    const guest = new Guest(world, world.players.login(name));
    guests.push(guest);
    return guest;
  };
  return { clock, world, invite };
}

/** A player who sees the table through the client's own model, and plays as a person would. */
export class Guest {
  model = new RoomModel();
  roomId = 0;
  readonly heard: { name: string; data: Fields }[] = [];

  constructor(
    private readonly world: World,
    readonly player: Player,
  ) {}

  get room(): RummyRoom {
    const room = this.world.rooms.find(this.roomId);
    if (room instanceof RummyRoom) return room;
    throw new Error('The player sits at no table of rummy');
  }

  get seat(): Seat | undefined {
    return this.room.table.seats.find(({ player, state }) => player === this.player && state !== HAS_LEFT);
  }

  /** The messages of this action, the last one last. */
  news(action: string): Fields[] {
    return this.heard.filter(({ name }) => name === `S2C_Room_${action}`).map(({ data }) => data);
  }

  /** The answer's data, or the code of a refusal. */
  ask(request: string, data: Fields = {}): unknown {
    const [controller = '', action = ''] = request.split('.');
    const all = { u: this.player.uid, t: this.player.token, r: this.roomId, ...data };
    const call = new Call(this.world, all, '', this.player);
    const answer = settle(request, controllers[controller]?.[action], call);
    return answer instanceof Refusal ? answer.code : answer;
  }

  join(rtype: string) {
    this.roomId = number(fields(this.ask('Lobby.join', { rtype })).r);
    this.reload();
  }

  switchTable(rtype: string) {
    this.roomId = number(fields(this.ask('Room.switch_room', { rtype })).r);
    this.reload();
  }

  reload() {
    this.model = new RoomModel();
    this.ask('Room.enter_room');
  }

  receive(name: string, data: Fields) {
    if (!isSameRoom(data.rid ?? data.r, this.roomId)) return;
    this.heard.push({ name, data });
    updateUser({ uid: this.player.uid });
    if (name === S2C.GAME.ROOM_SEND_AVAILABLE_BALANCE) return;
    const message = roomMessages[name];
    if (!message) throw new Error(`The client knows no message ${name}`);
    perform(message, this.model, data);
  }

  /** Does what the table waits for. */
  act() {
    updateUser({ uid: this.player.uid });
    this.acts[this.model.optData.state ?? 0]?.();
  }

  private readonly acts: Readonly<Record<number, () => void>> = {
    [MATCH]: () => {
      const seat = this.model.allUserData.getUserData(this.player.uid);
      if (seat?.rejoin) this.ask('Room.rejoin');
      if (this.model.roomData.ready_switch && seat?.confirm_state !== 4) this.ask('Room.ready');
    },
    [TOSS]: () => this.ask('Room.order_confirm'),
    [DEAL]: () => this.ask('Room.card_confirm', { dc: this.groups }),
    [TURNS]: () => {
      if (this.model.checkDraw()) this.draw();
      else if (this.model.checkDiscard()) this.discard();
    },
    [FINISH]: () => this.model.checkOptUser() && this.ask('Room.declear', { dc: this.groups }),
    [DECLARE]: () => {
      const seat = this.model.allUserData.getUserData(this.player.uid);
      if (this.model.checkSelfState() && seat?.res === OPEN) this.ask('Room.declear', { dc: this.groups });
    },
    [SPLIT]: () => {
      const row = this.model.splitDataMap.get(this.player.uid);
      if (row?.accepted === ASKED) this.ask('Room.split', { s: 1 });
    },
  };

  private get hand(): Hand {
    const { roomData, handCards } = this.model;
    return { cards: handCards, wild: roomData.xcard ?? 0, maxScore: 80, handSize: roomData.mcard ?? 13 };
  }
  private get groups() {
    return sorted(this.hand);
  }

  private draw() {
    const top = this.model.optData.last?.at(-1) ?? 0;
    const wantsOpen = !checkWild(top, this.hand.wild) && wantsOpenCard(this.hand, top);
    this.ask('Room.draw', { dt: wantsOpen ? 1 : 0 });
  }

  private discard() {
    const card = chooseDiscard(this.hand);
    const rest = { ...this.hand, cards: without(this.hand.cards, card) };
    this.ask(isComplete(rest) ? 'Room.finish' : 'Room.discard', { c: card, dc: sorted(rest) });
  }
}
