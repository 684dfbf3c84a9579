import { Component, type Label, type Node } from '#engine';

/** A mark on the scale of multiples. Marks up to 1 are invisible. */
export class BlastScaleLine extends Component {
  Tag!: Node;
  TextRatio!: Label;

  private _ratio = 0;

  get ratio(): number {
    return this._ratio;
  }
  set ratio(ratio: number) {
    if (ratio === this._ratio) return;
    this._ratio = ratio;
    this.node.opacity = ratio > 1 ? 255 : 0;
    if (ratio > 1) this.TextRatio.text = `${ratio}x`;
  }

  init(ratio = 0): void {
    this.ratio = ratio;
  }
}
