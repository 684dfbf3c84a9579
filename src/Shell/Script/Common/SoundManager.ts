import { assets, audio, ports, Sound } from '#engine';
import { single } from '#src/Game/fromework/global/single';

const MUSIC = 'Key_Game_Music';
const EFFECT = 'Key_Game_Effect';
const MUSIC_PERCENT = 'Key_Game_Music_Percent';
const EFFECT_PERCENT = 'Key_Game_Effect_Percent';
const PERCENT = '0.5';

/** The shell's sounds, by name, with switches and volumes of their own. */
export class SoundManager {
  static get Instance(): SoundManager {
    return single(SoundManager);
  }

  /** Sounds that aren't registered yet are loaded from these two folders. */
  effectPath = 'Sounds/effect/';
  musicPath = 'Sounds/music/';
  tpeffectPath = 'Sounds/tpgame/';
  lheffectPath = 'Sounds/lhgame/';
  common = 'Sounds/common/';
  rummy = 'Sounds/rummy/';
  sevenup = 'Sounds/sevenup/';
  footBall = 'prefab/Football/music/';

  readonly sounds = new Map<string, Sound>();
  musicEnable = true;
  effectEnable = true;
  /** The current music's name. */
  music = '';
  readonly Yes = 'yes';
  readonly No = 'no';
  musicpercent = 0.5;
  effectpercent = 0.5;

  private musicId = 0;
  private musicVolume = 1;
  private effectVolume = 1;
  private readonly effects = new Set<number>();

  init(): void {
    this.setMusicVolume(1);
    const { effectPath, musicPath, tpeffectPath, lheffectPath, common, rummy, sevenup, footBall } = this;
    for (const folder of [
      effectPath,
      musicPath,
      tpeffectPath,
      lheffectPath,
      common,
      rummy,
      sevenup,
      footBall,
    ]) {
      assets.resources.loadFolder(folder.slice(0, -1), Sound, (error, clips) => {
        if (error) console.log(error.message);
        else for (const clip of clips) this.addSound(clip.path.slice(clip.path.lastIndexOf('/') + 1), clip);
      });
    }
    const { store } = ports();
    this.musicEnable = store.get(MUSIC) !== this.No;
    this.effectEnable = store.get(EFFECT) !== this.No;
  }

  addSound(name: string, clip: Sound): void {
    this.sounds.set(name, clip);
  }

  /** Returns -1 if effects are off, and undefined for a sound that has to be loaded first. */
  playEffect(name: string, loop = false): number | undefined {
    if (!this.effectEnable) return -1;
    let id: number | undefined;
    this.find(name, this.effectPath, (clip) => {
      const playing = audio.play(clip, {
        loop,
        volume: this.effectVolume,
        ended: () => this.effects.delete(playing),
      });
      this.effects.add(playing);
      id = playing;
    });
    return id;
  }
  stopEffect(id: number): void {
    if (this.effects.delete(id)) audio.stop(id);
  }
  stopAllEffect(): void {
    for (const id of this.effects) this.stopEffect(id);
  }

  /** Starts the music, unless it is playing already, and applies the stored volumes. */
  playMusic(name: string): void {
    this.setMusictPercent(Number(this.getMusicPercent()));
    this.setEffectPercent(Number(this.getEffectPercent()));
    if (name === this.music) return;
    this.music = name;
    if (!this.musicEnable) return;
    this.find(name, this.musicPath, (clip) => {
      if (name !== this.music || !this.musicEnable) return;
      this.stopMusic();
      this.musicId = audio.play(clip, { loop: true, volume: this.musicVolume });
    });
  }
  stopMusic(): void {
    audio.stop(this.musicId);
  }
  /** Pauses everything that is playing, effects too. */
  pauseMusic(): void {
    audio.pauseAll();
  }
  resumeMusic(): void {
    audio.resumeAll();
  }

  setMusicEnabled(on: boolean): void {
    this.musicEnable = on;
    const { music } = this;
    if (on) {
      this.music = '';
      if (music) this.playMusic(music);
    } else audio.stopAll();
    ports().store.set(MUSIC, on ? this.Yes : this.No);
  }
  getMusicEnable(): boolean {
    return this.musicEnable;
  }
  setEffectEnabled(on: boolean): void {
    this.effectEnable = on;
    ports().store.set(EFFECT, on ? this.Yes : this.No);
  }
  getEffectEnable(): boolean {
    return this.effectEnable;
  }

  /** 0 stops the effects, but keeps the volume for later ones. */
  setEffectPercent(volume: number): void {
    if (volume === 0) this.stopAllEffect();
    else {
      this.effectVolume = volume;
      for (const id of this.effects) audio.setVolume(id, volume);
    }
    ports().store.set(EFFECT_PERCENT, String(volume));
  }
  getEffectPercent(): string {
    return storedPercent(EFFECT_PERCENT);
  }
  setMusictPercent(volume: number): void {
    this.setMusicVolume(volume);
    ports().store.set(MUSIC_PERCENT, String(volume));
  }
  getMusicPercent(): string {
    return storedPercent(MUSIC_PERCENT);
  }

  private setMusicVolume(volume: number): void {
    this.musicVolume = volume;
    audio.setVolume(this.musicId, volume);
  }

  /** Calls `play` at once if the sound is registered, else when it has been loaded. */
  private find(name: string, folder: string, play: (clip: Sound) => void): void {
    const known = this.sounds.get(name);
    if (known) {
      play(known);
      return;
    }
    assets.resources.load(folder + name, Sound, (error, clip) => {
      if (error) {
        console.log(error.message);
        return;
      }
      this.addSound(name, clip);
      play(clip);
    });
  }
}

/** The stored volume; half the volume until there is one. */
function storedPercent(key: string): string {
  const { store } = ports();
  const known = store.get(key);
  if (known) return known;
  store.set(key, PERCENT);
  return PERCENT;
}
