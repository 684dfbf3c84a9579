import {
  after,
  cancelTimer,
  loop,
  type Milliseconds,
  type Playing,
  type Seconds,
  type SoundPort,
} from '#engine';

export interface SilentSound {
  readonly address: string;
  readonly loop: boolean;
  volume: number;
  paused: boolean;
}

/** Sounds end after their length on the client's clock. */
export class SilentSounds implements SoundPort {
  readonly playing = new Set<SilentSound>();

  play(address: string, length: Seconds, again: boolean, volume: number, ended: () => void): Playing {
    const sound: SilentSound = { address, loop: again, volume, paused: true };
    this.playing.add(sound);
    const end = () => {
      this.playing.delete(sound);
      ended();
    };
    let left: Milliseconds = length * 1000;
    let begun: Milliseconds = 0;
    let timer: number | undefined;
    const playing: Playing = {
      setVolume: (v) => {
        sound.volume = v;
      },
      pause: () => {
        if (sound.paused) return;
        sound.paused = true;
        cancelTimer(timer);
        left -= loop.time - begun;
      },
      resume: () => {
        if (!sound.paused) return;
        sound.paused = false;
        begun = loop.time;
        if (!again) timer = after(left, end);
      },
      stop: () => {
        cancelTimer(timer);
        this.playing.delete(sound);
      },
    };
    playing.resume();
    return playing;
  }
  async preload(): Promise<void> {}
}
