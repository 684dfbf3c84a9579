import type { SpriteFrame } from '#engine';
import { showHead, showVipFrame } from '../client/component/headPicture';
import { S2C } from '../client/global/enum/net/S2C';
import { type Sent, toNumber } from '../client/model/common/record';
import { ellipsisString } from '../fromework/global/TStr';
import { LuDoHelper } from './LuDoHelper';
import { LudoPart } from './LudoPart';
import type { LudoSeat } from './LudoSeat';
import type { LudoPlayer } from './records';

const NAME_LENGTH = 12;
/** The side of the picture. */
const HEAD = 72;

/** Who sits beside the board, and what they have. */
export class PlayerInfo extends LudoPart {
  /** By seat. */
  seats!: readonly LudoSeat[];
  /** For a male player, and for a female one. */
  Frame_CurHead!: readonly SpriteFrame[];

  protected override readonly messages = {
    [S2C.GAME.ROOM_PLAYER_BALANCE]: (data: Sent) => this.onPlayerBalance(data),
  };
  protected override readonly events = { playerData: () => this.playerData() };

  playerData(): void {
    const { Instance } = LuDoHelper;
    const players = Instance.getPlayerInfos();
    for (const [seat, area] of this.seats.entries()) {
      const player = players.get(Instance.getTableUidByIndex(seat));
      area.setFree(!player);
      if (player) this.updateUser(area, player);
    }
  }

  private updateUser(seat: LudoSeat, player: LudoPlayer): void {
    seat.playName.text = ellipsisString(player.name ?? '', NAME_LENGTH);
    seat.goldScore.text = getMoney(player.total_fee ?? 0);
    const fallback = this.Frame_CurHead[(player.sex ?? 0) > 1 ? 1 : 0];
    showHead(seat.img, player.head_url, HEAD, fallback);
    showVipFrame(seat.frame, seat.img, player);
  }

  private onPlayerBalance({ total_fee }: Sent): void {
    const [own] = this.seats;
    if (own) own.goldScore.text = getMoney(Math.trunc(toNumber(total_fee)) / 1000);
  }
}

/** Shortened from a hundred thousand on; what is below is cut, not rounded. */
export function getMoney(amount: number): string {
  if (amount >= 1_000_000) return `${rounded(amount / 1_000_000)}M`;
  if (amount >= 100_000) return `${rounded(amount / 1000)}K`;
  return String(Math.floor(Math.round(amount * 1000) / 10) / 100);
}
const rounded = (value: number): number => Math.round(value * 100) / 100;
