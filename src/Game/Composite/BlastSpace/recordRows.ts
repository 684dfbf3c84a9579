import type { Label, Node, Sprite, SpriteFrame } from '#engine';
import { color } from '#kit';
import { showHead } from '#src/Game/client/component/headPicture';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { user } from '#src/Game/client/model/user';
import { FadingRow } from '#src/Game/fromework/component/listView/FadingRow';
import * as TStr from '#src/Game/fromework/global/TStr';
import { BlastModel } from './Common/BlastModel';
import { type HistoryData, RoundState, type UserData, type UserRecord } from './Common/BlastStruct';
import { colorOf } from './Common/bands';

const HEAD = 102;
const LONGEST_NAME = 10;
const [WIN_COLOR, LOSS_COLOR] = [0xfffd05, 0xff0000];

/** The row of a player who bets in this round. */
export class BlastThisRoundItem extends FadingRow {
  Head!: Sprite;
  /** The pictures of a man and of a woman, for players without one of their own. */
  NormalHead!: readonly SpriteFrame[];
  Back!: Sprite;
  Back_Frames!: readonly SpriteFrame[];
  Name!: Label;
  Money!: Label;
  WinMoney!: Label;
  Rate!: Label;
  RocketIcon!: Node;
  ResultInfoNode!: Node;

  onItemInitCallFunc(player: UserData): void {
    const { uid, head_url, sex, name, bet_record, win_fee } = player;
    showHead(this.Head, head_url, HEAD, this.NormalHead[sex === 1 || !sex ? 0 : 1]);
    this.Back.frame = this.Back_Frames[uid === user.uid ? 0 : 1] ?? null;
    this.Name.text = TStr.ellipsisString(name, LONGEST_NAME);
    this.Money.text = bet_record.amount;
    this.WinMoney.text = LanguageModel.getString('COMMON_WIN_SPACE') + win_fee.toFixed(2);
    this.Rate.text = bet_record.multiple.toFixed(2);
    this.WinMoney.node.color = color.win;
    this.RocketIcon.color = this.Rate.node.color = colorOf(bet_record.multiple);
    const hasLost = uid === user.uid && player.isFlying && !isUnderWay();
    if (hasLost) showLoss(this, bet_record.amount);
    this.ResultInfoNode.active = hasLost || hasLeft(player);
  }
}

function isUnderWay(): boolean {
  const { state } = BlastModel.Instance.roomData;
  return state === RoundState.BETTING || state === RoundState.FLYING;
}

/** Players are shown as gone only once the flight on this phone has reached their multiple. */
function hasLeft({ state, isFlying, nowRate, bet_record }: UserData): boolean {
  if (!state || isFlying) return false;
  return !isUnderWay() || nowRate <= 0 || nowRate >= bet_record.multiple;
}

/** The row of a past flight. */
export class BlastLotteryRecordItem extends FadingRow {
  ID!: Label;
  Money!: Label;
  WinMoney!: Label;
  Rate!: Label;

  onItemInitCallFunc({ p, b, w, d }: HistoryData): void {
    this.ID.text = LanguageModel.getString('COMMON_ID_SPACE') + p;
    this.Money.text = b;
    this.WinMoney.text = LanguageModel.getString('COMMON_WIN_SPACE') + rounded(w);
    this.Rate.text = d;
  }
}

/** The row of a past bet of the player. */
export class BlastMyRecordItem extends FadingRow {
  ID!: Label;
  Money!: Label;
  WinMoney!: Label;
  Rate!: Label;
  RocketIcon!: Node;

  onItemInitCallFunc({ p, m, b, w, r }: UserRecord): void {
    this.ID.text = LanguageModel.getString('COMMON_ID_SPACE') + p;
    this.Money.text = rounded(b);
    if (r !== 1) {
      showLoss(this, b);
      return;
    }
    this.WinMoney.text = LanguageModel.getString('BLAST_BET_WON', { amount: rounded(w) });
    this.WinMoney.node.color = WIN_COLOR;
    this.Rate.text = m.toFixed(2);
    this.RocketIcon.color = this.Rate.node.color = colorOf(m);
  }
}

interface Outcome {
  readonly WinMoney: Label;
  readonly Rate: Label;
  readonly RocketIcon: Node;
}
function showLoss({ WinMoney, Rate, RocketIcon }: Outcome, amount: number): void {
  WinMoney.text = LanguageModel.getString('BLAST_BET_LOST', { amount: rounded(amount) });
  Rate.text = LanguageModel.getString('BLAST_FAILED');
  WinMoney.node.color = Rate.node.color = RocketIcon.color = LOSS_COLOR;
}

/** Rounded to two decimals, without zeros at the end. */
const rounded = (amount: number): number => Number(amount.toFixed(2));
