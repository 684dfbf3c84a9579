import { app, type Label, type Node, type Prefab, type Seconds, tween, tweens } from '#engine';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { user } from '#src/Game/client/model/user';
import { Listener } from '#src/Game/fromework/component/Listener';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { TRADITION_PLAYER_SELF } from '../../Common/Utils/CompositeConst';
import {
  BetChipEvent,
  CompositeGameEvent,
  type HeadRecord,
  OddsEvent,
  UserEvent,
} from '../../Common/Utils/CompositeEvent';
import { Phase } from '../../Common/Utils/CompositeStruct';
import { savedChip } from '../../Common/Utils/chosenChip';
import { TraditionABModel } from './TraditionABModel';
import { BetStatus } from './TraditionABStruct';
import { TraditionChooseBetChip } from './TraditionChooseBetChip';

const SLIDE: Seconds = 0.15;
const BELOW = -110;

/** The bar with the chips and the buttons of Andar and Bahar. It shows while the player may bet. */
export class TraditionUI extends Listener {
  BetChipPrefab!: Prefab;
  ChipsNode!: Node;
  /** What the next tap stakes. */
  AndarValue!: Label;
  BaharValue!: Label;
  /** The whole bar, which slides in from below. */
  Bottom!: Node;

  /** The values of the chips in the bar. */
  private values = '';

  protected override readonly events = {
    [GameEvent.S2C_ENTER_ROOM]: this.init,
    [BetChipEvent.BET_CHIP_CLICK]: this.onSelectChipChange,
    [UserEvent.USER_REFRESH_DATA]: this.onPlayerBet,
    [CompositeGameEvent.UI_EFFECT_START_BET]: this.showBottom,
    [CompositeGameEvent.UI_EFFECT_STOP_BET]: this.hideBottom,
  };

  override onLoad(): void {
    app.add('hidden', this.unscheduleAll, this);
    Object.assign(this.Bottom, { y: BELOW, active: false });
  }

  onAndarClick(): void {
    tell(OddsEvent.ODDS_CLICK, { index: 0 });
  }
  onBaharClick(): void {
    tell(OddsEvent.ODDS_CLICK, { index: 1 });
  }

  private init(): void {
    this.refreshChips(TraditionABModel.Instance.chips);
    if (TraditionABModel.Instance.roomData.state === Phase.BETTING) this.showBottom();
    else this.hideBottom();
  }
  /** Rebuilds the bar only for other chips: when members come in, the player may just be tapping one. */
  private refreshChips(chips: readonly number[]): void {
    if (String(chips) === this.values) return;
    this.values = String(chips);
    this.ChipsNode.destroyChildren();
    for (const chip of chips) {
      const node = this.ChipsNode.add(this.BetChipPrefab.instantiate());
      node.get(TraditionChooseBetChip)?.setValue(chip);
    }
  }
  private showBottom(): void {
    const member = TraditionABModel.Instance.getUserData(user.uid);
    if (member?.bet_status !== BetStatus.OPEN) {
      this.hideBottom();
      return;
    }
    const { Bottom } = this;
    tweens.stopTarget(Bottom);
    Bottom.active = true;
    tween(Bottom).to(SLIDE, { y: 0 }).start();
    this.scheduleOnce(tellChip);
  }
  private hideBottom(): void {
    const { Bottom } = this;
    tweens.stopTarget(Bottom);
    tween(Bottom).to(SLIDE, { y: BELOW }).set({ active: false }).start();
  }

  private onPlayerBet({ detail }: BusEvent<HeadRecord>): void {
    const { index, head } = detail ?? {};
    const hasActed = head && 'state' in head && head.state !== BetStatus.OPEN;
    if (index === TRADITION_PLAYER_SELF && hasActed) this.hideBottom();
  }
  private onSelectChipChange({ detail = 0 }: BusEvent<number>): void {
    this.AndarValue.text = this.BaharValue.text = detail;
  }
}

function tellChip(): void {
  const chip = savedChip();
  if (chip !== undefined) tell(BetChipEvent.BET_CHIP_CLICK, chip);
}
