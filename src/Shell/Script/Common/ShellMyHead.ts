import { Component, type Label, ports, type Sprite, type SpriteFrame, showRemote } from '#engine';
import { ShellData } from './ShellData';

/** Shows the player's own picture and name, if the settings or the phone have others than the scene. */
export class ShellMyHead extends Component {
  myHead!: Sprite;
  myHeads: readonly SpriteFrame[] = [];
  Name!: Label;

  override onLoad(): void {
    const { LoginType, UserName, UserUrl } = ShellData.getInstance();
    if (LoginType === 1) {
      const index = Number.parseInt(ports().store.get('MyHeadidx') ?? '', 10);
      const frame = index ? this.myHeads[index] : undefined;
      if (frame) this.myHead.frame = frame;
      return;
    }
    if (UserName) this.Name.text = UserName;
    showRemote(this.myHead, UserUrl, (error) => {
      if (error) console.log(`Lobby load head error:${error.message}`);
    });
  }
}
