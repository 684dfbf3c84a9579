import { type Button, Component, type Label, type Node } from '#engine';
import { divider, text } from '#kit';
import type { RedDot } from '#src/Game/client/component/RedDot';
import { RedDotKey } from '#src/Game/client/global/enum/game/Game';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { type Activity, expiresIn, join } from './activities';

const CELL_HEIGHT = 50;

/** A recharge activity, with its rules. */
export class WalletActItem extends Component {
  ActName!: Label;
  Discount!: Label;
  Time!: Label;
  RedDot!: RedDot;
  /** Of both buttons. */
  Buttons!: Node;
  JoinButton!: Button;
  DetailButton!: Button;
  DetailTitle!: Label;
  DetailArrow!: Node;
  /** What the details button shows and hides. */
  Detail!: Node;
  DetailDiscount!: Label;
  /** Its upper left corner is its origin. */
  TableParent!: Node;
  BonusDetail!: Label;
  Explain!: Label;

  private activity: Activity | undefined;

  onItemInitCallFunc(activity: Activity): void {
    this.activity = activity;
    this.RedDot.setBindKeys([RedDotKey.RechargeActivity + activity.id]);
    this.ActName.text = activity.title;
    this.Discount.text = activity.subtitle;
    this.DetailDiscount.text = activity.subtitle;
    this.Time.text = expiresIn(activity);
    this.BonusDetail.text = activity.des;
    this.Explain.text = activity.provision;
    this.initTable(activity.table ?? []);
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
  onItemEnterCallFunc(): void {
    this.show(true);
  }
  onItemExitCallFunc(): void {
    this.show(false);
  }

  private show(isSeen: boolean): void {
    this.node.opacity = isSeen ? 255 : 0;
    this.JoinButton.interactable = isSeen;
    this.DetailButton.interactable = isSeen;
  }

  /** As many columns as the heading has. */
  private initTable(table: readonly (readonly (string | number)[])[]): void {
    const parent = this.TableParent;
    const columns = [...(table[0] ?? []).keys()];
    const { width } = parent;
    const cell = width / columns.length;
    parent.destroyChildren();
    parent.height = table.length * CELL_HEIGHT;
    for (const column of columns.slice(1)) {
      parent.add(divider({ x: column * cell, y: -parent.height / 2, width: parent.height, angle: 90 }).node);
    }
    for (const [row, texts] of table.entries()) {
      const y = -row * CELL_HEIGHT;
      parent.add(divider({ x: width / 2, y, width }).node);
      for (const column of columns) {
        const at = { x: (column + 0.5) * cell, y: y - CELL_HEIGHT / 2, width: cell - 16, lines: 1 };
        parent.add(text('label', String(texts[column] ?? ''), at).node);
      }
    }
  }
}
