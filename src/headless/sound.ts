import { after, cancelTimer, type Playing, type Seconds, type SoundPort } from '#engine';

export interface SilentSound {
  readonly address: string;
  readonly loop: boolean;
  volume: number;
}

/** Sounds end after their length on the client's clock. */
export class SilentSounds implements SoundPort {
  readonly playing = new Set<SilentSound>();

  play(address: string, length: Seconds, loop: boolean, volume: number, ended: () => void): Playing {
    const sound: SilentSound = { address, loop, volume };
    this.playing.add(sound);
    const timer = loop
      ? undefined
      : after(length * 1000, () => {
          this.playing.delete(sound);
          ended();
        });
    return {
      setVolume: (v) => {
        sound.volume = v;
      },
      stop: () => {
        cancelTimer(timer);
        this.playing.delete(sound);
      },
    };
  }
  async preload(): Promise<void> {}
}
