import { toThousandths } from '#src/Game/client/model/common/record';
import { inHundredths } from '#src/Game/fromework/global/TNumber';
import { MoneyType, PlayType } from '../global/enum/game/Game';
import { IS_AWAY, IS_OUT, LOST, MATCH, OPEN, OUT, READY, WATCHES, WON } from '../global/rounds';
import { ScoreItemData } from '../model/common/scores';
import type { Seat } from '../model/common/seats';
import type { RoomModel } from '../model/RoomModel';
import { user } from '../model/user';
import { balanceIn } from '../model/wallet';
import type { Win } from './RoundWin';

/** Why the score window is open. */
export const ScoreMode = {
  /** The player has declared, others have not. */
  DECLARED: 1,
  /** The deal is over and the next one comes. */
  OVER: 2,
  /** The player has left the deal. */
  LEFT: 3,
  /** A look back at the last deal. */
  LAST_DEAL: 4,
  /** The player has dropped, at a table where others play on for long. */
  DROPPED: 5,
} as const;

/** How a deals table stands after a deal. */
export const DealsResult = {
  /** A tie-breaker follows. */
  TIED: 1,
  OVER: 2,
} as const;

type Variant = 'points' | 'pool' | 'deals';
const VARIANTS: Readonly<Record<number, Variant>> = {
  [PlayType.RUMMY_POOL]: 'pool',
  [PlayType.RUMMY_DEALS]: 'deals',
};

/** A room's type begins with its class of play: it tells the variant of a room that the catalogue lacks. */
export function variantOf(model: RoomModel): Variant {
  const cls = model.getPlay()?.cls ?? Number.parseInt(model.roomData.rtype ?? '', 10);
  return VARIANTS[cls] ?? 'points';
}

/** Money that this deal has brought the player; a pool or deals table pays at its end. */
export function winOf(model: RoomModel): Win | undefined {
  const { own } = model;
  const currency = model.getPlay()?.currency;
  if (variantOf(model) !== 'points' || own?.res !== WON || !own.tscore) return undefined;
  const balance = currency === MoneyType.PRACTICE ? (own.practice ?? 0) : balanceIn(currency);
  return { amount: own.tscore, balance, currency };
}

/** Which buttons the window offers. */
export function scoreButtons(type: number, model: RoomModel, isKicked: boolean) {
  const { own, roomData } = model;
  const variant = variantOf(model);
  const canMove = variant === 'points' && type !== ScoreMode.LAST_DEAL;
  const staysOnList = isKicked && (type === ScoreMode.DECLARED || type === ScoreMode.OVER);
  return {
    leave: canMove,
    change: canMove && !staysOnList,
    split: variant === 'pool' && own?.split === 0 && roomData.split === true && own.res !== OUT,
    ready: type === ScoreMode.OVER && isReadyAwaited(model) && mayBeReady(variant, model),
  };
}

/** The room waits for the player to say "ready". */
function isReadyAwaited({ roomData, optData, own }: RoomModel): boolean {
  const isAsked = roomData.ready_switch && optData.state === MATCH;
  return isAsked && own !== null && own.confirm_state !== READY;
}

function mayBeReady(variant: Variant, { dealsResult, own }: RoomModel): boolean {
  const isOut = own?.res === OUT && own.state === IS_OUT;
  if (variant === 'pool' && isOut) return false;
  if (variant === 'deals' && dealsResult === DealsResult.OVER) return false;
  return own?.state !== IS_AWAY;
}

/** The rows for everyone who played the deal, or for the player alone. */
export function scoreRows(model: RoomModel, onlySelf: boolean): ScoreItemData[] {
  const variant = variantOf(model);
  return [...model.allUserData.userMap.values()]
    .filter((seat) => (!onlySelf || seat.uid === user.uid) && playedDeal(variant, model, seat))
    .map((seat) => scoreRow(variant, model, seat));
}

function playedDeal(variant: Variant, { roomData }: RoomModel, { state, out_round = 0 }: Seat): boolean {
  if (variant === 'pool') return out_round === 0 || out_round >= (roomData.round ?? 0) - 1;
  return variant === 'deals' || state !== WATCHES;
}

function scoreRow(variant: Variant, model: RoomModel, seat: Seat): ScoreItemData {
  const { roomData, declearData } = model;
  const play = model.getPlay();
  const { uid = 0, tscore = 0 } = seat;
  const res = variant === 'deals' ? resultOfDeal(model, seat) : resultOf(model, seat);
  const isWinner = res === WON;
  const sign = variant !== 'points' ? '' : isWinner ? '+' : '-';
  const bonus = sign === '-' ? (seat.bonus ?? 0) : 0;
  const total = inHundredths(tscore - bonus);
  return Object.assign(new ScoreItemData(), {
    wildCard: roomData.xcard ?? 0,
    userName: seat.name ?? '',
    uid,
    isSelf: uid === user.uid,
    isWinner,
    res,
    gameScore: String(seat.score ?? 0),
    totalScore: (total === 0 ? '' : sign) + total,
    bonus,
    countDown: model.getCountDown(),
    declearCards: declearData.getDeclearCards(uid),
    maxCardCount: roomData.mcard ?? 0,
    ...(play && { play, maxScore: play.rate }),
    draw: seat.draw === true,
    confirm_state: seat.confirm_state ?? 0,
    vip_discount_amount: seat.vip_discount_amount ?? toThousandths(0),
  });
}

const resultOf = (model: RoomModel, seat: Seat): number =>
  model.hasDeclaredFalsely(seat) ? LOST : (seat.res ?? OPEN);

/** Once the table is over, `res` is the result of all deals. The winner of this one has no points. */
function resultOfDeal(model: RoomModel, seat: Seat): number {
  const res = resultOf(model, seat);
  if (res === OPEN || res === OUT) return res;
  if (!seat.score) return WON;
  return res === WON ? LOST : res;
}
