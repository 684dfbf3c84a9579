import {
  ArmatureDisplay,
  app,
  type Node,
  type Point,
  type Prefab,
  powerIn,
  type Seconds,
  Sprite,
  tween,
  tweens,
} from '#engine';
import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { randomFloat, randomNumber } from '#src/Game/fromework/global/TNumber';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import { Dealer } from '../../Common/Component/Dealer';
import { OddsPosition, PlayMethod } from '../../Common/Utils/CompositeConst';
import { CompositeGameEvent, CompositeUIEvent, OddsEvent } from '../../Common/Utils/CompositeEvent';
import { Phase } from '../../Common/Utils/CompositeStruct';
import { LuckyDiceModel } from './LuckyDiceModel';

const FLIGHT: Seconds = 1.07;
const RESTING_SCALE = 0.55;
/** The places for dice on an area, from its middle. */
const SLOTS = [30, -30].flatMap((y) => [-80, 0, 80].map((x) => ({ x, y })));
/** The animations of a die that tumbles, by the face on which it ends. */
export const tumbles = [0, 5, 1, 3, 2, 4].map((number) => `lucky_dice_${number}`);
export const restingDie = (face: number): string => `Texture/Composite/SUDDice/dice_${face}_1`;

/** Shakes the urn and throws six dice out of it; each rolls to the area of its face. */
export class LuckyDiceDealer extends Dealer {
  /** A die in the air, and as it lies on an area. */
  DiceNode!: Prefab;
  DiceImageNode!: Prefab;
  DiceCup!: ArmatureDisplay;
  DiceParent!: Node;
  /** Where each die lands first. */
  TargetNodes!: readonly Node[];

  private dice: readonly Node[] = [];

  protected override readonly events = {
    [CompositeGameEvent.GAME_RECONNECT]: this.onReconnect,
    [GameEvent.S2C_AB_DEAL]: () => tell(CompositeUIEvent.UI_PLAY_START_BET),
    [GameEvent.S2C_AB_SHOW]: this.onShowCard,
    [GameEvent.S2C_RESET]: this.reset,
  };

  override onLoad(): void {
    app.add('shown', this.reset, this);
  }

  private onShowCard(): void {
    const { DiceCup } = this;
    this.createDice();
    AudioHelper.Instance.playEffect(SoundPath.composite_dice_shake);
    DiceCup.play('dice_roller', 1, () => {
      DiceCup.play('dice_open', 1, () => DiceCup.play('dice_close', 1));
      this.throwDice();
    });
  }

  createDice(): void {
    this.reset();
    const { x, y } = this.DiceCup.node;
    const place = { x, y: y + 40, active: false };
    this.dice = LuckyDiceModel.Instance.show_card.map(() =>
      this.DiceParent.add(Object.assign(this.DiceNode.instantiate(), place)),
    );
  }

  private throwDice(): void {
    const faces = LuckyDiceModel.Instance.show_card;
    const places = this.getOddsPostion(faces);
    for (const [n, die] of this.dice.entries()) {
      const target = this.TargetNodes[n];
      const [face = 0, place] = [faces[n], places[n]];
      if (!target || !place) continue;
      Object.assign(die, { active: true, scale: 0.1 });
      AudioHelper.Instance.playEffect(SoundPath.composite_dice_drop);
      const jump = tween(die).jumpTo(
        FLIGHT,
        this.getRandomTarget(target),
        randomNumber(50, 100),
        randomNumber(2, 4),
        powerIn(2),
      );
      tween(die)
        .delay(randomFloat(0, 0.3))
        .call(() => die.get(ArmatureDisplay)?.play(tumbles[face] ?? '', 1))
        .parallel(jump, tween(die).to(FLIGHT, { scale: 1 }))
        .jumpBy(0.1, { x: -40, y: 0 }, 15)
        .delay(1)
        .to(0.5, { ...place, scale: RESTING_SCALE })
        .call(() => n === 0 && this.showWin())
        .start();
    }
  }

  /** A random point within the node's box. */
  getRandomTarget({ x, y, width, height }: Node): Point {
    return {
      x: randomNumber(x - width / 2, x + width / 2),
      y: randomNumber(y - height / 2, y + height / 2),
    };
  }
  /** Where the dice lie in the end: those of a face fill the places on its area in turn. */
  getOddsPostion(faces: readonly number[]): Point[] {
    return faces.map((face, n) => {
      const area = OddsPosition[PlayMethod.LuckyDice][face] ?? { x: 0, y: 0 };
      const slot = SLOTS[faces.slice(0, n).filter((other) => other === face).length] ?? { x: 0, y: 0 };
      return { x: area.x + slot.x, y: area.y + slot.y };
    });
  }

  private onReconnect(): void {
    const { roomData, show_card: faces } = LuckyDiceModel.Instance;
    this.reset();
    this.DiceCup.play('dice_close', 1);
    if (roomData.state !== Phase.RESULT || faces.length === 0) return;
    for (const [n, place] of this.getOddsPostion(faces).entries()) {
      const die = Object.assign(this.DiceImageNode.instantiate(), { ...place, scale: RESTING_SCALE });
      const sprite = this.DiceParent.add(die).names().get('die')?.get(Sprite);
      if (sprite) sprite.path = restingDie(faces[n] ?? 0);
    }
    tell(OddsEvent.ODDS_RECYCLING);
  }

  /** Clears the dice. If the winners are being shown already, that goes on. */
  private reset(): void {
    for (const die of this.dice) tweens.stopTarget(die);
    this.dice = [];
    this.DiceCup.stop();
    this.DiceCup.toSetupPose();
    this.DiceParent.destroyChildren();
  }
}
