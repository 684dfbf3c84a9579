import { MoneyType } from '#src/Game/client/global/enum/game/Game';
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

// What it means to go away from a table now.

type Own = Seat | null;
type Phase = number | undefined;

/** Before a round. */
const isIdle = (phase: Phase): boolean => phase === EMPTY || phase === WAIT || phase === MATCH;
export const isForMoney = ({ currency }: Play): boolean =>
  currency === MoneyType.CASH || currency === MoneyType.GOLD;

/** What leaving the round costs. */
export function levelRoomScore({ base = 0, rate = 0 }: Play, phase: Phase, own: Own): number {
  if (phase === FINISH || phase === DECLARE) return mul(base, rate);
  return mul(base, Math.ceil(rate / (own?.draw ? 2 : 4)));
}

/** What the player has to hear before leaving; null: nothing is lost. The price of a room that isn't listed yet is unknown. */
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
