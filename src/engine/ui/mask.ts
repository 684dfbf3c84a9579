import type { Clip } from '../placed';
import { Visual } from './drawing';

/** Cuts off what the children show beyond the node's box, beyond an ellipse in it, or beyond a picture. */
export class Mask extends Visual {
  declare shape: Clip;

  static {
    Mask.settings(Mask, { shape: 'box' });
  }

  protected show(on: boolean): void {
    this.node.clip = on ? this.shape : null;
  }
  protected changed(): void {
    this.show(this.enabled);
  }
}
