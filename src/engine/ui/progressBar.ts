import { Component } from '../component';
import { clampPart } from '../geometry';
import type { Node } from '../node';
import { Sprite } from './sprite';

/**
 * Shortens a bar that the prefab draws at its full length. A bar with a filled sprite keeps its size and shows a part
 * of it, in the direction of its fill; any other grows away from its anchor.
 */
export class ProgressBar extends Component {
  override bound: readonly string[] = ['bar', 'upright', 'full', 'progress'];
  bar: Node | null = null;
  upright = false;
  /** The bar's width, height or fill range at full progress; null: as the prefab has it. */
  full: number | null = null;

  private _progress = 0;

  /** 0 to 1 */
  get progress(): number {
    return this._progress;
  }
  set progress(v: number) {
    this._progress = clampPart(v);
    this.show();
  }

  override onLoad(): void {
    this.show();
  }

  private show(): void {
    const { bar } = this;
    if (!bar) return;
    const sprite = bar.get(Sprite);
    if (sprite?.mode === 'bar' || sprite?.mode === 'radial') {
      this.full ??= sprite.fillRange;
      sprite.fillRange = this.full * this._progress;
    } else if (this.upright) {
      this.full ??= bar.height;
      bar.height = this.full * this._progress;
    } else {
      this.full ??= bar.width;
      bar.width = this.full * this._progress;
    }
  }
}
