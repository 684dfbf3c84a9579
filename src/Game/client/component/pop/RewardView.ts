import { Component, ease, find, Label, type Node, tween } from '#engine';
import { bonusAni, coinAni } from '#src/Game/client/component/coinAni';
import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import { isNamedBySymbol } from '#src/Game/client/logic/Wallet/texts';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';

/** By money type. */
export type Amounts = Readonly<Record<number, number | string | undefined>>;

/** What the player has received. Closing it sends coins to the lobby's wallet. */
export class RewardView extends Component {
  Panel!: Node;
  Tips!: Label;
  Cash!: Node;
  Bonus!: Node;
  Gold!: Node;
  /** The coin that flies, and the glow that it leaves behind. */
  jingbi!: Node;
  light!: Node;

  private onClose: (() => void) | undefined;

  show(amounts: Amounts, onClose?: () => void, heading = ''): void {
    const symbol = LanguageModel.getString('MoneySymbol');
    this.onClose = onClose;
    // this heading only congratulates, as the window's title does already
    this.Tips.node.active = !['', LanguageModel.getString('MONTHCARD_REWARD_TODAY')].includes(heading);
    this.Tips.text = heading;
    showRow(this.Cash, amounts[MoneyType.CASH], symbol);
    showRow(this.Bonus, amounts[MoneyType.BONUS], symbol);
    showRow(this.Gold, amounts[MoneyType.GOLD]);
    this.Panel.scale = 0.6;
    tween(this.Panel).to(0.4, { scale: 1 }, ease.backOut).start();
    AudioHelper.Instance.playEffect(SoundPath.turnTable_award);
  }

  onCloseClicked(): void {
    this.node.active = false;
    const isBonus = this.Bonus.active && !this.Cash.active && !this.Gold.active;
    (isBonus ? bonusAni : coinAni)(this.jingbi, this.light, find('Canvas/TopLayer'), () => this.close());
  }

  close(): void {
    if (!this.isValid) return;
    this.node.destroy();
    this.onClose?.();
  }
}

function showRow(row: Node, amount: number | string | undefined, symbol = ''): void {
  row.active = Number(amount ?? 0) !== 0;
  const label = row.find('Money/Count')?.get(Label);
  const isNamed = isNamedBySymbol(row.getBelow(Label)?.text ?? '');
  if (label) label.text = `${isNamed ? '' : symbol}${amount ?? ''}`;
}
