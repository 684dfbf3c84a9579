import type { Label, Node, Sprite } from '#engine';
import { showHead } from '#src/Game/client/component/headPicture';
import { ResultRow } from '#src/Game/client/component/ResultRow';
import { OPEN, OVER, WON } from '#src/Game/client/global/rounds';
import type { Seat } from '#src/Game/client/model/common/seats';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import type { Play } from '#src/Game/client/model/Play';
import { user } from '#src/Game/client/model/user';
import { inHundredths } from '#src/Game/fromework/global/TNumber';

export interface TotalResultData {
  /** What the winner gets. */
  readonly jackpot: number;
  readonly roomState: number | undefined;
  readonly userData: Seat;
  readonly play: Play | undefined;
}

const HEAD = 103;

export class TotalResultItem extends ResultRow {
  Head!: Sprite;
  UserName!: Label;
  /** A crown and the word "Winner". */
  Winner!: Node;
  TotalScore!: Label;
  /** The amount in a currency that has no coin. */
  OtherMoney!: Label;
  /** The part of a loss that the bonus has paid. */
  BonusNode!: Node;
  Bonus!: Label;

  onItemInitCallFunc({ jackpot, roomState, userData, play }: TotalResultData): void {
    const { uid, name, head_url, tscore, res, bonus = 0 } = userData;
    if (head_url) showHead(this.Head, head_url, HEAD);
    this.UserName.text = name;
    this.TotalScore.text = tscore;

    const isOver = roomState === OVER;
    const isWinner = res === WON;
    const isPlaying = !isOver && (isWinner || res === OPEN);
    const isLoss = !isPlaying && !isWinner;
    this.Winner.active = isOver && isWinner;
    this.showOwner(uid === user.uid, this.Winner.active);
    const loss = `-${inHundredths((play?.base ?? 0) - bonus)}`;
    const won = isPlaying ? LanguageModel.getString('GAME_USER_STATE_PLAYING') : `+${jackpot}`;
    this.showMoney(play?.currency, isLoss ? loss : won, this.OtherMoney);
    this.BonusNode.active = isLoss && bonus !== 0;
    this.Bonus.text = `-${inHundredths(bonus)}`;
  }
}
