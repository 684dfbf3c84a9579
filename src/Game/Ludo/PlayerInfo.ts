import type { SpriteFrame } from '#engine';
import { inHundredths } from '#src/Game/fromework/global/TNumber';
import { showHead, showVipFrame } from '../client/component/headPicture';
import { Listener } from '../fromework/component/Listener';
import { ellipsisString } from '../fromework/global/TStr';
import { LuDoHelper } from './LuDoHelper';
import type { LudoSeat } from './LudoSeat';
import type { LudoPlayer } from './records';

const NAME_LENGTH = 12;
/** Width and height of the picture. */
const HEAD = 72;

/** Who sits beside the board, and what they have. */
export class PlayerInfo extends Listener {
  /** By seat. */
  seats!: readonly LudoSeat[];
  /** The default pictures, for a male and for a female player. */
  Frame_CurHead!: readonly SpriteFrame[];

  protected override readonly events = { playerData: this.playerData };

  playerData(): void {
    for (const [seat, area] of this.seats.entries()) {
      const player = LuDoHelper.Instance.playerAt(seat);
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
}

/** Shortens amounts from a hundred thousand on. Smaller ones are cut to hundredths, not rounded. */
export function getMoney(amount: number): string {
  if (amount >= 1_000_000) return `${rounded(amount / 1_000_000)}M`;
  if (amount >= 100_000) return `${rounded(amount / 1000)}K`;
  return String(inHundredths(amount));
}
const rounded = (value: number): number => Math.round(value * 100) / 100;
