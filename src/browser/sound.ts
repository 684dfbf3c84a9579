import { after, cancelTimer, type Playing, type Seconds, type SoundPort } from '#engine';
import { readFile } from './patience';

/** Web Audio. Browsers hold it back until the player has touched the page: so long nothing of it is needed. */
export class WebSounds implements SoundPort {
  private context: AudioContext | null = null;
  private readonly files = new Map<string, Promise<ArrayBuffer>>();
  private readonly buffers = new Map<string, Promise<AudioBuffer>>();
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
    // an effect of the time before the first touch would come far too late
    if (!loop && this.context?.state !== 'running') {
      const end = after(length * 1000, ended);
      return { setVolume: () => {}, pause: () => {}, resume: () => {}, stop: () => cancelTimer(end) };
    }
    const sound = new Sound(loop, volume, ended);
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
    return sound;
  }

  /** A phone call or another app may have interrupted it. */
  private wake(context: AudioContext): void {
    if (context.state !== 'running' && !document.hidden) context.resume().catch(() => {});
  }

  private load(address: string): Promise<ArrayBuffer> {
    return once(this.files, address, async () => {
      const file = await readFile(address).catch(() => null);
      if (!file) throw new Error(`no sound at ${address}`);
      return file.arrayBuffer();
    });
  }
  private decode(context: AudioContext, address: string): Promise<AudioBuffer> {
    return once(this.buffers, address, async () => {
      const file = await this.load(address);
      this.files.delete(address);
      return context.decodeAudioData(file);
    });
  }
}

/** What has failed is tried again the next time. */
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
  /** On the context's clock, as if it had never been paused. */
  private begun: Seconds = 0;
  private done: Seconds = 0;

  constructor(
    private readonly loop: boolean,
    private volume: number,
    private readonly ended: () => void,
  ) {}

  start(context: AudioContext, buffer: AudioBuffer): void {
    if (this.over) return;
    this.buffer = buffer;
    this.gain = context.createGain();
    this.gain.gain.value = this.volume;
    this.gain.connect(context.destination);
    if (!this.paused) this.run();
  }
  setVolume(volume: number): void {
    this.volume = volume;
    if (this.gain) this.gain.gain.value = volume;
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
    this.source?.stop();
    this.gain?.disconnect();
  }
  end(): void {
    if (this.over) return;
    this.stop();
    this.ended();
  }

  private run(): void {
    const { gain, buffer } = this;
    if (!gain || !buffer) return;
    this.source = gain.context.createBufferSource();
    this.source.buffer = buffer;
    this.source.loop = this.loop;
    this.source.onended = () => this.end();
    this.source.connect(gain);
    this.source.start(0, this.done);
    this.begun = gain.context.currentTime - this.done;
  }
}
