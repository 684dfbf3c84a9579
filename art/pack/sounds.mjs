// Plays every sound and writes it as an MP3 file, which all browsers read.
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { createMp3Encoder } from 'wasm-media-encoders';
import { effects, endless } from '../sound/effects.mjs';
import { music, perform } from '../sound/music.mjs';
import { levelled, rate } from '../sound/synth.mjs';

/** Writes all sounds into `folder`/sound and returns the index entries: path to [file, seconds]. */
export async function buildSounds(folder) {
  const encoder = await createMp3Encoder();
  const entries = {};
  const write = (path, channels, options) => {
    const file = `sound/${path}.mp3`;
    mkdirSync(dirname(join(folder, file)), { recursive: true });
    writeFileSync(join(folder, file), encoded(encoder, channels, options));
    entries[`sound/${path}`] = [file, Math.round((channels[0].length * 1000) / rate) / 1000];
  };
  for (const [path, [peak, sound]] of Object.entries(effects)) {
    write(path, levelled([trimmed(sound)], peak), { bitrate: 48 });
  }
  for (const [path, [peak, sound]] of Object.entries(endless)) {
    write(path, levelled([sound], peak), { bitrate: 48, loop: true });
  }
  for (const [name, piece] of Object.entries(music)) {
    write(`bgm/${name}`, perform(piece), { bitrate: 64, loop: true });
  }
  return entries;
}

const frameSamples = 1152;
const encoderDelay = 576;

/**
 * An encoder adds silence before and after a sound. A first frame without sound tells decoders how much to
 * drop, so that effects start at once. A loop is encoded past both of its ends, and that is dropped too, so
 * it has no seam.
 */
function encoded(encoder, channels, { bitrate, loop = false }) {
  const margin = loop ? frameSamples : 0;
  encoder.configure({ sampleRate: rate, outputSampleRate: rate, channels: channels.length, bitrate });
  const body = Buffer.from(encoder.encode(channels.map((sound) => runOn(sound, margin))));
  const frames = Buffer.concat([body, Buffer.from(encoder.finalize())]);
  const count = frames.length / Math.floor((144 * bitrate * 1000) / rate);
  const before = encoderDelay + margin;
  const after = count * frameSamples - before - channels[0].length;
  return Buffer.concat([lengthFrame(frames, count, before, after, channels.length), frames]);
}

function runOn(sound, margin) {
  const longer = new Float32Array(sound.length + 2 * margin);
  return longer.map((_, index) => sound[(index - margin + sound.length) % sound.length]);
}

/** Looks like any other frame; the numbers stand where decoders look for them. */
function lengthFrame(frames, count, before, after, channels) {
  const frame = Buffer.alloc(frames.length / count);
  frames.copy(frame, 0, 0, 4);
  const at = channels === 1 ? 21 : 36;
  frame.write('Info', at, 'latin1');
  frame.writeUInt32BE(3, at + 4);
  frame.writeUInt32BE(count, at + 8);
  frame.writeUInt32BE(frames.length + frame.length, at + 12);
  frame.write('LAME3.100', at + 16, 'latin1');
  frame.writeUIntBE(before * 4096 + after, at + 37, 3);
  return frame;
}

/** Leaves out the silence at the end; the last moment fades. */
function trimmed(sound) {
  const peak = sound.reduce((top, value) => Math.max(top, Math.abs(value)), 0);
  const length = sound.findLastIndex((value) => Math.abs(value) > peak * 0.012) + 1;
  const fade = Math.min(length, rate * 0.05);
  return sound.slice(0, length).map((value, index) => value * Math.min(1, (length - index) / fade));
}
