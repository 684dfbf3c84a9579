import type { Button, Label, Sprite } from '#engine';
import { calling } from '#src/Game/client/global/calling';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { setFontColor } from '#src/Game/client/global/enum/game/UIUtils';
import { openScreen } from '#src/Game/client/logic/ui/Lobby/opening';
import { FadingRow } from '#src/Game/fromework/component/listView/FadingRow';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { amountOf, type Transaction, timeOf } from './transactions';
import type { WalletRecentDetailAlert } from './WalletRecentDetailAlert';

/** A row in the list of transactions. */
export class WalletRecentItem extends FadingRow {
  CellButton!: Button;
  Backbround!: Sprite;
  LabelDate!: Label;
  LabelType!: Label;
  LabelAmount!: Label;
  LabelID!: Label;

  private log: Transaction | undefined;

  onItemInitCallFunc(log: Transaction, index: number): void {
    this.log = log;
    const { text, colorKey } = amountOf(log);
    setFontColor(this.Backbround.node, `WALLET_TRANSACTION_ITEM_${index % 2 ? 'NORMAL' : 'DARK'}`);
    setFontColor(this.LabelAmount.node, colorKey);
    this.LabelAmount.text = text;
    this.LabelDate.text = timeOf(log);
    this.LabelType.text = log.subject;
    this.LabelID.text = log.wallet_sn;
  }

  protected override get tapped() {
    return [this.CellButton];
  }

  onCellClicked(): void {
    const { log } = this;
    if (!log) return;
    openScreen(UIPath.WalletRecentDetailAlert, () =>
      UIHelper.Instance.addLayer(
        UIPath.WalletRecentDetailAlert,
        calling<WalletRecentDetailAlert>('init', log),
      ),
    );
  }
}
