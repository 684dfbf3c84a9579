import { type Label, type Node, type Seconds, tween, tweens } from '#engine';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { Listener } from '#src/Game/fromework/component/Listener';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { type ChangedBet, OddsEvent } from '../Utils/CompositeEvent';

const FLASH: Seconds = 0.04;

/** An area to bet on. It shows how much is staked there. */
export abstract class BetArea extends Listener {
  /** The player's own stake. `Slash` separates it from everybody's. */
  SelfBet!: Label;
  Slash!: Label;
  AllBet!: Label;
  ClickLight!: Node;
  Index = 0;

  /** To be included in the `events` of every subclass. */
  protected readonly stakes = {
    [GameEvent.S2C_RESET]: this.reset,
    [OddsEvent.ODDS_BET_CHANGED_ALL]: this.onAllBet,
    [OddsEvent.ODDS_BET_CHANGED_SELF]: this.onSelfBet,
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

  protected reset(): void {
    this.showOwn(0);
    this.AllBet.text = 0;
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
}
