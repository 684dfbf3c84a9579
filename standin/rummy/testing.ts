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
import { Guest, House } from '../testing';
import { type Fields, fields, number } from '../wire';
import { without } from './cards';
import { chooseDiscard, type Hand, isComplete, sorted, wantsOpenCard } from './computer';
import { RummyRoom } from './RummyRoom';
import { ASKED, type Seat } from './table';

/** Messages that aren't about the cards: the client reads them elsewhere. */
const ELSEWHERE: readonly string[] = [S2C.GAME.ROOM_SEND_AVAILABLE_BALANCE, S2C.GAME.VIP_ENTER_ROOM_GROUP];

export function openHouse(seed = 1) {
  const house = new House(seed);
  const { clock, world } = house;
  return { clock, world, invite: (name: string) => house.invite(name, RummyGuest) };
}

/** A player who sees the table through the client's own model, and plays as a person would. */
export class RummyGuest extends Guest {
  model = new RoomModel();

  get room(): RummyRoom {
    const room = this.world.rooms.find(this.roomId);
    if (room instanceof RummyRoom) return room;
    throw new Error('The player sits at no table of rummy');
  }

  get seat(): Seat | undefined {
    return this.room.table.seats.find(({ player, state }) => player === this.player && state !== HAS_LEFT);
  }

  override join(rtype: string) {
    this.model = new RoomModel();
    super.join(rtype);
  }

  switchTable(rtype: string) {
    this.roomId = number(fields(this.ask('Room.switch_room', { rtype })).r);
    this.reload();
  }

  reload() {
    this.model = new RoomModel();
    this.ask('Room.enter_room');
  }

  override receive(name: string, data: Fields) {
    if (!isSameRoom(data.rid ?? data.r, this.roomId)) return;
    super.receive(name, data);
    updateUser({ uid: this.player.uid });
    if (ELSEWHERE.includes(name)) return;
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
