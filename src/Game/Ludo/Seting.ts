import { Component, type Node } from '#engine';
import { SoundPath } from '../client/global/enum/game/Const';
import { AudioHelper } from '../fromework/helper/AudioHelper';

/** Music and effects, on or off. */
export class Seting extends Component {
  /** The first two are shown while the sound is off, the others while it is on. */
  ON_State!: Node;
  Sound_On_Icon!: Node;
  Off_State!: Node;
  Sound_Off_Icon!: Node;

  override start(): void {
    this.refresh();
  }

  onSoundClicked(): void {
    const { Instance } = AudioHelper;
    // both are read first: a volume above 0 switches the sound on, and the other one with it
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

/** The volumes as they are heard. While the sound is off, AudioHelper keeps those from before. */
function heard(): { readonly music: number; readonly effects: number } {
  const { valid, bgmVolume, effectVolume } = AudioHelper.Instance;
  return valid ? { music: bgmVolume, effects: effectVolume } : { music: 0, effects: 0 };
}
