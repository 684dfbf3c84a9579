import type { Sound } from './assets/kinds';
import { loop } from './loop';
import { type Playing, ports } from './ports';

export interface PlayOptions {
  /** 0 to 1 */
  readonly volume?: number;
  readonly loop?: boolean;
  /** Called when the sound has come to its end, not when it is stopped. */
  readonly ended?: () => void;
}

const playing = new Map<number, Playing>();
let last = 0;

/** Plays sounds, any number at once. An id whose sound has ended is ignored. */
export const audio = {
  /** Returns an id for the methods below, never 0. */
  play(sound: Sound, options: PlayOptions = {}): number {
    const id = ++last;
    const ended = () => {
      if (playing.delete(id) && options.ended) loop.guard(options.ended);
    };
    const { volume = 1, loop: again = false } = options;
    playing.set(id, ports().sound.play(sound.address, sound.length, again, volume, ended));
    return id;
  },
  setVolume(id: number, volume: number): void {
    playing.get(id)?.setVolume(volume);
  },
  stop(id: number): void {
    playing.get(id)?.stop();
    playing.delete(id);
  },
  stopAll(): void {
    for (const id of [...playing.keys()]) audio.stop(id);
  },
  /** Sounds that start afterwards do play. */
  pauseAll(): void {
    for (const sound of playing.values()) sound.pause();
  },
  resumeAll(): void {
    for (const sound of playing.values()) sound.resume();
  },
  isPlaying(id: number): boolean {
    return playing.has(id);
  },
};
