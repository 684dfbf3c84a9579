import type { Button } from '#engine';
import type { CardCode } from '#src/Game/client/global/cards';
import { TOTAL_GAME_SCORE } from '#src/Game/client/global/enum/game/Const';
import type { Play } from '../Play';
import { always, isListOf, isNumber, isText, record, toThousandths } from './record';

/** A row of the score window. The window fills it, not a message. */
export class ScoreItemData {
  wildCard: CardCode = 0;
  userName = '';
  uid = 0;
  isWinner = false;
  isSelf = false;
  /** `UserResult` */
  res = 0;
  /** Seconds left of the room's running phase. */
  countDown = 0;
  gameScore = '';
  totalScore = '';
  declearCards: CardCode[][] = [];
  maxCardCount = 0;
  onDeclareTipsBtnClicked: ((button: Button) => void) | null = null;
  draw = false;
  maxScore: number = TOTAL_GAME_SCORE;
  bonus = 0;
  play: Play | null = null;
  /** 4: ready for the next round. */
  confirm_state = 0;
  vip_discount_amount = toThousandths(0);
}

const isScore = (value: unknown): value is number | string => isNumber(value) || isText(value);
const isScores = isListOf(isScore);
const isRounds = isListOf(isScores);

/** The score board of a pool or deals table. */
export class ScoreBoardData extends record({
  /** Player names, one for each column. */
  head: always(isListOf(isText), () => []),
  /** The scores of each round. */
  body: always(isRounds, () => [[]]),
  foot: always(isScores, () => []),
}) {}
