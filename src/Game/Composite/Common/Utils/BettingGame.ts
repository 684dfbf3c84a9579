import type { Point } from '#engine';
import type { SoundPath } from '#src/Game/client/global/enum/game/Const';
import type { PlayMethod } from './CompositeConst';
import type { BettingProxy } from './CompositeProxy';
import type { Coinage } from './coinage';
import type { GameWindow } from './GameWindow';

/** What differs from one betting game to the next, besides the dealer and the looks of the table. */
export interface BettingGame {
  readonly method: PlayMethod;
  /** The line to its room, with the model. */
  readonly proxy: { readonly Instance: BettingProxy };
  readonly coinage: Coinage;
  /** Where a coin lands that is staked on the area; another place each time. */
  landingOn(area: number): Point;
  /** How many coins the area has room for. */
  roomOn(area: number): number;
  /** Where coins for the seat fly to. */
  headOf(seat: number): Point;
  /** The seats stand still as they throw their coins. */
  readonly isCalm?: boolean;
  /** Any tap on an area asks players without a deposit for one, even in free rooms or between bets. */
  readonly depositFirst?: boolean;
  /** The sound of the player's own win, where it isn't the usual one. */
  readonly fanfare?: SoundPath;
  /** How the paths of the game's own sounds begin, below the folder of sounds. */
  readonly effects: readonly string[];
  /** Only for games with a single bet in each betting time: whether the player has placed it. */
  hasBet?(): boolean;
  /** The chips of one bet of the player fly all at once, not one after the other. */
  readonly chipsTogether?: boolean;
  readonly rules: GameWindow;
  readonly history: GameWindow;
  /** The table's name for analytics when the player opens the shop there; null: nothing is reported. */
  readonly shop: string | null;
  /** What the back button does, where it doesn't leave the room at once. */
  readonly back?: () => void;
}
