import { Component, type Node } from '#engine';
import { SoundPath } from '../client/global/enum/game/Const';
import { AudioHelper } from '../fromework/helper/AudioHelper';

/** Music and effects, on or off. */
export class Seting extends Component {
  /** What shows while it is silent. */
  ON_State!: Node;
  Sound_On_Icon!: Node;
  Off_State!: Node;
  Sound_Off_Icon!: Node;

  override start(): void {
    this.refresh();
  }

  onSoundClicked(): void {
    const { Instance } = AudioHelper;
    // whichever is heard again first brings back the other
    const { music, effects } = heard();
    Instance.bgmVolume = turned(music);
    Instance.effectVolume = turned(effects);
    this.refresh();
    if (Instance.bgmVolume === 0) return;
    Instance.stopBGM();
    Instance.playBGM(SoundPath.bgm_lobby);
  }
  onCloseClicked(): void {
    this.node.destroy();
  }

  private refresh(): void {
    const isSilent = heard().music === 0;
    this.ON_State.active = this.Sound_On_Icon.active = isSilent;
    this.Off_State.active = this.Sound_Off_Icon.active = !isSilent;
  }
}

const turned = (volume: number): number => (volume === 0 ? 1 : 0);

/** The volumes may also be those from before sound was switched off. */
function heard(): { readonly music: number; readonly effects: number } {
  const { valid, bgmVolume, effectVolume } = AudioHelper.Instance;
  return valid ? { music: bgmVolume, effects: effectVolume } : { music: 0, effects: 0 };
}
