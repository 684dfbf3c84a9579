import { MoneyType, RoomState, UserResult, UserState } from '#src/Game/client/global/enum/game/Game';
import type { Seat } from '#src/Game/client/model/common/seats';
import { isTournament, type Play } from '#src/Game/client/model/Play';
import { mul } from '#src/Game/fromework/global/TFloat';

// What it means to go away from a table now.

type Own = Seat | null;
type Phase = number | undefined;

const {
  ROOM_BASE_STATE_NONE: EMPTY,
  ROOM_BASE_STATE_WAIT: WAIT,
  ROOM_BASE_STATE_MATCH: MATCH,
  ROOM_BASE_STATE_FINISH: FINISH,
  ROOM_BASE_STATE_DECLEAR: DECLARE,
  ROOM_BASE_STATE_END: OVER,
} = RoomState;

/** Before a round. */
const isIdle = (phase: Phase): boolean => phase === EMPTY || phase === WAIT || phase === MATCH;
export const isForMoney = ({ currency }: Play): boolean =>
  currency === MoneyType.CASH || currency === MoneyType.GOLD;

/** What leaving the round costs. */
export function levelRoomScore({ base = 0, rate = 0 }: Play, phase: Phase, own: Own): number {
  if (phase === FINISH || phase === DECLARE) return mul(base, rate);
  return mul(base, Math.ceil(rate / (own?.draw ? 2 : 4)));
}

/** What the player has to hear before leaving; null: nothing is lost. */
export function warningOf(
  play: Play,
  phase: Phase,
  round: number,
  own: Own,
): 'tournament' | 'money' | 'plain' | null {
  if (isTournament(play.cls)) {
    const isRunning = phase !== EMPTY && phase !== WAIT && phase !== OVER;
    const isFirst = phase === MATCH && round === 1;
    return isRunning && own && own.res !== UserResult.ROOM_USER_RESULT_OUT && !isFirst ? 'tournament' : null;
  }
  const plays =
    own && own.state !== UserState.ROOM_USER_STATE_WATCH && own.res === UserResult.ROOM_USER_RESULT_PLAY;
  if (isIdle(phase) || !plays) return null;
  return isForMoney(play) ? 'money' : 'plain';
}

/** The player holds no cards that could still win. */
export function isFreeToSwitch({ cls }: Play, phase: Phase, own: Own): boolean {
  const isWatching = own?.state === UserState.ROOM_USER_STATE_WATCH;
  if (isWatching && !isTournament(cls)) return true;
  if (isIdle(phase) || own?.state === UserState.ROOM_USER_STATE_DROP) return true;
  return phase === FINISH && own?.res !== UserResult.ROOM_USER_RESULT_PLAY;
}
