import type { Button, Label, Node, Prefab } from '#engine';
import { ListView } from '#src/Game/fromework/component/listView/ListView';
import { hear } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { inHundredths, num2single } from '#src/Game/fromework/global/TNumber';
import { checkWild, isJoker } from '../global/cards';
import { CARD_SHOW_WIDTH, CARD_WIDTH } from '../global/enum/game/Const';
import { GameEvent } from '../global/enum/game/Event';
import { PlayType } from '../global/enum/game/Game';
import { getTotalScore } from '../global/melds';
import { PopHelper } from '../global/PopHelper';
import { DROPPED, LOST, OPEN, OUT, READY } from '../global/rounds';
import type { ScoreItemData } from '../model/common/scores';
import type { Seat } from '../model/common/seats';
import { LanguageModel } from '../model/LanguageModel';
import { Card } from './Card';
import { countDown } from './countDown';
import { Group } from './Group';
import { placeGroups } from './groupPlaces';
import { ResultRow } from './ResultRow';

const RESULTS: Readonly<Record<number, string>> = {
  [LOST]: 'END_LOST',
  [DROPPED]: 'END_DROPPED',
  [OUT]: 'GAME_USER_STATE_OUT',
};

/** The most cards that any kind of rummy deals. No more are drawn, whatever the room says. */
const LARGEST_HAND = 13;
/** The size of the cards, compared with those at the table. */
const SCALE = 0.45;
const BAR_Y = -43;
const BAR_Z = 99;

/** A player's row of the score window. */
export class ScoreItem extends ResultRow {
  Prefab_Card!: Prefab;
  Prefab_Group!: Prefab;
  UserName!: Label;
  Winner!: Node;
  WinnerLab!: Label;
  GameScore!: Label;
  /** In points, or in a currency without a coin. */
  TotalScore!: Label;
  /** The part of a loss that the bonus has paid. */
  BonusNode!: Node;
  Bonus!: Label;
  /** What a VIP gets back of a loss. */
  VipNode!: Node;
  VIP!: Label;
  ReadyIcon!: Node;
  TipsBtn!: Node;
  HalfBtn!: Node;
  Waiting!: Label;
  /** Its origin is its left edge. */
  CardParent!: Node;

  private shown: ScoreItemData | undefined;

  onItemInitCallFunc(data: ScoreItemData): void {
    this.shown = data;
    hear(this, { [GameEvent.SCORE_WINDOW_REFRESH_READY]: this.refreshReady });
    const { res, isWinner, play } = data;
    this.showOwner(data.isSelf);
    this.UserName.text = data.userName;
    this.Winner.active = isWinner;
    this.WinnerLab.node.active = !isWinner;
    this.WinnerLab.text = RESULTS[res] ? LanguageModel.getString(RESULTS[res]) : '';
    this.GameScore.text = data.gameScore;
    const isMoney = play?.cls === PlayType.RUMMY_POINTS || play?.cls === PlayType.RUMMY_TENCARD;
    this.showMoney(isMoney ? play.currency : undefined, data.totalScore, this.TotalScore);
    this.BonusNode.active = data.bonus !== 0;
    this.Bonus.text = `-${inHundredths(data.bonus)}`;
    const discount = num2single(data.vip_discount_amount);
    this.VipNode.active = data.isSelf && discount > 0;
    this.VIP.text = `+${discount}`;
    this.ReadyIcon.active = data.confirm_state === READY;
    this.TipsBtn.active = false;
    this.HalfBtn.active = !data.draw && res === LOST;
    this.showHand(data);
  }

  refreshReady({ detail: seat }: BusEvent<Seat>): void {
    if (seat?.uid === this.shown?.uid) this.ReadyIcon.active = seat?.confirm_state === READY;
  }

  onHalfBtnClicked(): void {
    let list: Node | null = this.node;
    while (list && !list.get(ListView)) list = list.parent;
    PopHelper.Instance.showTips(LanguageModel.getString('TIPS_HALFCOUNT'), list ?? this.node);
  }

  onTipsBtnClicked(button: Button): void {
    const { shown: data } = this;
    if (!data) return;
    const { declearCards, wildCard, maxScore, maxCardCount, gameScore } = data;
    const best = getTotalScore(declearCards, wildCard, maxScore, maxCardCount);
    if (Number.parseInt(gameScore, 10) <= best) data.onDeclareTipsBtnClicked?.(button);
    else PopHelper.Instance.showBestDeclare(declearCards, wildCard, maxScore, maxCardCount);
  }

  private showHand(data: ScoreItemData): void {
    const { res, declearCards, maxCardCount, countDown: time } = data;
    const isDeclaring = res === OPEN;
    this.Waiting.node.active = isDeclaring;
    this.CardParent.active = !isDeclaring;
    const waiting = `${LanguageModel.getString('TABLE_WAIT')}...`;
    if (isDeclaring) {
      countDown(this.Waiting, time, (left) => {
        this.Waiting.text = waiting + (left || '');
      });
    } else if (declearCards.length === 0 || res === DROPPED) {
      this.addDropCards(maxCardCount);
    } else {
      this.addDeclearCards(data);
    }
  }

  private addDropCards(count: number): void {
    for (let i = 0; i < Math.min(count, LARGEST_HAND); i++)
      this.addCard((CARD_WIDTH / 2 + i * CARD_SHOW_WIDTH) * SCALE, 0, false);
  }

  private addDeclearCards({ declearCards, wildCard, maxCardCount }: ScoreItemData): void {
    const { groups, hasPureSequence } = placeGroups(declearCards, wildCard, maxCardCount, SCALE);
    for (const { type, score, x, width, cards } of groups) {
      const bar = this.Prefab_Group.instantiate();
      Object.assign(bar, { x, y: BAR_Y, width: width / SCALE, scale: SCALE });
      this.CardParent.add(bar, BAR_Z);
      bar.get(Group)?.initNoDetail(type, score, hasPureSequence, false);
      for (const { card, x } of cards) this.addCard(x, card, true, wildCard);
    }
  }

  private addCard(x: number, code: number, open: boolean, wild = 0): void {
    const node = this.Prefab_Card.instantiate();
    Object.assign(node, { x, scale: SCALE });
    this.CardParent.add(node);
    const card = node.get(Card);
    card?.init(code, open, wild);
    // the deal is over: its wild cards keep their marks, whatever lies on the table now
    if (card && open) card.WildCard.node.active = checkWild(code, wild) && !isJoker(code);
  }
}
