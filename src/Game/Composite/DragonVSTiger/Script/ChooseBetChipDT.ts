import { type Button, Component, type Node, ports, type Sprite, type SpriteFrame } from '#engine';
import { WalletHelper } from '#src/Game/client/logic/Wallet/WalletHelper';
import { toInteger } from '#src/Game/client/model/common/record';
import { Listener } from '#src/Game/fromework/component/Listener';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { canPay, onBalance, showChosen } from '../../Common/Component/ChooseBetChip';
import { DepositReason } from '../../Common/Utils/CompositeConst';
import { BetChipEvent } from '../../Common/Utils/CompositeEvent';
import { chipKey, savedPlace } from '../../Common/Utils/chosenChip';
import { DTModel } from './DTModel';

/** A chip of the bar. */
export class BarChip extends Component {
  Light!: Node;
  Lift!: Node;
  Background!: Sprite;

  show(isChosen: boolean): void {
    showChosen(this, isChosen);
  }
}
/** The values of the chips that have a picture, in units. */
export const FACES = [1, 2, 3, 10, 50, 100, 200, 1000, 5000];

/** A bar of chips whose values the room tells, and some of which it may refuse. */
export class ChooseBetChipDT extends Listener {
  /** The pictures of the chips, in the order of `FACES`. */
  TextureArr!: readonly SpriteFrame[];
  ChipNodeArr!: readonly BarChip[];
  /** The index of the chosen chip; -1: none. */
  ChipIndex = -1;

  /** The value of the chip that was last announced, in units. */
  private told = 0;

  protected override readonly events = {
    [BetChipEvent.BET_CHIP_ENTER_ROOM]: this.updateChip,
    ...onBalance(() => this.shadeChips()),
  };

  override onLoad(): void {
    for (const chip of this.ChipNodeArr) chip.show(false);
  }

  getTexture(units: number): SpriteFrame | null {
    return this.TextureArr[Math.max(0, FACES.indexOf(units))] ?? null;
  }

  onClick(_: Button, index: string): void {
    const { chips, freeAccountRechargeNum } = DTModel.Instance;
    const chosen = Math.min(toInteger(index) ?? 0, chips.length - 1);
    const chip = chips[chosen];
    if (chip === undefined) return;
    if (DTModel.Instance.refuses(chip)) {
      WalletHelper.Instance.openFreeRechargeAmount(freeAccountRechargeNum, DepositReason.LOCKED_CHIP);
      return;
    }
    ports().store.set(chipKey(), String(chosen));
    this.choose(chosen, chip);
  }
  /** `chip` in units */
  private choose(index: number, chip: number): void {
    if (index === this.ChipIndex && chip === this.told) return;
    this.ChipNodeArr[this.ChipIndex]?.show(false);
    this.ChipNodeArr[index]?.show(true);
    this.ChipIndex = index;
    this.told = chip;
    tell(BetChipEvent.BET_CHIP_CLICK, chip);
  }

  private updateChip(): void {
    const { chips } = DTModel.Instance;
    for (const [n, { Background }] of this.ChipNodeArr.entries()) {
      Background.frame = this.getTexture(chips[n] ?? 0);
    }
    this.shadeChips();
    const place = savedPlace();
    const chip = chips[place];
    if (chip !== undefined) this.choose(place, chip);
  }
  private shadeChips(): void {
    const { chips } = DTModel.Instance;
    for (const [n, { Background }] of this.ChipNodeArr.entries()) {
      const chip = chips[n] ?? 0;
      Background.gray = DTModel.Instance.refuses(chip) || !canPay(chip);
    }
  }
}
