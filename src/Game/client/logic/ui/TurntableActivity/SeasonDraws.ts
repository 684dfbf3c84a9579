import { Component, clone, type Label, type Node, type SkeletonPlayer } from '#engine';
import { labelOf } from '#kit';
import { say } from '#src/Game/client/global/say';
import type { ArrowChoice } from './ArrowChoice';
import { type PrizeKind, prizes } from './prizes';
import type { SeasonArrows } from './SeasonArrows';

/** The player's chances, and what they bring: up to three are drawn at once. */
export class SeasonDraws extends Component {
  lab_all!: Label;
  Choice!: ArrowChoice;
  Arrows!: SeasonArrows;
  node_result!: Node;
  ResultPanel!: SkeletonPlayer;
  /** Holds a card for each prize. */
  ResultCards!: Node;
  /** The templates of the cards, each named after the `card` of its prizes. */
  Templates!: Node;

  /** How many chances the next draw takes; 0 without one. */
  curChooseSpinNum = 1;
  private chances = 0;
  /** How many chances have been sent to the service, which hasn't answered yet. */
  private asked = 0;

  override onLoad(): void {
    this.refresh();
  }

  get draw_chance(): number {
    return this.chances;
  }
  set draw_chance(chances: number) {
    this.chances = Math.max(0, chances);
    this.lab_all.text = this.chances;
    const isPossible = this.curChooseSpinNum > 0 && this.curChooseSpinNum <= this.chances;
    if (!isPossible) this.curChooseSpinNum = Math.min(1, this.chances);
    this.refresh();
  }

  /** Arrows are under way. */
  get isTurning(): boolean {
    return this.Arrows.luckDraw > 0;
  }
  /** From the tap until the prizes are collected. */
  private get isDrawing(): boolean {
    return this.asked > 0 || this.Arrows.luckDraw > 0 || this.node_result.active;
  }
  private refresh(): void {
    if (this.isDrawing) {
      this.Choice.show(0, 0);
      return;
    }
    this.Choice.show(this.curChooseSpinNum, this.chances);
    this.Arrows.show(this.curChooseSpinNum);
  }

  onReduceOrAddClick(_: unknown, way: string): void {
    this.curChooseSpinNum += way === '1' ? -1 : 1;
    this.refresh();
  }

  /** Returns how many chances to draw with, or 0 if no draw can begin. */
  begin(): number {
    if (this.isDrawing) {
      console.log('Please waiting for animation stop');
      return 0;
    }
    if (this.chances === 0) {
      say('SEASON_NO_CHANCES');
      return 0;
    }
    this.asked = this.curChooseSpinNum;
    this.refresh();
    return this.asked;
  }
  /** Called when no prizes will come. */
  giveUp(): void {
    this.asked = 0;
    this.refresh();
  }

  /** Takes the prizes that were drawn, one for each arrow. */
  take(drawn: readonly PrizeKind[]): void {
    if (drawn.length === 0) {
      console.log('Data is empty');
      this.giveUp();
      return;
    }
    const spent = this.asked;
    this.asked = 0;
    this.Arrows.turn(drawn, () => this.showRewardTips(drawn));
    this.draw_chance -= spent;
  }

  private showRewardTips(drawn: readonly PrizeKind[]): void {
    for (const kind of drawn) {
      const { amount, card } = prizes[kind];
      const template = this.Templates.child(card);
      if (!template) continue;
      const won = Object.assign(clone(template), { active: true });
      labelOf(won).text = amount;
      this.ResultCards.add(won);
    }
    this.node_result.active = true;
    this.ResultPanel.play('open');
  }
  onReceiveReardClick(): void {
    this.node_result.active = false;
    this.ResultCards.destroyChildren();
    this.refresh();
  }
}
