import { after, cancelTimer, type Playing, type Seconds, type SoundPort } from '#engine';
import { readFile } from './patience';

/** If a sound started this recently, starting it again would only make it louder, so it is left out. */
const ECHO: Seconds = 0.04;
/** An effect that comes this late doesn't fit what is seen by then, so it is left out. */
const LATE: Seconds = 0.1;
/** How quickly a sound fades when it is stopped: broken off in the middle of a wave, it would click. */
const FADE: Seconds = 0.04;

/** Sounds that are heard again and again, and therefore vary a little. */
const VARIED = /common_(chip|discard|draw)|composite_dice_jump/;
interface Colour {
  readonly rate: number;
  readonly loudness: number;
}
const usual: Colour = { rate: 1, loudness: 1 };
const varied = (): Colour => ({ rate: 0.94 + 0.12 * Math.random(), loudness: 0.75 + 0.25 * Math.random() });

/** Plays sounds through Web Audio, which browsers don't allow until the player has touched the page. */
export class WebSounds implements SoundPort {
  private context: AudioContext | null = null;
  private readonly files = new Map<string, Promise<Blob>>();
  /** Effects only: a decoded piece of music takes as much memory as two screens, so it isn't kept. */
  private readonly buffers = new Map<string, Promise<AudioBuffer>>();
  /** When an effect's file last started, on the context's clock. */
  private readonly begun = new Map<string, Seconds>();
  /** Starts the music that was asked for before the first touch. */
  private readonly waiting = new Set<(context: AudioContext) => void>();

  constructor() {
    const touched = () => {
      if (this.context) return this.wake(this.context);
      this.context = new AudioContext();
      for (const start of this.waiting) start(this.context);
      this.waiting.clear();
    };
    for (const event of ['pointerup', 'keydown']) {
      addEventListener(event, touched, { capture: true, passive: true });
    }
    document.addEventListener('visibilitychange', () => {
      if (!this.context) return;
      if (document.hidden) this.context.suspend().catch(() => {});
      else this.wake(this.context);
    });
  }

  async preload(address: string): Promise<void> {
    await this.load(address);
  }

  play(address: string, length: Seconds, loop: boolean, volume: number, ended: () => void): Playing {
    const sound = new Sound(loop, volume, ended);
    if (loop) this.playMusic(address, sound);
    else this.playEffect(address, length, sound);
    return sound;
  }

  private playMusic(address: string, sound: Sound): void {
    const start = (context: AudioContext) => {
      this.decode(context, address).then(
        (buffer) => sound.start(context, buffer),
        (error) => {
          console.error(String(error));
          sound.end();
        },
      );
    };
    if (this.context) start(this.context);
    else this.waiting.add(start);
  }

  /** Stays silent if it would come too late or just after its last start; its end is reported anyway. */
  private playEffect(address: string, length: Seconds, sound: Sound): void {
    const { context } = this;
    const silentEnd = after(length * 1000, () => sound.end());
    if (context?.state !== 'running') return;
    const due = context.currentTime + LATE;
    once(this.buffers, address, () => this.decode(context, address)).then(
      (buffer) => {
        const now = context.currentTime;
        if (now > due || now < (this.begun.get(address) ?? 0) + ECHO) return;
        this.begun.set(address, now);
        cancelTimer(silentEnd);
        sound.start(context, buffer, VARIED.test(address) ? varied() : usual);
      },
      (error) => console.error(String(error)),
    );
  }

  /** A phone call or another app may have interrupted it. */
  private wake(context: AudioContext): void {
    if (context.state !== 'running' && !document.hidden) context.resume().catch(() => {});
  }

  private load(address: string): Promise<Blob> {
    return once(this.files, address, async () => {
      const file = await readFile(address).catch(() => null);
      if (!file) throw new Error(`no sound at ${address}`);
      return file;
    });
  }
  private async decode(context: AudioContext, address: string): Promise<AudioBuffer> {
    const file = await this.load(address);
    return context.decodeAudioData(await file.arrayBuffer());
  }
}

/** Makes a value once and keeps it; if that fails, it is tried again the next time. */
function once<T>(known: Map<string, Promise<T>>, key: string, make: () => Promise<T>): Promise<T> {
  let made = known.get(key);
  if (!made) {
    made = make();
    known.set(key, made);
    made.catch(() => known.delete(key));
  }
  return made;
}

class Sound implements Playing {
  private gain: GainNode | null = null;
  private source: AudioBufferSourceNode | null = null;
  private buffer: AudioBuffer | null = null;
  private paused = false;
  private over = false;
  /** When it began on the context's clock, as if it had never been paused. */
  private begun: Seconds = 0;
  private done: Seconds = 0;
  private colour = usual;

  constructor(
    private readonly loop: boolean,
    private volume: number,
    private readonly ended: () => void,
  ) {}

  start(context: AudioContext, buffer: AudioBuffer, colour = usual): void {
    if (this.over) return;
    this.buffer = buffer;
    this.colour = colour;
    this.gain = context.createGain();
    this.setVolume(this.volume);
    this.gain.connect(context.destination);
    if (!this.paused) this.run();
  }
  setVolume(volume: number): void {
    this.volume = volume;
    if (this.gain) this.gain.gain.value = volume * this.colour.loudness;
  }
  pause(): void {
    if (this.paused) return;
    this.paused = true;
    if (!this.source || !this.buffer) return;
    this.done = (this.source.context.currentTime - this.begun) % this.buffer.duration;
    this.source.onended = null;
    this.source.stop();
  }
  resume(): void {
    if (!this.paused) return;
    this.paused = false;
    if (!this.over) this.run();
  }
  stop(): void {
    this.over = true;
    const { gain, source } = this;
    if (!gain || !source) return;
    const { currentTime } = gain.context;
    gain.gain.setValueAtTime(gain.gain.value, currentTime);
    gain.gain.linearRampToValueAtTime(0, currentTime + FADE);
    source.onended = () => gain.disconnect();
    source.stop(currentTime + FADE);
  }
  end(): void {
    if (this.over) return;
    this.over = true;
    this.gain?.disconnect();
    this.ended();
  }

  private run(): void {
    const { gain, buffer } = this;
    if (!gain || !buffer) return;
    this.source = gain.context.createBufferSource();
    this.source.buffer = buffer;
    this.source.loop = this.loop;
    this.source.playbackRate.value = this.colour.rate;
    this.source.onended = () => this.end();
    this.source.connect(gain);
    this.source.start(0, this.done);
    this.begun = gain.context.currentTime - this.done;
  }
}
