import { MoneyType, PlayType } from '#src/Game/client/global/enum/game/Game';
import { LUDO, RUMMY, TEEN_PATTI } from '#src/Game/client/global/games';
import type { Player } from '../players';
import { progressOf } from '../progress';
import type { Call } from '../world';
import { reward } from './rewards';

const { CASH, BONUS } = MoneyType;

/** What a task counts, by the name that the client knows. */
const counters: Readonly<Record<string, (progress: ReturnType<typeof progressOf>) => number>> = {
  login: () => 1,
  play_game_round: ({ rounds }) => rounds,
  bet_amount: ({ bet }) => bet,
  win_amount: ({ won }) => won,
  recharge_amount: ({ deposited }) => deposited,
};

export interface Task {
  readonly type: string;
  /** How much has to be done; amounts in thousandths. */
  readonly target: number;
  readonly desc: string;
  /** The games that count; all if left out. */
  readonly games?: readonly number[];
  /** Where the task's button leads: a game's class, or a negative code of the client's; -4 is the shop. */
  readonly route: number;
  readonly kind: MoneyType;
  /** In units. */
  readonly pays: number;
}

export const login = (pays: number): Task => ({
  type: 'login',
  target: 1,
  desc: 'Log in to the game',
  route: 1,
  kind: CASH,
  pays,
});
/** Added to tasks for games that have practice tables. */
const REAL = " (practice doesn't count)";
const classes = { Rummy: RUMMY, 'Teen Patti': TEEN_PATTI, Ludo: LUDO };
export const play = (rounds: number, game: keyof typeof classes, route: number, pays: number): Task => ({
  type: 'play_game_round',
  target: rounds,
  desc: `Play ${rounds} rounds of ${game}${game === 'Ludo' ? '' : REAL}`,
  games: classes[game],
  route,
  kind: CASH,
  pays,
});
const BETS = [PlayType.GAME_DRAGON_VS_TIGER, PlayType.GAME_ANDARBAHAR, PlayType.GAME_7UP7DOWN];
export const bet = (units: number, pays: number): Task => ({
  type: 'bet_amount',
  target: units * 1000,
  desc: `Bet ${units} in Dragon vs Tiger, Andar Bahar or 7 Up Down`,
  games: BETS,
  route: -2,
  kind: BONUS,
  pays,
});
export const win = (units: number, pays: number): Task => ({
  type: 'win_amount',
  target: units * 1000,
  desc: `Win ${units} in Teen Patti${REAL}`,
  games: TEEN_PATTI,
  route: -1,
  kind: BONUS,
  pays,
});
export const deposit = (units: number, pays: number): Task => ({
  type: 'recharge_amount',
  target: units * 1000,
  desc: `Deposit ${units} in all`,
  route: -4,
  kind: BONUS,
  pays,
});

/** How far the player has come with a task since a moment. */
export function stateOf({ type, target, desc, games, kind, pays }: Task, player: Player, since: number) {
  const unit = counters[type]?.(progressOf(player, { since, games })) ?? 0;
  return {
    type,
    unit,
    times_allowed: target,
    reward_coins: pays * 1000,
    reward_coins_type: kind,
    desc,
    is_completed: unit >= target ? 1 : 0,
  };
}

export const pay = ({ world }: Call, player: Player, { kind, pays }: Pick<Task, 'kind' | 'pays'>) =>
  reward(world, player, 'Task', [[kind, pays * 1000]]);
