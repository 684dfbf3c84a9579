import { Align, view } from '#engine';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { calling } from '../../../global/calling';
import { BundleConfig, UIPath, UIPath2 } from '../../../global/enum/game/Const';
import { ActiveManager } from '../../active/ActiveManager';
import { openBill, openService } from '../../Wallet/opening';
import { WalletHelper } from '../../Wallet/WalletHelper';
import type { LobbyView } from './LobbyView';
import { openPage, openPanel, openScreen, uncover } from './opening';

// What the buttons round the games open.

// ---- pages of asset bundles

export function onReferClicked(this: LobbyView): void {
  const open = () => WalletHelper.Instance.openReferearn();
  openPage(BundleConfig.ReferAndEarn, UIPath.ReferAndEarn, this.ReferButton, open);
}
export function onTurnTableClicked(this: LobbyView): void {
  const open = () => WalletHelper.Instance.openTurnTable();
  openPage(BundleConfig.TurnTable, UIPath.TurnTable, this.TurnTableButton.node, open);
}
export function onNewVipClicked(this: LobbyView): void {
  if (this.VIPButton.child('downtip_122')) return;
  const open = () => UIHelper.Instance.addMaskLayerBundle(BundleConfig.NewVip, UIPath.NewVip, uncover);
  openPage(BundleConfig.NewVip, UIPath.NewVip, this.VIPButton, open);
}
export function on7DaysTaskClick(this: LobbyView): void {
  const { SevenDaysTask } = BundleConfig;
  const open = () => UIHelper.Instance.addMaskLayerBundle(SevenDaysTask, UIPath.SevenDaysTask, uncover);
  openPage(SevenDaysTask, UIPath.SevenDaysTask, this.SevenDaysTaskButton, open);
}
export function onWeekTaskClick(this: LobbyView): void {
  const { SevenDaysTask } = BundleConfig;
  const open = () => UIHelper.Instance.addMaskLayerBundle(SevenDaysTask, UIPath.WeekDaysTask, uncover);
  openPage(SevenDaysTask, UIPath.WeekDaysTask, this.WeekTaskButton, open);
}
export function onLoseBackClick(this: LobbyView): void {
  const { Cashbacklose } = BundleConfig;
  const { CashBackLose } = UIPath2;
  const open = () => UIHelper.Instance.addMaskLayerBundle2(Cashbacklose, CashBackLose, uncover);
  openPage(Cashbacklose, CashBackLose.prefab, this.LoseBackButton, open);
}

// ---- panels and screens

export function onUserHeadClicked(this: LobbyView): void {
  openPanel(UIPath.UserInfo, calling('InitView', 0));
}
export function onMonthCardClicked(this: LobbyView): void {
  openPanel(UIPath.MonthCard);
}
export function onSignInClicked(this: LobbyView): void {
  openPanel(UIPath.Signin);
}
export function onWaterBillClicked(this: LobbyView): void {
  openBill();
}
export function onSettingClicked(this: LobbyView): void {
  openPanel(UIPath.LobbySetting);
}
export function onMailClicked(this: LobbyView): void {
  openScreen(UIPath.MailUI, () => UIHelper.Instance.addLayer(UIPath.MailUI));
}
export function onServiceClicked(this: LobbyView): void {
  openService();
}
export function onActivityClicked(this: LobbyView): void {
  openPanel(UIPath.Notice, calling('showImageView', 2));
}
export function onBottomActiveClicked(this: LobbyView): void {
  if (ActiveManager.Instance.checkFirstCharge()) ActiveManager.Instance.openFirstCharge();
}

// ---- the bar itself

/** From one shortcut to the next, at least. */
export const PITCH = 102;
/** Between the bar's ends and what stands there. */
export const MARGIN = 13;
/** The arrow's room at the end. */
export const ARROW = 76;
const SHORTCUT = 90;

/** Spreads the shortcuts from edge to edge. When there are more than fit, the arrow tells so. */
export function onWidthChange(this: LobbyView): void {
  const { LayoutBR, ScrollBR, WayNode } = this;
  const count = LayoutBR.node.children.filter(({ active }) => active).length;
  // the first one is that of the VIP page, which doesn't scroll
  const way = view.width - 2 * MARGIN - SHORTCUT;
  const isFull = count * PITCH > way + MARGIN - ARROW;
  const pitch = isFull ? PITCH : way / Math.max(1, count);
  WayNode.active = isFull;
  const edges = ScrollBR.node.get(Align);
  if (edges) edges.right = isFull ? ARROW : MARGIN;
  edges?.align();
  Object.assign(LayoutBR, { spacingX: pitch - SHORTCUT, padding: { left: pitch - PITCH } });
  LayoutBR.updateLayout();
}
export function onBtnBottomRightMove(this: LobbyView): void {
  this.ScrollBR.scrollToEdge('right', 0.3);
}
