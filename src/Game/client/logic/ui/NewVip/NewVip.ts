import type { Button, Label, Node, ProgressBar, Sprite } from '#engine';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { ListView } from '#src/Game/fromework/component/listView/ListView';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { showOwnHead } from '../../../component/ownHead';
import { BundleConfig } from '../../../global/enum/game/Const';
import { LobbyEvent, WalletEvent } from '../../../global/enum/game/Event';
import { LanguageModel } from '../../../model/LanguageModel';
import { user } from '../../../model/user';
import * as NewVipModel from './NewVipModel';
import { LEVELS } from './records';
import { levelRow, ownLevel } from './standing';
import type { VipBenefit } from './VipBenefit';
import { type VipFrames, wornFrame } from './VipFrames';
import type { VipLadder } from './VipLadder';
import type { VipPot } from './VipPot';
import type { VipPrize } from './VipPrize';

/** The VIP programme: where the player stands, and what the levels bring. */
export class NewVip extends Listener {
  Head!: Sprite;
  HeadBorder!: Node;
  PlayerName!: Label;
  Points!: Label;
  Progress!: ProgressBar;
  Missing!: Label;
  Pot!: VipPot;
  Ladder!: VipLadder;
  Benefits!: readonly VipBenefit[];
  PrizesTitle!: Label;
  Prizes!: readonly VipPrize[];
  Frames!: VipFrames;
  Gifts!: ListView;

  /** The level that the player has tapped and the page describes; undefined is the player's own. */
  private chosen: number | undefined;

  protected override readonly events = {
    [LobbyEvent.LOBBY_UPDATE_FRAME]: this.refresh,
    [LobbyEvent.LOBBY_NEW_DAY]: this.ask,
    // the player may have paid for one of the gifts
    [WalletEvent.RECHARGE_CLOSE_WEBVIEW]: this.ask,
    [WalletEvent.RECHARGE_BROWSER_END]: this.ask,
  };

  override onLoad(): void {
    NewVipModel.holdUpgrades();
    this.PlayerName.text = user.name;
    showOwnHead(this.Head, ({ message }) => console.log('VIP head error:', message));
    this.ask();
  }
  /** Begins with what the lobby knows already. */
  override start(): void {
    this.refresh();
  }
  override onDestroy(): void {
    NewVipModel.releaseUpgrades();
  }

  onLevelClicked(_: Button, level: string): void {
    this.chosen = Number(level);
    this.describe();
  }
  onCloseClicked(): void {
    UIHelper.Instance.removeMaskLayerBundlle(BundleConfig.NewVip, this.node);
  }

  private ask(): void {
    NewVipModel.getVipInfo(() => this.refresh());
    NewVipModel.getVipConfig(() => this.refresh());
    NewVipModel.getUserWp(() => this.refresh());
    NewVipModel.findGiftList(() => this.refresh());
  }

  private refresh(): void {
    if (!this.isValid) return;
    this.showPoints();
    this.showHead();
    this.Pot.refresh();
    this.Frames.refresh();
    this.Gifts.datas = [...NewVipModel.state.GiftList];
    this.describe();
  }

  private showPoints(): void {
    const { current_wp: points, upgrade_need_wp: missing } = NewVipModel.state.WpInfo;
    const isHighest = ownLevel() === LEVELS.length;
    this.Points.text = isHighest ? points : `${points}/${points + missing}`;
    this.Progress.progress = isHighest ? 1 : points / Math.max(1, points + missing);
    this.Missing.text = isHighest
      ? LanguageModel.getString('VIP_TIPS_LEVEL_MAX')
      : LanguageModel.getString('VIP_POINTS_LEFT', { num: missing, level: ownLevel() + 1 });
  }

  /** Shows the frame that the player has chosen. All other screens show that of the player's level. */
  private showHead(): void {
    const isOn = NewVipModel.state.VipInfo.avatar_frame_status;
    NewVipModel.updatePlayerAvatarFrame(this.Head.node, this.HeadBorder, isOn ? wornFrame() : 1);
  }

  private describe(): void {
    const level = this.chosen ?? ownLevel();
    this.Ladder.refresh(level);
    for (const benefit of this.Benefits) benefit.show(levelRow(level));
    this.PrizesTitle.text = LanguageModel.getString('VIP_PRIZES', { level });
    for (const prize of this.Prizes) prize.show(level);
  }
}
