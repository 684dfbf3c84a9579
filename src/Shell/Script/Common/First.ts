import { assets, Component } from '#engine';
import { SingleUserModel } from '../User/SingleUserModel';
import { CallBreak } from './CallBreak';

/** The shell's menu. */
export class First extends Component {
  override onLoad(): void {
    SingleUserModel.Instance.setOtherName();
  }

  on3Click(): void {
    this.play(3);
  }
  on5Click(): void {
    this.play(5);
  }

  private play(hands: number): void {
    CallBreak.hands = hands;
    assets.openScene('CallBreak');
  }
}
