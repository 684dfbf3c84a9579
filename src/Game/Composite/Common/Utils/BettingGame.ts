import type { Point } from '#engine';
import type { SoundPath } from '#src/Game/client/global/enum/game/Const';
import type { PlayMethod } from './CompositeConst';
import type { BettingProxy } from './CompositeProxy';
import type { Coinage } from './coinage';
import type { GameWindow } from './GameWindow';

/** What sets a betting game's table apart from the others', beside its dealer and its looks. */
export interface BettingGame {
  readonly method: PlayMethod;
  /** The line to its room, with the model. */
  readonly proxy: { readonly Instance: BettingProxy };
  readonly coinage: Coinage;
  /** Where a coin lands that is staked on the area. */
  landingOn(area: number): Point;
  /** How many coins are seen on the area. */
  roomOn(area: number): number;
  /** Where the coins of a seat go. */
  headOf(seat: number): Point;
  /** The seats stand still as they throw their coins. */
  readonly isCalm?: boolean;
  /** A deposit is asked for before anything else, and in every kind of room. */
  readonly depositFirst?: boolean;
  /** For the player's own win; none: the usual one. */
  readonly fanfare?: SoundPath;
  /** How its own effects begin, as files below the folder of sounds. */
  readonly effects: readonly string[];
  /** Where one bets once in each betting time: whether the player has. */
  hasBet?(): boolean;
  /** The player's own chips leave all at once. */
  readonly chipsTogether?: boolean;
  readonly rules: GameWindow;
  readonly history: GameWindow;
  /** What analytics calls the table when the shop is opened there; null: it isn't told. */
  readonly shop: string | null;
  /** What the way out does, where it isn't leaving. */
  readonly back?: () => void;
}
