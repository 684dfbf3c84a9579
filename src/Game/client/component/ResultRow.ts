import { type Label, type Node, Sprite, type SpriteFrame } from '#engine';
import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import { FadingRow } from '#src/Game/fromework/component/listView/FadingRow';

/** A player's row of a result. The player's own one has another look. */
export abstract class ResultRow extends FadingRow {
  Back!: Sprite;
  Labels!: Label[];
  /** An amount beside its coin. */
  CashNode!: Node;
  GoldNode!: Node;
  Cash!: Label;
  Gold!: Label;
  /** The player's own, then the others'. */
  Back_Frames: readonly SpriteFrame[] = [];
  WinColor = 0;
  LoseColor = 0;
  /** Of amounts, by their sign. */
  GainColor = 0;
  LossColor = 0;

  protected showOwner(isSelf: boolean): void {
    this.Back.frame = this.Back_Frames[isSelf ? 0 : 1] ?? null;
    for (const { node } of this.Labels) node.color = isSelf ? this.WinColor : this.LoseColor;
  }

  /** In the room's currency; `other` is for one without a coin. */
  protected showMoney(currency: number | undefined, text: string, other: Label): void {
    this.CashNode.active = currency === MoneyType.CASH;
    this.GoldNode.active = currency === MoneyType.GOLD;
    other.node.active = !this.CashNode.active && !this.GoldNode.active;
    for (const label of [other, this.Cash, this.Gold]) label.text = text;
    const isAmount = text.startsWith('+') || text.startsWith('-');
    for (const { node } of [this.Cash, this.Gold]) {
      const coin = node.parent?.getBelow(Sprite);
      if (coin) coin.node.active = isAmount;
      if (isAmount) node.color = text.startsWith('+') ? this.GainColor : this.LossColor;
    }
  }
}
