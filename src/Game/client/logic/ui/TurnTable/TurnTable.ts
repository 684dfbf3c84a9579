import {
  after,
  clone,
  type Label,
  type Node,
  type Seconds,
  type SkeletonPlayer,
  type Sprite,
  type SpriteFrame,
} from '#engine';
import { labelOf } from '#kit';
import { bonusAni, coinAni } from '#src/Game/client/component/coinAni';
import { spin } from '#src/Game/client/component/spin';
import { calling } from '#src/Game/client/global/calling';
import { BundleConfig, SoundPath, UIPath } from '#src/Game/client/global/enum/game/Const';
import { WalletEvent } from '#src/Game/client/global/enum/game/Event';
import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import { say } from '#src/Game/client/global/say';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { WalletProxy } from '#src/Game/client/model/WalletProxy';
import { Listener } from '#src/Game/fromework/component/Listener';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { openBundlePanel } from '../Lobby/opening';
import type { TurnAddress } from './TurnAddress';
import type { TurnTableBuy } from './TurnTableBuy';
import { TurnTableModel, type WheelPrize } from './TurnTableModel';

const SECTOR = 45;
const PACE = { gain: 0.7, full: 14, ticks: 100 };
/** How far the wheel turns from one clicking sound to the next. */
const CLICK = 90;
/** A larger cash prize has a look of its own. */
const RICH = 500;
/** The longer side of the picture of a prize. */
const ICON = 180;
/** The time before coins fly, and before a player who waits for an answer sees the waiting sign. */
const PAUSE: Seconds = 1;

/** The daily wheel. Its top prize has a place of its own on the disc; the others come from the service. */
export class TurnTable extends Listener {
  panBg!: Node;
  /** Templates of the sectors: for a smaller and a larger cash prize, and for bonus. */
  prize1!: Node;
  prize2!: Node;
  prize3!: Node;
  countsValue!: Label;
  tips_txt!: Label;
  /** Tells how to get spins. */
  tipsMsg!: Node;
  tipsMsgBg_txt!: Label;
  /** Explains the top prize. */
  phoneMsg!: Node;
  /** Takes every touch while a draw is under way. */
  lockScreen!: Node;
  waiting!: Node;
  showItem!: Node;
  showItemIcon!: Sprite;
  showItemValue!: Label;
  /** The pictures of a prize that has been won, in the order of the templates of the sectors. */
  showItemFrames: readonly SpriteFrame[] = [];
  /** The picture of the top prize, which is not among the configured ones. */
  phone: SpriteFrame | undefined;
  lights!: SkeletonPlayer;
  /** The coin that flies, and the glow that it leaves behind. */
  jingbi!: Node;
  light!: Node;

  private allNode: readonly Node[] = [];
  private hasWonPhone = false;
  private onRotate = false;
  /** The wheel's angle at the last click. */
  private currentAngle = 0;

  protected override readonly events = {
    [WalletEvent.REFRESH_TURNTABLE_DRAW_COUNT]: this.refreshCount,
    [WalletEvent.REFRESH_TURNTABLE_RED_STATUS]: this.refreshCount,
  };

  async initView(): Promise<void> {
    const model = TurnTableModel.Instance;
    this.updatePrize();
    this.showAll();
    await model.getDrawData();
    if (!this.isValid) return;
    if (!model.isOn) {
      this.onClose();
      say('WHEEL_OVER');
      return;
    }
    this.updatePrize();
    this.showAll();
  }
  private showAll(): void {
    this.refreshCount();
    this.tips_txt.text = LanguageModel.getString('WHEEL_RULES');
  }

  onClose(): void {
    UIHelper.Instance.removeMaskLayerBundlle(BundleConfig.TurnTable, this.node);
  }

  override update(): void {
    if (!this.onRotate || Math.abs(this.panBg.angle - this.currentAngle) < CLICK) return;
    this.currentAngle = this.panBg.angle;
    AudioHelper.Instance.playEffect(SoundPath.turnTable_gird);
  }

  // ---- what the player has

  private refreshCount(): void {
    this.countsValue.text = TurnTableModel.Instance.drawCount;
  }

  private updatePrize(): void {
    for (const sector of this.allNode) sector.destroy();
    this.allNode = TurnTableModel.Instance.free_prize_config.map((prize, i) => {
      const sector = clone([this.prize1, this.prize2, this.prize3][kindOf(prize)] ?? this.prize1);
      labelOf(sector).text = prize.prize_num;
      Object.assign(sector, { active: true, angle: SECTOR * (i + 1) });
      return this.panBg.add(sector);
    });
  }

  // ---- a draw

  async onSpin(): Promise<void> {
    const model = TurnTableModel.Instance;
    if (model.drawCount === 0) {
      // a new day may have brought a free spin
      this.lock(true);
      await this.askCount();
      if (!this.isValid) return;
      this.lock(false);
    }
    if (model.drawCount === 0) {
      if (model.day_available_num > 0) this.onBuy();
      else say('WHEEL_NO_SPINS');
      return;
    }
    this.lock(true);
    const prize = await model.sendDraw();
    if (!this.isValid) return;
    this.lock(false);
    this.refreshCount();
    if (!prize) {
      // the prize may have been drawn all the same
      WalletProxy.Instance.sendGetUserWallet();
      await this.askCount();
      return;
    }
    const index = model.getDrawIndexFromId(prize.id);
    await this.rotateToIndex(index + 1);
    AudioHelper.Instance.playEffect(SoundPath.turnTable_award);
    this.lights.play('won', true);
    this.hasWonPhone = index < 0;
    if (this.hasWonPhone) this.showAward(this.phone, LanguageModel.getString('WHEEL_PHONE'));
    else this.showAwardItem(prize);
  }

  private async askCount(): Promise<void> {
    await TurnTableModel.Instance.getDrawData();
    if (this.isValid) this.refreshCount();
  }

  private lock(isLocked: boolean): void {
    this.lockScreen.active = isLocked;
    this.waiting.active = false;
    this.unschedule(this.askForPatience);
    if (isLocked) this.scheduleOnce(this.askForPatience, PAUSE);
  }
  private readonly askForPatience = (): void => {
    this.waiting.active = true;
  };

  /** Turns the wheel until that sector stands under the hand. */
  rotateToIndex(index: number): Promise<void> {
    if (this.onRotate) return Promise.resolve();
    this.lockScreen.active = true;
    this.onRotate = true;
    this.currentAngle = this.panBg.angle;
    return new Promise((done) => {
      spin(this, this.panBg, PACE, -SECTOR * index, () => {
        this.onRotate = false;
        this.lockScreen.active = false;
        done();
      });
    });
  }

  /** Shows a prize of money, whose coins then fly to the wallet. */
  showAwardItem(prize: WheelPrize): void {
    const isCash = prize.prize_type === MoneyType.CASH;
    this.showAward(this.showItemFrames[isCash ? kindOf(prize) : 2], prize.prize_num);
    // even if the page has closed by then
    after(1000 * PAUSE, () => {
      WalletProxy.Instance.sendGetUserWallet();
      if (this.isValid) (isCash ? coinAni : bonusAni)(this.jingbi, this.light, this.node);
    });
  }
  /** The prize shows until the player taps it. */
  private showAward(picture: SpriteFrame | undefined, value: string | number): void {
    this.showItemIcon.frame = picture ?? null;
    const { width, height } = this.showItemIcon.node;
    this.showItemIcon.node.scale = ICON / Math.max(width, height);
    this.showItemValue.text = value;
    this.showItem.active = true;
  }
  onAwardClicked(): void {
    this.showItem.active = false;
    this.lights.play('idle', true);
    if (this.hasWonPhone) this.onAddress();
  }

  // ---- explanations

  onCountMsg(): void {
    this.tipsMsgBg_txt.text = LanguageModel.getString('WHEEL_SPINS_FROM');
    this.tipsMsg.active = true;
  }
  onHideCountMsg(): void {
    this.tipsMsg.active = false;
  }
  onTopPrize(): void {
    this.phoneMsg.active = true;
  }
  onHideTopPrize(): void {
    this.phoneMsg.active = false;
  }

  // ---- pop-ups

  onBuy(): void {
    openPopUp(UIPath.TurnTableBuy);
  }
  onAddress(): void {
    openPopUp(UIPath.TurnTableAddress);
  }
}

/** Which of the sectors' templates a prize has. */
function kindOf({ prize_type, prize_num }: WheelPrize): 0 | 1 | 2 {
  if (prize_type === MoneyType.BONUS) return 2;
  return prize_num > RICH ? 1 : 0;
}

function openPopUp(path: UIPath): void {
  openBundlePanel(BundleConfig.TurnTable, path, calling<TurnTableBuy | TurnAddress>('initView'));
}
