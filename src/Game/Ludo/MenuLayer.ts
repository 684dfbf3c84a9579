import { Component, type Node, Prefab } from '#engine';
import { UIPath } from '../client/global/enum/game/Const';
import { ResLoader } from '../fromework/helper/ResLoader';
import { LudoLine } from './LudoLine';
import { remind } from './remind';

/** The table's menu, and the button that opens the rules. */
export class MenuLayer extends Component {
  /** The panel of the rules. */
  gameInfo!: Node;
  MenuNode!: Node;
  Menu_Bg!: Node;
  /** Lies behind the open menu: a tap on it closes the menu. */
  menuLayout!: Node;
  /** The button to give up, shown while the player has a game to lose. */
  surrender!: Node;

  private isClosing = false;

  override onLoad(): void {
    this.close();
  }

  onMenuClicked(): void {
    const isOpen = !this.Menu_Bg.active;
    this.Menu_Bg.active = this.menuLayout.active = isOpen;
  }
  close(): void {
    this.Menu_Bg.active = this.menuLayout.active = false;
  }

  onInfoClicked(): void {
    this.gameInfo.active = true;
  }
  onInfoClosed(): void {
    this.gameInfo.active = false;
  }

  onLeaveClicked(): void {
    this.goAway('LUDO_LEAVE', () => LudoLine.Instance.sendLeaveGame());
  }
  onSettingClicked(): void {
    this.choose(() =>
      ResLoader.Instance.loadRes(UIPath.Seting, Prefab, (_, prefab) => {
        if (prefab && this.isValid && !this.MenuNode.child('Seting')) this.MenuNode.add(prefab.instantiate());
      }),
    );
  }
  onSwitchClicked(): void {
    this.goAway('LUDO_SWITCH', () => LudoLine.Instance.sendSwitchRoom());
  }
  private goAway(price: string, go: () => void): void {
    this.choose(() => {
      if (this.surrender.active) remind(price, go);
      else go();
    });
  }

  /** Carries out one choice, however fast the player taps. The menu closes in the next frame. */
  private choose(perform: () => void): void {
    if (this.isClosing) return;
    this.isClosing = true;
    this.scheduleOnce(() => {
      this.isClosing = false;
      this.close();
    });
    perform();
  }
}
