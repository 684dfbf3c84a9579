import { type Node, type Seconds, tween, tweens } from '#engine';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { PLAYER_TYPE_BIGWINNER, PLAYER_TYPE_LUCKY } from '../Utils/CompositeConst';
import { CompositeGameEvent, OddsEvent } from '../Utils/CompositeEvent';
import { CompositeUtil } from '../Utils/CompositeUtil';
import { BetArea } from './BetArea';

const BLINK: Seconds = 0.5;
const DIM = 55;

/** An area that lights up when it wins, with a star for each of the room's two leaders who has bet there. */
export class CompositeOdds extends BetArea {
  Star1!: Node;
  Star2!: Node;
  WinLight!: Node;

  protected override readonly events = {
    ...this.stakes,
    [CompositeGameEvent.GAME_RECONNECT]: this.onReconnect,
    [OddsEvent.ODDS_SHOW_STAR1]: this.onStar1,
    [OddsEvent.ODDS_SHOW_STAR2]: this.onStar2,
    [OddsEvent.ODDS_SHOW_WIN]: this.onShowWin,
    [OddsEvent.ODDS_HIDE_WIN]: this.hideWin,
  };

  protected override reset(): void {
    super.reset();
    this.Star1.active = this.Star2.active = false;
    this.hideWin();
  }

  /** Updates stars and light: a round may have ended while the player was away. */
  private onReconnect(): void {
    const labels = CompositeUtil.Game.Model.betOptionLabel[this.Index] ?? [];
    this.Star1.active = labels.includes(PLAYER_TYPE_BIGWINNER);
    this.Star2.active = labels.includes(PLAYER_TYPE_LUCKY);
    this.hideWin();
  }

  private onStar1({ detail }: BusEvent<{ index: number }>): void {
    if (detail?.index === this.Index) this.Star1.active = true;
  }
  private onStar2({ detail }: BusEvent<{ index: number }>): void {
    if (detail?.index === this.Index) this.Star2.active = true;
  }

  private onShowWin(): void {
    const { Model } = CompositeUtil.Game;
    if (!Model.win_options.some((option) => Model.areaOf(option) === this.Index)) return;
    tweens.stopTarget(this.WinLight);
    Object.assign(this.WinLight, { active: true, opacity: 255 });
    const blink = tween(this.WinLight).to(BLINK, { opacity: DIM }).to(BLINK, { opacity: 255 });
    tween(this.WinLight).repeat(2, blink).start();
  }
  private hideWin(): void {
    tweens.stopTarget(this.WinLight);
    this.WinLight.active = false;
  }
}
