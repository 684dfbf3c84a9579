import { ErrorCode, MoneyType, PlayType } from '#src/Game/client/global/enum/game/Game';
import { betting } from './betting/BettingRoom';
import { blast } from './blast/BlastRoom';
import type { RoomType } from './catalogue';
import { fastRooms } from './fast/FastRoom';
import { ludo } from './ludo/LudoRoom';
import { balanceOf, type Player, type Thousandths } from './players';
import { rummy } from './rummy/RummyRoom';
import { slot777 } from './slot/SlotRoom';
import { teenPatti } from './teenPatti/TeenPattiRoom';
import type { Fields } from './wire';
import { Refusal, type World } from './world';

/** A game whose rooms run here. */
export interface Game {
  readonly classes: readonly PlayType[];
  /** The balance that a player needs to come in. */
  entryOf(type: RoomType): Thousandths;
  open(world: World, id: number, type: RoomType, close: () => void): Room;
}

const allGames: readonly Game[] = [rummy, teenPatti, betting, blast, fastRooms, slot777, ludo];

/** A running room; `GameRoom` has what all games share. */
export interface Room {
  readonly id: number;
  readonly type: RoomType;
  /** Whether there is a place for the player. */
  isOpenTo(player: Player): boolean;
  sit(player: Player): void;
  /** Whether the player has left bets here that are still running. */
  awaits?(player: Player): boolean;
  /** Whether asking for a `wanted` room leads back here; without one, whether leaving costs something. */
  holds(player: Player, wanted?: RoomType): boolean;
  leave(player: Player): void;
  /** What the running or the next round may still take from the player. */
  mayCost(player: Player): Thousandths;
  /** Handles what a player in the room asks for; the answers go out as messages. */
  request(player: Player, action: string, data: Fields): void;
  /** Called when a deposit that the player has ordered in this room is paid. */
  credited?(player: Player): void;
  /** Called when such a deposit has failed. */
  uncredited?(player: Player): void;
  /** Ends the running phase at once, as if its time were up. */
  hurry(): void;
  /** Closes the room without telling its players. */
  close(): void;
  readonly commands: Commands;
}

/** A room's own commands for development and tests, by name. */
export type Commands = Readonly<Record<string, (order: Fields) => void>>;

/** Besides one table, a player may sit in one room of each of these groups. */
const besideTables: readonly (readonly PlayType[])[] = [
  [PlayType.GAME_RB_FAST, PlayType.GAME_LOTO_FAST],
  [PlayType.GAME_SLOT_777],
];
const placeOf = (cls: PlayType) => besideTables.find((classes) => classes.includes(cls));

/** The rooms in which somebody plays. */
export class Rooms {
  private readonly running = new Map<number, Room>();
  private opened = 0;

  constructor(private readonly games = allGames) {}

  runs(cls: PlayType): boolean {
    return this.games.some(({ classes }) => classes.includes(cls));
  }

  find(id: number): Room | undefined {
    return this.running.get(id);
  }

  all(player: Player): Room[] {
    return [...player.rooms.values()].flatMap((id) => this.find(id) ?? []);
  }

  /** Cash that the player can spend; games hold back what they may still cost. */
  free(player: Player): Thousandths {
    return balanceOf(player, MoneyType.CASH) - this.frozen(player);
  }
  private frozen(player: Player): Thousandths {
    const rooms = this.all(player).filter(({ type }) => type.currency === MoneyType.CASH);
    return rooms.reduce((sum, room) => sum + room.mayCost(player), 0);
  }

  /** Refuses a bet that is higher than the player's free cash. */
  demand(player: Player, bet: Thousandths) {
    if (this.free(player) < bet)
      throw new Refusal(ErrorCode.USER_CURRENCY_ERROR_FROZEN, { d: this.frozen(player) });
  }

  /** The room that the player would give up for one of this class. */
  heldFor(player: Player, cls: PlayType): Room | undefined {
    return this.all(player).find(({ type }) => placeOf(type.cls) === placeOf(cls));
  }

  /** Gives the player a place; undefined if no game runs rooms of this type. */
  join(world: World, player: Player, type: RoomType): Room | undefined {
    const game = this.games.find(({ classes }) => classes.includes(type.cls));
    if (!game) return undefined;
    const left = this.heldFor(player, type.cls);
    left?.leave(player);
    if (balanceOf(player, type.currency) < game.entryOf(type))
      throw new Refusal(ErrorCode.USER_CURRENCY_ERROR);
    const fitting = [...this.running.values()].filter(
      (room) => room !== left && room.type === type && room.isOpenTo(player),
    );
    const room = fitting.find((each) => each.awaits?.(player)) ?? fitting[0] ?? this.open(world, game, type);
    room.sit(player);
    player.rooms.set(type.cls, room.id);
    return room;
  }

  close() {
    for (const room of this.running.values()) room.close();
  }

  /** Begins with the class plus two, by which the client tells apart the rooms beside its table. */
  newId(cls: PlayType): number {
    return (cls + 2) * 1_000_000 + ++this.opened;
  }

  private open(world: World, game: Game, type: RoomType): Room {
    const id = this.newId(type.cls);
    const room = game.open(world, id, type, () => this.running.delete(id));
    this.running.set(id, room);
    return room;
  }
}
