import { after, cancelTimer, type Playing, type Seconds, type SoundPort } from '#engine';

/** Sounds through Web Audio, which browsers hold back until the player has touched the page. */
export class WebSounds implements SoundPort {
  private readonly context = new AudioContext();
  private readonly buffers = new Map<string, Promise<AudioBuffer>>();

  constructor() {
    const wake = () => {
      // a phone call or another app leaves it 'interrupted'
      if (this.context.state !== 'running' && !document.hidden) this.context.resume().catch(() => {});
    };
    for (const event of ['pointerdown', 'pointerup', 'keydown']) {
      addEventListener(event, wake, { capture: true, passive: true });
    }
    document.addEventListener('visibilitychange', () => {
      if (document.hidden) this.context.suspend().catch(() => {});
      else wake();
    });
  }

  async preload(address: string): Promise<void> {
    await this.load(address);
  }

  play(address: string, length: Seconds, loop: boolean, volume: number, ended: () => void): Playing {
    const { context } = this;
    const gain = context.createGain();
    gain.gain.value = volume;
    gain.connect(context.destination);
    let source: AudioBufferSourceNode | null = null;
    let stopped = false;
    const silent = !loop && context.state !== 'running' ? after(length * 1000, ended) : undefined;

    // an effect of the time before the first touch would come far too late
    if (silent === undefined) {
      this.load(address).then(
        (buffer) => {
          if (stopped) return;
          source = context.createBufferSource();
          source.buffer = buffer;
          source.loop = loop;
          source.onended = () => {
            gain.disconnect();
            if (!stopped) ended();
          };
          source.connect(gain);
          source.start();
        },
        (error) => {
          console.error(String(error));
          if (!stopped) ended();
        },
      );
    }
    return {
      setVolume: (v) => {
        gain.gain.value = v;
      },
      stop: () => {
        stopped = true;
        cancelTimer(silent);
        source?.stop();
        gain.disconnect();
      },
    };
  }

  private load(address: string): Promise<AudioBuffer> {
    let buffer = this.buffers.get(address);
    if (!buffer) {
      buffer = this.fetch(address);
      this.buffers.set(address, buffer);
      buffer.catch(() => this.buffers.delete(address));
    }
    return buffer;
  }

  private async fetch(address: string): Promise<AudioBuffer> {
    const response = await fetch(address);
    if (!response.ok) throw new Error(`no sound at ${address}`);
    return this.context.decodeAudioData(await response.arrayBuffer());
  }
}
