import {
  ArmatureDisplay,
  type Component,
  type Degrees,
  type Node,
  type Point,
  Prefab,
  type Seconds,
  tween,
  tweens,
} from '#engine';
import { GreatWin } from '#src/Game/Composite/Common/Component/GreatWin';
import type { CardCode } from '#src/Game/client/global/cards';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { num2single } from '#src/Game/fromework/global/TNumber';
import { ResLoader } from '#src/Game/fromework/helper/ResLoader';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import type { Card_tp } from '../../../component/Card_tp';
import { HAND_SIGN, TP_Eff_Win } from '../../../component/TP_Eff_Win';
import { TP_Effect_Follow } from '../../../component/TP_Effect_Follow';
import { checkCardType, TeenPattiCardType } from '../../../model/TeenPattiCheckTools';
import type { TeenPattiUI } from '../TeenPattiUI';
import { handAt, OWN } from './layout';

const WIN = 'prefab_tp/effect/TP_Eff_Win';
export const FOLLOW = 'prefab_tp/effect/TP_Eff_Follow';
const FULL = 'prefab_tp/effect/TP_Eff_Full';
const GREAT = 'prefab_tp/effect/TP_Eff_Great';

const GREAT_WIN: Seconds = 2.2;
const TURN: Seconds = 0.05;
const SIDEWAYS = 90;
/** How far a seat's effects play from its cards. */
const OVER_OWN = 180;
const UNDER_OTHERS = -50;

/** The name of the animation for each kind of hand. */
const FIGURES: Readonly<Record<TeenPattiCardType, string>> = {
  [TeenPattiCardType.HighCard]: 'HighCard',
  [TeenPattiCardType.HighCardA]: 'HighCard',
  [TeenPattiCardType.Pair]: 'Pair',
  [TeenPattiCardType.Color]: 'Color',
  [TeenPattiCardType.Sequence]: 'Sequence',
  [TeenPattiCardType.PureSequence]: 'PrueSequence',
  [TeenPattiCardType.Trail]: 'Trail',
};
/** How many of ten segments a hand lights on the meter. */
const SCORES: Readonly<Record<TeenPattiCardType, number>> = {
  [TeenPattiCardType.HighCard]: 1,
  [TeenPattiCardType.HighCardA]: 2,
  [TeenPattiCardType.Pair]: 4,
  [TeenPattiCardType.Color]: 6,
  [TeenPattiCardType.Sequence]: 8,
  [TeenPattiCardType.PureSequence]: 9,
  [TeenPattiCardType.Trail]: 10,
};
const [GOOD, BEST] = [6, 10];

/** The effects that show hands and wins. */
export class HandEffects {
  constructor(private readonly ui: TeenPattiUI) {}

  // ---- the player's own cards

  /** Turns the cards away, one after the other. */
  playOutAnimation(done: () => void = () => {}): void {
    const cards = this.ui.seats.getCardsByIndex(OWN);
    for (const card of cards) card.open = false;
    inTurn(cards, () => -SIDEWAYS, done);
  }
  /** Brings the cards back with their faces up. */
  playInAnimation(hand: readonly CardCode[], done: () => void = () => {}): void {
    const cards = this.ui.seats.getCardsByIndex(OWN);
    for (const [i, card] of cards.entries()) {
      card.init(hand[i] ?? 1, true);
      Object.assign(card.node, { active: true, angle: SIDEWAYS });
    }
    inTurn(cards, (i) => handAt(OWN)[i]?.angle ?? 0, done);
  }

  playSeeCardEffect(type: TeenPattiCardType, done: () => void = () => {}): void {
    const name = FIGURES[type];
    const path = `TeenPattiSeeCard/${name}/${name}`;
    ResLoader.Instance.loadRes(path, Prefab, (error, prefab) => {
      if (error) console.log(`Load See Card DragonBonesAsset Error:${error.message}`);
      if (!prefab) return;
      ResLoader.Instance.releaseRes(path, Prefab);
      const { SeeCardEffect } = this.ui;
      if (!SeeCardEffect.isValid) return;
      SeeCardEffect.destroyChildren();
      const figure = SeeCardEffect.add(prefab.instantiate()).get(ArmatureDisplay);
      if (!figure) return;
      figure.armature = 'Armature';
      figure.play('seecard', 1, () => {
        figure.node.destroy();
        done();
      });
    });
  }

  // ---- over the table

  /** Opens an effect that closes by itself. */
  add<T extends Component>(path: string, type: abstract new () => T, play: (effect: T) => void, z = 0): void {
    UIHelper.Instance.addMaskLayer(
      path,
      (node) => {
        const effect = node.get(type);
        if (effect) play(effect);
      },
      z,
    );
  }

  /** Where a seat's effects play, in the world. */
  getEffectWorldPos(seat: number): Point {
    const holder = this.ui.seats.head(seat)?.CardParent;
    if (!holder) return { x: 0, y: 0 };
    const { x, y } = holder.toWorld();
    return { x, y: y + (seat === OWN ? OVER_OWN : UNDER_OTHERS) };
  }

  showWinAnimation(type: TeenPattiCardType, seat: number): void {
    const isBig =
      type === TeenPattiCardType.PureSequence || (type === TeenPattiCardType.Trail && seat === OWN);
    if (isBig) {
      const show = (effect: TP_Eff_Win) => {
        effect.play(type);
        this.clearFelt(HAND_SIGN);
      };
      this.add(WIN, TP_Eff_Win, show, 99);
      return;
    }
    // the player's own cards lie open already: no picture of cards beside them
    if (seat === OWN) {
      this.playSeeCardEffect(type);
      return;
    }
    const show = (effect: TP_Effect_Follow) => {
      effect.setAnimationPos(this.getEffectWorldPos(seat));
      effect.showCardTypeAnimation(type);
    };
    this.add(FOLLOW, TP_Effect_Follow, show, 89);
  }

  showPoolFull(): void {
    UIHelper.Instance.addMaskLayer(
      FULL,
      (node) => {
        const place = this.ui.Bonus.toWorld();
        Object.assign(node, node.parent?.toLocal(place));
        tween(node)
          .delay(1)
          .call(() => UIHelper.Instance.removeMaskLayer(node))
          .start();
      },
      79,
    );
  }

  showGreatWin(amount: number): void {
    this.clearFelt(GREAT_WIN);
    const show = (feast: GreatWin) => {
      // once more, as loading may have taken a while
      this.clearFelt(GREAT_WIN);
      feast.show({ amount, seconds: GREAT_WIN });
      tween(feast.node)
        .delay(GREAT_WIN + 1)
        .call(() => UIHelper.Instance.removeMaskLayer(feast.node))
        .start();
    };
    this.add(GREAT, GreatWin, show, 99);
  }

  /** Hides the pot and the texts between deals, which would stick out from behind an effect. */
  private clearFelt(seconds: Seconds): void {
    const { Bonus, logic } = this.ui;
    logic.cover(seconds);
    tweens.stopTarget(Bonus);
    Bonus.opacity = 0;
    tween(Bonus).delay(seconds).to(0.2, { opacity: 255 }).start();
  }

  /** What the player has won, and below it what a VIP gets on top. Both stay until the next deal. */
  showGetMoney(amount: number): void {
    const { GetMoney, VipMoney, logic } = this.ui;
    const player = logic.model.getPlayerData();
    for (const [label, won, y] of [
      [GetMoney, amount, 180],
      [VipMoney, player ? num2single(player.vip_discount_amount) : 0, 120],
    ] as const) {
      label.text = `+${LanguageModel.getString('MoneySymbol')}${won}`;
      Object.assign(label.node, { active: won > 0, y, opacity: 255 });
    }
  }
  playGetMoney(amount: number): void {
    this.showGetMoney(amount);
    rise(this.ui.GetMoney.node, 150);
    rise(this.ui.VipMoney.node, 120);
  }
  /** Hides what the player has won. */
  stop(): void {
    for (const { node } of [this.ui.GetMoney, this.ui.VipMoney]) {
      tweens.stopTarget(node);
      node.active = false;
    }
  }

  // ---- the meter

  playCardTypeAnimation(hand: readonly CardCode[]): void {
    const { CardProgress, CardProgressBar, CardProfressEffect, Progress_Frames } = this.ui;
    const score = SCORES[checkCardType(hand)];
    if (CardProgress.node.parent) CardProgress.node.parent.active = true;
    for (const segment of CardProgressBar.children) segment.active = false;
    CardProfressEffect.active = false;
    const lighting = tween(CardProgress.node);
    for (const [i, segment] of CardProgressBar.children.slice(0, score).entries()) {
      lighting
        .call(() => {
          segment.active = true;
          if (i === 0 || i === GOOD - 1) CardProgress.frame = Progress_Frames[Number(i > 0)] ?? null;
          CardProfressEffect.active = i === BEST - 1;
        })
        .delay(0.1);
    }
    lighting.start();
  }
}

/** Turns each card to its angle. Stopping the first card's tween stops them all. */
function inTurn(cards: readonly Card_tp[], angleOf: (i: number) => Degrees, done: () => void): void {
  const [first] = cards;
  if (!first) return;
  const turning = tween(first.node);
  for (const [i, { node }] of cards.entries())
    turning.append(tween(node).to(TURN, { angle: angleOf(i) })).delay(TURN);
  turning.call(done).start();
}

/** Lets a node rise to its place. */
function rise(node: Node, by: number): void {
  const { y } = node;
  tweens.stopTarget(node);
  Object.assign(node, { y: y - by, opacity: 0 });
  tween(node).to(0.8, { y, opacity: 255 }).start();
}
