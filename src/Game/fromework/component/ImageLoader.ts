import { Component, Sprite, showRemote } from '#engine';
import { isNative } from '#src/Game/platform/Platform';
import { cachePicture } from '../helper/pictureCache';

type Loaded = (error: Error | null) => void;

/** Shows a picture from the net on its node; on the phone it is fetched once and kept. */
export class ImageLoader extends Component {
  static readonly requires = [Sprite];

  private url = '';

  /**
   * The sprite keeps its picture until the new one is loaded. Of several requests, only the last one counts.
   * '' cancels a request.
   */
  setUrl(url: string, onDone: Loaded = () => {}): void {
    this.url = url;
    if (!url || !isNative()) {
      this.show(url, onDone);
      return;
    }
    cachePicture(url, (error, address) => {
      if (error || !this.isValid || this.url !== url) onDone(error);
      else this.show(address, onDone);
    });
  }

  private show(address: string, onDone: Loaded): void {
    const sprite = this.node.get(Sprite);
    if (sprite) showRemote(sprite, address, onDone);
  }
}
