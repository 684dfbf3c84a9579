import { Component, ease, FOREVER, type Label, type Node, type Sprite, tween, tweens } from '#engine';
import type { LudoDice } from './LudoDice';

/** The opacity of the dice where nobody sits. */
const FREE = 102;

/** The area of one player beside the board: the head, the dice, and what shows whose turn it is. */
export class LudoSeat extends Component {
  dice!: LudoDice;
  /** The frame around the dice. A tap on it rolls. */
  kuang!: Node;
  jiantou!: Node;
  /** These light up the yard of the player who has to act, and the head of the one who begins. */
  homeFg!: Node;
  userFg!: Node;
  /** The time that is left, as a ring and in seconds, with a light behind the head. */
  TurnLight!: Node;
  daojishi!: Sprite;
  timeLabel!: Label;
  /** The service plays for this player. */
  ai_icon!: Node;
  /** The player has given up. */
  dabaiqi!: Sprite;

  /** Everything about the player. Hidden while nobody sits there. */
  headNode!: Node;
  /** Shown as long as nobody sits there. */
  Empty!: Node;
  playName!: Label;
  goldScore!: Label;
  img!: Sprite;
  frame!: Node;

  override onLoad(): void {
    const { kuang, jiantou } = this;
    this.close();
    const blink = tween(kuang).to(0.5, { opacity: 0 }).delay(0.5).to(0.5, { opacity: 255 }).delay(1.4);
    tween(kuang).repeat(FOREVER, blink).start();
    tween(jiantou)
      .repeat(FOREVER, tween(jiantou).by(0.5, { y: 40 }).by(0.5, { y: -40 }))
      .start();
  }

  setFree(isFree: boolean): void {
    this.headNode.active = !isFree;
    this.Empty.active = isFree;
    this.dice.node.opacity = isFree ? FREE : 255;
  }

  get hasTimer(): boolean {
    return this.daojishi.node.active;
  }

  /** Shows that it is this player's turn. Without time left, there is neither a timer nor an arrow. */
  open(hasTime: boolean, arrow: boolean, frame: boolean): void {
    this.kuang.active = frame;
    this.jiantou.active = arrow && hasTime && !this.ai_icon.active;
    const { homeFg } = this;
    tweens.stopTarget(homeFg);
    Object.assign(homeFg, { active: true, opacity: 0 });
    tween(homeFg)
      .repeat(FOREVER, tween(homeFg).to(2, { opacity: 200 }).to(2, { opacity: 0 }))
      .start();
    this.showTimer(hasTime);
  }

  showTimer(isOn = true): void {
    this.daojishi.node.active = this.TurnLight.active = isOn;
    this.showTime(1, '');
  }
  /** `share`: the part of the whole time that is left. */
  showTime(share: number, text: string): void {
    this.daojishi.fillRange = -share;
    this.timeLabel.text = text;
    const plate = this.timeLabel.node.parent;
    if (plate) plate.active = text !== '';
  }

  close(): void {
    for (const node of [this.userFg, this.homeFg, this.kuang, this.jiantou]) node.active = false;
    this.showTimer(false);
  }

  /** Shows that this player begins. */
  flash(): void {
    const { userFg } = this;
    Object.assign(userFg, { active: true, opacity: 0 });
    const once = tween(userFg).to(0.5, { opacity: 255 }, ease.quadIn).to(0.5, { opacity: 0 }, ease.quadOut);
    tween(userFg).repeat(3, once).set({ active: false }).start();
  }
}
