import type { Label, RichText, Sprite } from '#engine';
import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { TransactionView } from './TransactionView';
import { Kind, type Outcome, outcomeOf, sum, type Transaction, timeOf } from './transactions';

const titles: Readonly<Record<number, string>> = {
  [MoneyType.CASH]: 'BA_DEP',
  [MoneyType.WITHDRAW]: 'BA_WIT',
  [MoneyType.BONUS]: 'TDA_BONUS',
};
const outcomes: Readonly<Record<Outcome, { readonly text: string; readonly sign: string }>> = {
  done: { text: 'RECENT_PAID', sign: 'records/success' },
  pending: { text: 'RECENT_PENDING', sign: 'records/pay-pending' },
  cancelled: { text: 'RECENT_CANCELLED', sign: 'records/cancelled' },
  failed: { text: 'RECENT_FAILED', sign: 'records/failed' },
};
const GAINS: ReadonlySet<number | undefined> = new Set([Kind.WON, 5, 6, 7, 8, 9, 10, 11, 17]);

export class WalletRecentDetailAlert extends TransactionView {
  ID!: Label;
  Data!: Label;
  Type!: Label;
  OtherTitle!: Label;
  /** Keeps the prefab's text for transactions of an unknown kind. */
  OtherDetail!: RichText;
  /** The icon for the state of a payment or a withdrawal. */
  Sign!: Sprite;

  protected override refreshView(of: Transaction): void {
    this.ID.text = of.wallet_sn;
    this.Data.text = timeOf(of);
    this.Type.text = of.subject;
    this.OtherTitle.text = LanguageModel.getString(titles[of.currency ?? 0] ?? 'TDA_AMOUNT');
    if (GAINS.has(of.type)) this.OtherDetail.text = `<color=#8FF0C0>+${sum(of)}</color>`;
    else if (of.type === Kind.LOST) this.OtherDetail.text = `<color=#FF9DB6>-${sum(of)}</color>`;
    else if (of.type === Kind.PAYMENT) this.showOutcome('done', of);
    else if (of.type === Kind.WITHDRAWAL) this.showOutcome(outcomeOf(of), of);
  }

  private showOutcome(outcome: Outcome, { amount }: Transaction): void {
    const { text, sign } = outcomes[outcome];
    this.OtherDetail.text = LanguageModel.getString(text, { amount });
    this.Sign.path = sign;
    this.Sign.node.active = true;
  }
}
