import {
  type ArmatureDisplay,
  app,
  FOREVER,
  type Prefab,
  type Seconds,
  Sprite,
  tween,
  tweens,
} from '#engine';
import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { randomNumber } from '#src/Game/fromework/global/TNumber';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import { Dealer } from '../../Common/Component/Dealer';
import { CompositeGameEvent, CompositeUIEvent, OddsEvent } from '../../Common/Utils/CompositeEvent';
import { Phase } from '../../Common/Utils/CompositeStruct';
import { SUDModel } from './SUDModel';

const MOVE: Seconds = 0.4;
const ROLL: Seconds = 3;
const TURN_TO_GOLD: Seconds = 0.2;
/** Where the bell stands between throws. */
export const AT_REST = { x: 230, y: 195, scale: 0.25 };
const ABOVE_TABLE = { x: 0, y: 750 };
const ON_TOP = 99;
const slots = ['tz1', 'tz2'] as const;

/** How many pictures there are of each face. */
const WAYS = 4;
/** The numbers of the rolling animations. */
export const rolls = [0, 1, 2, 3, 4] as const;

/** Brings a glass bell with two dice to the middle, rolls them, and puts it back. */
export class SUDDealer extends Dealer {
  /** The bell. */
  DragonBonus!: ArmatureDisplay;
  /** Its foot, of gold in a gold round. */
  Foot!: Sprite;
  /** Announces a gold round. */
  GoldDice!: ArmatureDisplay;
  DiceNode!: Prefab;
  /** Flares in a gold round. */
  Lamp!: ArmatureDisplay;

  private way = 1;

  protected override readonly events = {
    [CompositeGameEvent.GAME_RECONNECT]: this.onReconnect,
    [GameEvent.S2C_AB_DEAL]: () => tell(CompositeUIEvent.UI_PLAY_START_BET),
    [GameEvent.S2C_AB_SHOW]: this.onShowCard,
    [GameEvent.S2C_RESET]: this.onReset,
  };

  override onLoad(): void {
    app.add('shown', this.putBack, this);
  }

  // ---- a round

  private onShowCard(): void {
    const { GoldDice, isGold } = this;
    this.node.zIndex = ON_TOP;
    if (!isGold) {
      this.throwDice();
      return;
    }
    const before = SUDModel.Instance.declearHistory.getNearDice(1);
    this.scheduleOnce(() => this.showDice(before, true), TURN_TO_GOLD);
    this.Lamp.play('flare', FOREVER);
    GoldDice.node.active = true;
    GoldDice.play('gold_dice_bonus', 1, () => {
      GoldDice.node.active = false;
      this.throwDice();
    });
  }

  private throwDice(): void {
    tween(this.DragonBonus.node)
      .to(MOVE, ABOVE_TABLE)
      .set({ scale: 1 })
      .to(MOVE, { x: 0, y: 0 })
      .delay(0.1)
      .call(() => this.roll())
      .delay(ROLL)
      .to(MOVE, AT_REST)
      .call(() => this.showWin())
      .start();
  }

  private roll(): void {
    const { DragonBonus, isGold } = this;
    this.destroyOldSlot();
    AudioHelper.Instance.playEffect(SoundPath.composite_dice_shake);
    DragonBonus.play(`animation_${isGold ? 'gold_' : ''}dice_${randomNumber(0, rolls.length - 1)}`, 1);
    DragonBonus.onceEvent(() => {
      AudioHelper.Instance.playEffect(SoundPath.sud_dice_drop);
      this.way = randomNumber(1, WAYS);
      this.showDice(SUDModel.Instance.show_card, this.isGold);
    });
  }

  protected override markWinners(): void {
    this.node.zIndex = -1;
    if (this.isGold) tell(CompositeUIEvent.UI_PLAY_GOLD_DICE_EFF, SUDModel.Instance.goldRate);
  }
  protected override hideMarks(): void {
    tell(CompositeUIEvent.UI_HIDE_GOLD_DICE_EFF);
  }

  private get isGold(): boolean {
    return SUDModel.Instance.goldRate > 1;
  }

  // ---- the end of a round, and coming back into one

  private onReconnect(): void {
    tweens.stopTarget(this.node);
    this.putBack();
    this.hideMarks();
    this.node.zIndex = -1;
    this.Lamp.play('burn', FOREVER);
    this.way = randomNumber(1, WAYS);
    this.showDice(this.latestDice, false);
    if (SUDModel.Instance.roomData.state === Phase.RESULT) tell(OddsEvent.ODDS_RECYCLING);
  }
  private onReset(): void {
    this.Lamp.play('burn', FOREVER);
    if (this.isGold) this.showDice(this.latestDice, false);
    this.putBack();
  }
  /** Ends a throw. If the winners are being shown already, that goes on. */
  private putBack(): void {
    const { DragonBonus, GoldDice } = this;
    tweens.stopTarget(DragonBonus.node);
    Object.assign(DragonBonus.node, AT_REST);
    this.unscheduleAll();
    GoldDice.stop();
    GoldDice.node.active = false;
    if (!DragonBonus.isPlaying) return;
    DragonBonus.stop();
    DragonBonus.toSetupPose();
    this.showDice(this.latestDice, false);
  }

  private get latestDice(): readonly number[] {
    const { show_card, declearHistory } = SUDModel.Instance;
    return show_card.length ? show_card : declearHistory.getNearDice();
  }

  // ---- the dice, which follow the bell

  private showDice(faces: readonly number[], isGold: boolean): void {
    this.destroyOldSlot();
    this.Foot.path = footOf(isGold);
    this.addDiceSlot(this.getSlotPaths(faces, this.way, isGold));
  }
  getSlotPaths(faces: readonly number[], way: number, isGold: boolean): string[] {
    return faces.map((face) => diePath(face, way, isGold));
  }
  addDiceSlot(paths: readonly string[]): void {
    for (const [i, slot] of slots.entries()) {
      const sprite = this.DragonBonus.slot(slot)?.add(this.DiceNode.instantiate()).get(Sprite);
      if (sprite) sprite.path = paths[i] ?? '';
    }
  }
  destroyOldSlot(): void {
    for (const slot of slots) this.DragonBonus.slot(slot)?.destroyChildren();
  }
}

export const diePath = (face: number, way: number, isGold: boolean): string =>
  `Texture/Composite/SUDDice/dice_${isGold ? 'gold_' : ''}${face}_${way}`;
export const footOf = (isGold: boolean): string => `diceGames/shaker${isGold ? '-gold' : ''}`;
