import { Component, type Slider, type Toggle } from '#engine';
import { readVibration, settings, storeVibration, updateSettings } from '#src/Game/client/model/lobbySet';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';

/** A panel with the volumes and the switch for vibration. */
export abstract class SoundSettings extends Component {
  MusicProgress!: Slider;
  SoundProgress!: Slider;
  Vibration!: Toggle;

  override start(): void {
    const { bgmVolume, effectVolume } = AudioHelper.Instance;
    readVibration();
    updateSettings({ music: 100 * bgmVolume, sound: 100 * effectVolume });
    this.MusicProgress.progress = settings.music / settings.volumeMax;
    this.SoundProgress.progress = settings.sound / settings.volumeMax;
    this.Vibration.checked = settings.isPlayVibration;
  }

  /** A slider that is moved above 0 switches all sound on: the other slider then shows its volume again. */
  onMusicChange({ progress }: Slider): void {
    AudioHelper.Instance.bgmVolume = progress;
    this.SoundProgress.progress = AudioHelper.Instance.effectVolume;
  }
  onSoundChange({ progress }: Slider): void {
    AudioHelper.Instance.effectVolume = progress;
    this.MusicProgress.progress = AudioHelper.Instance.bgmVolume;
  }

  /** Only the toggle with `which` "1" switches vibration. */
  onSoundToggle(_: Toggle, which: string): void {
    const { isPlayVibration } = settings;
    storeVibration(Number.parseInt(which, 10) === 1 ? !isPlayVibration : isPlayVibration);
  }
}
