import type { Label, Node, Sprite } from '#engine';
import { setFontColor } from '#src/Game/client/global/enum/game/UIUtils';
import { withOwnMonths } from '#src/Game/client/global/ownDates';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { format } from '#src/Game/fromework/global/TDate';
import { TransactionView } from './TransactionView';
import { type Fact, type Story, storyOf } from './transactionStory';
import { type Outcome, outcomeOf, type Transaction } from './transactions';

const colorKeys: Readonly<Record<Outcome, string>> = {
  done: 'WALLET_TRANSACTION_DETAILS_RESULT_OK',
  pending: 'WALLET_TRANSACTION_DETAILS_RESULT_WAITING',
  cancelled: 'WALLET_TRANSACTION_DETAILS_RESULT_WAITING',
  failed: 'WALLET_TRANSACTION_DETAILS_RESULT_FAILED',
};

export class WalletRecentDetail extends TransactionView {
  TransactionId!: Label;
  Date!: Label;
  Reason!: Label;
  Balance!: Label;
  BalanceRaw!: Label;
  Bottom1!: Label;
  Bottom1Raw!: Label;
  Bottom2!: Label;
  Bottom2Raw!: Label;
  /** How far a payment or a withdrawal has come. */
  ProcessNode!: Node;
  Process1!: Label;
  Process2!: Label;
  Result!: Label;
  ResultSprite!: Sprite;
  Icon_Filed!: Node;

  protected override refreshView(of: Transaction): void {
    this.TransactionId.text = of.wallet_sn;
    this.Date.text = withOwnMonths(format(of.time ?? 0, 'dd MM yyyy hh:mm', true));
    const story = storyOf(of);
    if (!story) return;
    const [first, second] = story.facts;
    this.Reason.text = story.reason;
    write(this.Balance, this.BalanceRaw, story.balance);
    write(this.Bottom1, this.Bottom1Raw, first);
    write(this.Bottom2, this.Bottom2Raw, second);
    if (story.steps) this.showSteps(story.steps, outcomeOf(of));
  }

  private showSteps({ first, second, result }: NonNullable<Story['steps']>, outcome: Outcome): void {
    this.ProcessNode.active = true;
    this.Process1.text = LanguageModel.getString(first);
    this.Process2.text = LanguageModel.getString(second);
    this.Result.text = LanguageModel.getString(result);
    setFontColor(this.ResultSprite.node, colorKeys[outcome]);
    this.Icon_Filed.active = outcome === 'failed';
  }
}

function write(caption: Label, value: Label, fact: Fact | undefined): void {
  caption.node.active = fact !== undefined;
  if (!fact) return;
  caption.text = LanguageModel.getString(fact[0]);
  value.text = fact[1];
}
