import type { Button, Label, Node } from '#engine';
import { flyCoins } from '#src/Game/client/component/flyCoins';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { RankedPlayer } from './RankedPlayer';
import { DateType, GetReward, state } from './TheCharitsModel';

const [CAN_CLAIM, CLAIMED, NO_REWARD] = [0, 1, 2];
const LAST_PLACE = 100;

/** The player's own row, where the reward of the last settled period is claimed. */
export class SelfRank extends RankedPlayer {
  /** The list to which the row belongs. */
  RankType = 1;
  Rank!: Label;
  /** Shown after the rank of a player who is beyond `LAST_PLACE`. */
  Plus!: Node;
  CanClaim!: Node;
  Reward!: Node;
  RewardAmount!: Label;
  ClaimButton!: Button;
  Claimed!: Node;
  ClaimedAmount!: Label;
  /** The coin that flies to the wallet, and the glow that it leaves. */
  Coin!: Node;
  Glow!: Node;
  /** Called after a claim, with the list and whether the service has confirmed the payment. */
  claimed: (type: number, isPaid: boolean) => void = () => {};

  private date: DateType = DateType.TODAY;
  /** Lists whose claims are not answered yet. */
  private readonly claiming = new Set<number>();

  UpdateData(date: DateType): void {
    this.date = date;
    const row = state.SelfRankData;
    if (row) this.showPlayer(row, this.RankType);
    else this.Points.text = '';
    this.showRank(row?.rank || '');
    this.showReward(row ? row.reward_status : NO_REWARD, String(row?.reward_num ?? ''));
  }

  /** `rank` is '' for a player without a place in this list. */
  private showRank(rank: string | number): void {
    this.Rank.text = Number(rank) > LAST_PLACE ? LAST_PLACE : rank;
    this.Plus.active = !(Number(rank) <= LAST_PLACE);
  }

  private showReward(status: number | undefined, amount: string): void {
    if (status === undefined || status > NO_REWARD) return;
    const canClaim = status === CAN_CLAIM;
    if (!canClaim) this.CanClaim.active = false;
    else if (this.date === DateType.YESTERDAY) this.CanClaim.active = true;
    this.Reward.active = canClaim;
    this.Claimed.active = status === CLAIMED;
    this.ClaimButton.node.active = canClaim;
    this.ClaimButton.interactable = canClaim && !this.claiming.has(this.RankType);
    if (status === NO_REWARD) return;
    this.RewardAmount.text = amount;
    if (status === CLAIMED) this.ClaimedAmount.text = amount;
  }

  onReward(): void {
    const { RankType: type, date, claiming } = this;
    const amount = this.RewardAmount.text;
    const isShown = () => this.isValid && this.RankType === type && this.date === date;
    claiming.add(type);
    this.ClaimButton.interactable = false;
    GetReward(
      type,
      () => {
        claiming.delete(type);
        tell(GameEvent.UPDATE_RANK_REDDOC);
        if (!this.isValid) return;
        this.claimed(type, true);
        if (!isShown()) return;
        this.showReward(CLAIMED, amount);
        flyCoins(this.ClaimedAmount.node, this.Coin, this.Glow);
      },
      () => {
        claiming.delete(type);
        if (isShown()) this.ClaimButton.interactable = true;
        if (this.isValid) this.claimed(type, false);
      },
    );
  }
}
