import { type Label, type Node, ports, type Sprite, SpriteFrame, showRemote } from '#engine';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { partOf } from '#src/Game/fromework/global/TCreator';
import { JavaCallback } from '#src/Game/platform/JavaCallback';
import * as Platform from '#src/Game/platform/Platform';
import { PlatformEvent } from '../global/enum/game/Event';

/** For developers: tries what the phone offers. */
export class DevTestScene extends Listener {
  label!: Label;
  Img!: Sprite;
  OK!: Node;
  Photo!: Node;
  Album!: Node;
  /** The frame around the part of the picture that is kept. */
  Mask!: Node;

  protected override readonly events = {
    [PlatformEvent.PLATFORM_PICK_ALBUM_COMPLETED]: this.onPicture,
    [PlatformEvent.PLATFORM_TAKE_PHOTO_COMPLETED]: this.onPicture,
  };

  override onLoad(): void {
    ports().native?.callbacks.set('JavaCallback', JavaCallback.getInstance());
  }

  onFacebookClicked(): void {
    this.label.text = '';
    Platform.loginFb();
  }
  onGoogleClicked(): void {
    this.label.text = '';
    Platform.signInByGoogle();
  }
  onDeviceClicked(): void {
    this.label.text = Platform.getOnlyID();
  }
  onPhotoClicked(): void {
    Platform.takePhoto();
  }
  onAlbumClicked(): void {
    Platform.pickImageFromAlbum();
  }
  onOKClicked(): void {
    this.crop();
    this.setCropping(false);
  }

  private onPicture({ detail: path = '' }: BusEvent<string>): void {
    this.label.text = path;
    showRemote(this.Img, ports().files.address(path), (error) => {
      const { frame, node } = this.Img;
      if (error || !(frame instanceof SpriteFrame)) return;
      const width = node.parent?.width ?? frame.width;
      const height = (width * frame.height) / frame.width;
      this.Img.frame = new SpriteFrame(frame.path, frame.image, frame.cut, width, height, null);
      Object.assign(node, { width, height });
      this.setCropping(true);
    });
  }

  /** Cuts the picture down to the part under the mask. */
  private crop(): void {
    const { frame, node } = this.Img;
    if (!(frame instanceof SpriteFrame)) return;
    const { x, y, width, height } = node.worldBox;
    const mask = this.Mask.worldBox;
    const left = Math.max(0, (mask.x - x) / width);
    const right = Math.min(1, (mask.x + mask.width - x) / width);
    const top = Math.max(0, (y + height - mask.y - mask.height) / height);
    const bottom = Math.min(1, (y + height - mask.y) / height);
    if (left >= right || top >= bottom) return;
    const part = partOf(frame, { x: left, y: top, width: right - left, height: bottom - top });
    this.Img.frame = part;
    Object.assign(node, { width: part.width, height: part.height });
  }

  private setCropping(isCropping: boolean): void {
    for (const part of [this.Mask, this.OK]) part.active = isCropping;
    for (const part of [this.Photo, this.Album]) part.active = !isCropping;
  }
}
