import { type Label, type Node, Sprite, type SpriteFrame } from '#engine';
import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import { FadingRow } from '#src/Game/fromework/component/listView/FadingRow';

/** A player's row of a result. */
export abstract class ResultRow extends FadingRow {
  Back!: Sprite;
  Labels!: Label[];
  /** An amount beside its coin. */
  CashNode!: Node;
  GoldNode!: Node;
  Cash!: Label;
  Gold!: Label;
  /** The ground of a row that stands out, and of the others. */
  Back_Frames: readonly SpriteFrame[] = [];
  WinColor = 0;
  LoseColor = 0;
  /** Colours of amounts, by their sign. */
  GainColor = 0;
  LossColor = 0;

  /** The player's own row stands out, or the winner's. */
  protected showOwner(isSelf: boolean, standsOut = isSelf): void {
    this.Back.frame = this.Back_Frames[standsOut ? 0 : 1] ?? null;
    for (const { node } of this.Labels) node.color = isSelf || standsOut ? this.WinColor : this.LoseColor;
  }

  /** Shows an amount in the room's currency. `other` is the label for currencies without a coin. */
  protected showMoney(currency: number | undefined, text: string, other: Label): void {
    this.CashNode.active = currency === MoneyType.CASH;
    this.GoldNode.active = currency === MoneyType.GOLD;
    other.node.active = !this.CashNode.active && !this.GoldNode.active;
    for (const label of [other, this.Cash, this.Gold]) label.text = text;
    const isAmount = text.startsWith('+') || text.startsWith('-');
    for (const { node } of [this.Cash, this.Gold]) {
      const coin = node.parent?.getBelow(Sprite);
      if (coin) coin.node.active = isAmount;
    }
    if (!isAmount) return;
    for (const { node } of [other, this.Cash, this.Gold]) {
      node.color = text.startsWith('+') ? this.GainColor : this.LossColor;
    }
  }
}
