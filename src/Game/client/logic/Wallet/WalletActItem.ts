import type { Button, Label, Node } from '#engine';
import type { RedDot } from '#src/Game/client/component/RedDot';
import { RedDotKey } from '#src/Game/client/global/enum/game/Game';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { FadingRow } from '#src/Game/fromework/component/listView/FadingRow';
import { type Activity, drawTable, expiresIn, join } from './activities';

/** A recharge activity, with its rules. */
export class WalletActItem extends FadingRow {
  ActName!: Label;
  Discount!: Label;
  Time!: Label;
  RedDot!: RedDot;
  /** Holds both buttons. */
  Buttons!: Node;
  JoinButton!: Button;
  DetailButton!: Button;
  DetailTitle!: Label;
  DetailArrow!: Node;
  /** What the details button shows and hides. */
  Detail!: Node;
  /** Holds the table of the activity's rules. Its origin is its upper left corner. */
  TableParent!: Node;
  BonusDetail!: Label;
  Explain!: Label;

  private activity: Activity | undefined;

  onItemInitCallFunc(activity: Activity): void {
    this.activity = activity;
    this.RedDot.setBindKeys([RedDotKey.RechargeActivity + activity.id]);
    this.ActName.text = activity.title;
    this.Discount.text = activity.subtitle;
    this.Time.text = expiresIn(activity);
    this.BonusDetail.text = activity.des;
    this.Explain.text = activity.provision;
    drawTable(this.TableParent, activity.table ?? []);
  }

  setButtonsActive(isOn: boolean): void {
    this.Buttons.active = isOn;
  }
  setDetailActive(isOn: boolean): void {
    this.Detail.active = isOn;
    this.DetailTitle.text = LanguageModel.getString(isOn ? 'WALLET_ITEM_CLOSE' : 'WALLER_ITEM_MORE');
    this.DetailArrow.angle = isOn ? 180 : 0;
  }

  onJoinBtnClicked(): void {
    if (this.activity) join(this.activity);
  }
  onDetailBtnClicked(): void {
    this.setDetailActive(!this.Detail.active);
  }

  protected override get tapped() {
    return [this.JoinButton, this.DetailButton];
  }
}
