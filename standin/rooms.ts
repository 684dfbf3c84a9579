import { ErrorCode, type PlayType } from '#src/Game/client/global/enum/game/Game';
import type { RoomType } from './catalogue';
import { balanceOf, type Player, type Thousandths } from './players';
import { rummy } from './rummy/RummyRoom';
import type { Fields } from './wire';
import { Refusal, type World } from './world';

/** A running table. */
export interface Room {
  readonly id: number;
  readonly type: RoomType;
  /** A newcomer finds a seat. */
  isOpenTo(player: Player): boolean;
  sit(player: Player): void;
  /** The player cannot go without a loss. */
  holds(player: Player): boolean;
  leave(player: Player): void;
  /** What a player at the table asks for; the answers go out as messages. */
  request(player: Player, action: string, data: Fields): void;
}

/** A game whose tables run here. */
export interface Game {
  readonly classes: readonly PlayType[];
  /** What a player must have to sit down. */
  entryOf(type: RoomType): Thousandths;
  open(world: World, id: number, type: RoomType, close: () => void): Room;
}

const games: readonly Game[] = [rummy];

/** The tables at which somebody plays. */
export class Rooms {
  private readonly running = new Map<number, Room>();
  private lastId = 100_000;

  runs(cls: PlayType): boolean {
    return games.some(({ classes }) => classes.includes(cls));
  }

  find(id: number): Room | undefined {
    return this.running.get(id);
  }

  /** The player's table. */
  of(player: Player): Room | undefined {
    return [...player.rooms.values()].map((id) => this.find(id)).find((room) => room !== undefined);
  }

  /** Seats the player, who gives up another table. None: nobody runs tables of this type. */
  join(world: World, player: Player, type: RoomType): Room | undefined {
    const game = games.find(({ classes }) => classes.includes(type.cls));
    if (!game) return undefined;
    const left = this.of(player);
    left?.leave(player);
    if (balanceOf(player, type.currency) < game.entryOf(type))
      throw new Refusal(ErrorCode.USER_CURRENCY_ERROR);
    const isFitting = (room: Room) => room !== left && room.type === type && room.isOpenTo(player);
    const room = [...this.running.values()].find(isFitting) ?? this.open(world, game, type);
    room.sit(player);
    player.rooms.set(type.cls, room.id);
    return room;
  }

  private open(world: World, game: Game, type: RoomType): Room {
    const id = ++this.lastId;
    const room = game.open(world, id, type, () => this.running.delete(id));
    this.running.set(id, room);
    return room;
  }
}
