import { Component, type Node, type Point } from '#engine';
import type { ReferearnMain } from './ReferearnMain';

/** The view of the page that each step is about. */
const VIEWS = [0, 0, 0, 2, 1];

/** Walks a new player through the page in five steps. */
export class ReferGuide extends Component {
  Page!: ReferearnMain;
  Steps!: Node[];
  /** Covers all but the first rule of the page. */
  Step3Mask!: Node;

  private step = 0;

  startGuide(): void {
    this.node.active = true;
    this.show(0);
  }
  onNextClicked(): void {
    this.show(this.step + 1);
  }
  onSkipClicked(): void {
    this.node.active = false;
  }
  setStep3MaskPos(at: Point): void {
    Object.assign(this.Step3Mask, this.Step3Mask.parent?.toLocal(at));
  }

  private show(step: number): void {
    this.step = step;
    if (step >= this.Steps.length) {
      this.node.active = false;
      return;
    }
    for (const [i, node] of this.Steps.entries()) node.active = i === step;
    const view = VIEWS[step];
    if (view !== undefined) this.Page.setViewIndex(view);
  }
}
