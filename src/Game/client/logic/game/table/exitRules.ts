import { MoneyType, PlayType } from '#src/Game/client/global/enum/game/Game';
import {
  DECLARE,
  EMPTY,
  FINISH,
  HAS_DROPPED,
  MATCH,
  OPEN,
  OUT,
  OVER,
  WAIT,
  WATCHES,
} from '#src/Game/client/global/rounds';
import type { Seat } from '#src/Game/client/model/common/seats';
import { isTournament, type Play } from '#src/Game/client/model/Play';
import { mul } from '#src/Game/fromework/global/TFloat';

// What it costs to leave a table, and what the player is told before.

type Own = Seat | null;
type Phase = number | undefined;

/** Whether the table is waiting for a round. */
const isIdle = (phase: Phase): boolean => phase === EMPTY || phase === WAIT || phase === MATCH;
export const isForMoney = ({ currency }: Play): boolean =>
  currency === MoneyType.CASH || currency === MoneyType.GOLD;

/** What leaving the round costs, in money. */
export function levelRoomScore(play: Play, phase: Phase, own: Own): number {
  return mul(play.base, pointsLost(play, phase, own));
}

function pointsLost({ rate }: Play, phase: Phase, own: Own): number {
  if (phase === FINISH || phase === DECLARE) return rate;
  return Math.ceil(rate / (own?.draw ? 2 : 4));
}

/** An amount, and the id of the text that names what is lost. */
interface Loss {
  readonly num: number;
  readonly text: 'LOSS_POINTS' | 'LOSS_POINTS_OUT' | 'LOSS_CHIPS' | 'LOSS_CHIPS_OUT' | 'LOSS_MONEY';
}

/** What giving up the round costs: points in a pool, chips in deals, else money; undefined for nothing. */
export function lossOf(
  play: Play,
  phase: Phase,
  round: number,
  own: Own,
  others: readonly Seat[],
): Loss | undefined {
  const num = pointsLost(play, phase, own);
  const total = own?.tscore ?? 0;
  if (play.cls === PlayType.RUMMY_POOL) {
    return { num, text: total + num < play.pool_score ? 'LOSS_POINTS' : 'LOSS_POINTS_OUT' };
  }
  if (play.cls === PlayType.RUMMY_DEALS) {
    // among three or more the others play on, and may lose as much
    const [rival, ...more] = others;
    const isLastOfTwo = round >= play.deals_round && more.length === 0;
    const isLost = isLastOfTwo && total - num < (rival?.tscore ?? 0) + num;
    return { num, text: isLost ? 'LOSS_CHIPS_OUT' : 'LOSS_CHIPS' };
  }
  return isForMoney(play) ? { num: mul(play.base, num), text: 'LOSS_MONEY' } : undefined;
}

/**
 * Which warning the player gets before leaving; null if nothing is lost. 'plain' names no price: it isn't
 * money, or it is unknown, as the room isn't listed yet.
 */
export function warningOf(
  play: Play | undefined,
  phase: Phase,
  round: number,
  own: Own,
): 'tournament' | 'money' | 'plain' | null {
  if (isTournament(play?.cls)) {
    const isRunning = phase !== EMPTY && phase !== WAIT && phase !== OVER;
    const isFirst = phase === MATCH && round === 1;
    return isRunning && own && own.res !== OUT && !isFirst ? 'tournament' : null;
  }
  const plays = own && own.state !== WATCHES && own.res === OPEN;
  if (isIdle(phase) || !plays) return null;
  return play && isForMoney(play) ? 'money' : 'plain';
}

/** The player holds no cards that could still win. */
export function isFreeToSwitch({ cls }: Play, phase: Phase, own: Own): boolean {
  const isWatching = own?.state === WATCHES;
  if (isWatching && !isTournament(cls)) return true;
  if (isIdle(phase) || own?.state === HAS_DROPPED) return true;
  return phase === FINISH && own?.res !== OPEN;
}
