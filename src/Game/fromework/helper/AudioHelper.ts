import { audio, Button, type Done, onRestart, ports, Sound } from '#engine';
import { single } from '#src/Game/fromework/global/single';
import { BUTTON_CLICK } from '../names';
import { ResLoader } from './ResLoader';

export const audioHelper = { PlayType: { BGM: 0, EFFECT: 1 } } as const;
const { BGM, EFFECT } = audioHelper.PlayType;
type PlayType = typeof BGM | typeof EFFECT;

const SWITCH = 'MUSIC_OPEN';
const VOLUMES = { [BGM]: 'BGM_VOLUME', [EFFECT]: 'EFFECT_VOLUME' } as const;

interface Effect {
  readonly id: number;
  readonly url: string;
  readonly release: boolean;
}

/** Music, effects and the clicks of the buttons, with the player's switch and volumes. */
export class AudioHelper {
  static get Instance(): AudioHelper {
    return single(AudioHelper);
  }
  static {
    onRestart(() => {
      Button.released = () => {};
    });
  }

  private isOn = true;
  private readonly volumes = { [BGM]: 1, [EFFECT]: 1 };
  /** The music that last started, or would have while sound was off. */
  private music = { id: 0, url: '' };
  private readonly effects = new Map<number, Effect>();
  private nextEffect = 0;
  private isEffectPlaying = false;
  /** How often everything was stopped: a sound that was still loading then does not start. */
  private stops = 0;

  init(): void {
    this.effects.clear();
    this.music = { id: 0, url: '' };
    this.isOn = ports().store.get(SWITCH) !== 'false';
    this.readVolumes();
    Button.released = () => this.playEffect(BUTTON_CLICK);
  }

  /** Whether sound is on. */
  get valid(): boolean {
    return this.isOn;
  }
  get effectPlaying(): boolean {
    return this.isEffectPlaying;
  }

  /** 0 to 1. Above 0 switches sound on; 0 leaves the switch alone. */
  get bgmVolume(): number {
    return this.volumes[BGM];
  }
  set bgmVolume(volume: number) {
    audio.setVolume(this.music.id, volume);
    this.keepVolume(BGM, volume);
  }
  /** Like `bgmVolume`, but effects that are already playing keep their volume. */
  get effectVolume(): number {
    return this.volumes[EFFECT];
  }
  set effectVolume(volume: number) {
    this.keepVolume(EFFECT, volume);
  }

  /** Doesn't stop music that is already playing: call `stopBGM` first. */
  playBGM(clip: string | Sound, ended?: () => void): void {
    this.music = { id: 0, url: typeof clip === 'string' ? clip : clip.path };
    this.load(clip, (sound) => {
      const id = audio.play(sound, { loop: true, volume: this.bgmVolume, ...(ended && { ended }) });
      this.music = { id, url: sound.path };
    });
  }

  /** Stops the effects as well. `release` frees the music's clip. */
  stopBGM(release = false): void {
    if (!this.isOn) return;
    this.stopAll();
    if (release) ResLoader.Instance.releaseRes(this.music.url, Sound);
  }

  /** Returns an index for `stopEffect`; undefined while sound is off. `release` frees the clip in the end. */
  playEffect(clip: string | Sound, release = false, ended?: () => void): number | undefined {
    if (!this.isOn) return undefined;
    const index = this.nextEffect++;
    this.isEffectPlaying = true;
    const end = () => {
      this.stopEffect(index, release);
      ended?.();
    };
    this.load(clip, (sound) => {
      const id = audio.play(sound, { volume: this.effectVolume, ended: end });
      this.effects.set(index, { id, url: sound.path, release });
    });
    return index;
  }

  stopEffect(index: number, release = false): void {
    if (!this.isOn) return;
    const effect = this.effects.get(index);
    this.effects.delete(index);
    this.isEffectPlaying = false;
    if (!effect) return;
    audio.stop(effect.id);
    if (release) ResLoader.Instance.releaseRes(effect.url, Sound);
  }

  /** Does nothing while sound is off, not even call back. */
  preload(path: string, done?: Done<Sound>): void {
    if (this.isOn) ResLoader.Instance.loadRes(path, Sound, done);
  }

  /** `replay` starts the last music again. */
  turnOn(replay = true): void {
    this.isOn = true;
    this.readVolumes();
    ports().store.set(SWITCH, 'true');
    audio.setVolume(this.music.id, this.bgmVolume);
    if (replay && this.music.url) this.playBGM(this.music.url);
  }

  /** Keeps the stored volumes for the next `turnOn`. */
  turnOff(): void {
    this.isOn = false;
    this.volumes[BGM] = this.volumes[EFFECT] = 0;
    this.stopAll();
    ports().store.set(SWITCH, 'false');
  }

  private load(clip: string | Sound, play: (sound: Sound) => void): void {
    if (!this.isOn) return;
    if (typeof clip !== 'string') {
      play(clip);
      return;
    }
    const { stops } = this;
    this.preload(clip, (error, sound) => {
      if (error) return;
      if (stops === this.stops) play(sound);
      else ResLoader.Instance.releaseRes(clip, Sound);
    });
  }

  private stopAll(): void {
    this.stops++;
    for (const { url, release } of this.effects.values()) {
      if (release) ResLoader.Instance.releaseRes(url, Sound);
    }
    this.effects.clear();
    this.isEffectPlaying = false;
    audio.stopAll();
  }

  private keepVolume(type: PlayType, volume: number): void {
    this.volumes[type] = volume;
    ports().store.set(VOLUMES[type], String(volume));
    if (volume > 0) this.turnOn(!this.isOn);
  }

  private readVolumes(): void {
    for (const type of [BGM, EFFECT]) {
      const volume = Number.parseFloat(ports().store.get(VOLUMES[type]) ?? '');
      this.volumes[type] = Number.isNaN(volume) ? 1 : volume;
    }
  }
}
