import { assets, Component, type Node } from '#engine';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';

/** The menu of the offline table of Ludo. */
export class ShellLudoMenu extends Component {
  Menu_Bg!: Node;
  /** Lies behind what is open: a tap on it closes that. */
  menuLayout!: Node;
  /** Asks whether to leave. Nothing opens it: "Leave Table" leaves at once. */
  quitNode!: Node;
  setNode!: Node;

  ON_State!: Node;
  Sound_On_Icon!: Node;
  Off_State!: Node;
  Sound_Off_Icon!: Node;

  initMenu(): void {
    this.close();
    this.refresh();
  }

  onMenuClicked(): void {
    this.menuLayout.active = this.Menu_Bg.active = true;
  }
  close(): void {
    for (const node of [this.Menu_Bg, this.menuLayout, this.quitNode, this.setNode]) node.active = false;
  }

  onLeaveClicked(): void {
    this.scheduleOnce(() => assets.openScene('First'), 0.1);
  }
  onSettingClicked(): void {
    this.Menu_Bg.active = false;
    this.setNode.active = true;
  }
  onSoundClicked(): void {
    const sounds = AudioHelper.Instance;
    if (sounds.valid) sounds.turnOff();
    else sounds.turnOn();
    this.refresh();
  }

  private refresh(): void {
    const isOn = AudioHelper.Instance.valid;
    this.ON_State.active = this.Sound_On_Icon.active = isOn;
    this.Off_State.active = this.Sound_Off_Icon.active = !isOn;
  }
}
