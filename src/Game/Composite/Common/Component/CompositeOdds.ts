import { type Label, type Node, type Seconds, tween, tweens } from '#engine';
import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import { PLAYER_TYPE_BIGWINNER, PLAYER_TYPE_LUCKY } from '../Utils/CompositeConst';
import { type ChangedBet, CompositeGameEvent, OddsEvent } from '../Utils/CompositeEvent';
import { CompositeUtil } from '../Utils/CompositeUtil';
import { TablePart } from './TablePart';

const FLASH: Seconds = 0.04;
const BLINK: Seconds = 0.5;
const DIM = 55;

/** An area on which one bets: what lies on it, who leads the room there, and whether it has won. */
export class CompositeOdds extends TablePart {
  /** The player's own stake, and the line between it and everybody's. */
  SelfBet!: Label;
  Slash!: Label;
  AllBet!: Label;
  Star1!: Node;
  Star2!: Node;
  WinLight!: Node;
  ClickLight!: Node;
  Index = 0;

  protected readonly events = {
    [GameEvent.S2C_RESET]: this.reset,
    [CompositeGameEvent.GAME_RECONNECT]: this.onReconnect,
    [OddsEvent.ODDS_SHOW_STAR1]: this.onStar1,
    [OddsEvent.ODDS_SHOW_STAR2]: this.onStar2,
    [OddsEvent.ODDS_BET_CHANGED_ALL]: this.onAllBet,
    [OddsEvent.ODDS_BET_CHANGED_SELF]: this.onSelfBet,
    [OddsEvent.ODDS_SHOW_WIN]: this.onShowWin,
    [OddsEvent.ODDS_HIDE_WIN]: this.hideWin,
  };

  override onLoad(): void {
    tell(OddsEvent.ODDS_ONLOAD, { index: this.Index, node: this.node });
    this.reset();
  }

  onClick(): void {
    tell(OddsEvent.ODDS_CLICK, { index: this.Index });
    tweens.stopTarget(this.ClickLight);
    Object.assign(this.ClickLight, { active: true, opacity: 0 });
    tween(this.ClickLight)
      .to(FLASH, { opacity: 255 })
      .to(FLASH, { opacity: 0 })
      .set({ active: false })
      .start();
  }

  private reset(): void {
    this.showOwn(0);
    this.AllBet.text = 0;
    this.Star1.active = this.Star2.active = false;
    this.hideWin();
  }

  /** A round may have ended meanwhile. */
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

  private onAllBet({ detail }: BusEvent<ChangedBet>): void {
    if (detail?.index === this.Index && detail.all !== null) this.AllBet.text = detail.all;
  }
  private onSelfBet({ detail }: BusEvent<ChangedBet>): void {
    if (detail?.index === this.Index) this.showOwn(detail.self ?? 0);
  }
  private showOwn(stake: number): void {
    this.SelfBet.node.active = this.Slash.node.active = stake !== 0;
    this.SelfBet.text = stake;
  }

  private onShowWin(): void {
    const { Model } = CompositeUtil.Game;
    const wins = Model.win_options.filter((option) => Model.areaOf(option) === this.Index);
    for (const _ of wins) AudioHelper.Instance.playEffect(SoundPath.common_win);
    if (wins.length === 0) return;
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
