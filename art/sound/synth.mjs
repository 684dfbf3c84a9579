// Sounds as arrays of samples, made from a handful of generators.
import { random } from '../draw/random.mjs';

export const rate = 32000;
export const silence = (seconds) => new Float32Array(Math.round(seconds * rate));

/** Adds `sound` to `target` from `at` seconds on. In a loop, what runs past the end goes on at the front. */
export function add(target, sound, at, gain = 1, loop = false) {
  const start = Math.round(at * rate);
  for (let index = 0; index < sound.length; index++) {
    const place = start + index;
    if (place >= target.length && !loop) return;
    target[place % target.length] += sound[index] * gain;
  }
}

/** Parts as [seconds, gain, sound], laid over each other. */
export function together(...parts) {
  const length = Math.max(...parts.map(([at, , sound]) => at + sound.length / rate));
  const whole = silence(length + 0.01);
  for (const [at, gain, sound] of parts) add(whole, sound, at, gain);
  return whole;
}

/** A struck body: partials as [ratio, gain, seconds until it is a thousandth as loud]. */
export function struck(pitch, partials) {
  const sound = silence(Math.max(...partials.map(([, , seconds]) => seconds)));
  for (const [ratio, gain, seconds] of partials) {
    const turn = (2 * Math.PI * pitch * ratio) / rate;
    if (turn > Math.PI) continue;
    const fade = 0.001 ** (1 / (seconds * rate));
    const swing = 2 * Math.cos(turn) * fade;
    let [before, now] = [0, Math.sin(turn) * gain];
    for (let index = 1; index < seconds * rate; index++) {
      sound[index] += now;
      [before, now] = [now, swing * now - fade * fade * before];
    }
  }
  return sound;
}

/** Air through an opening: noise round a pitch that moves from `from` to `to`; `shape` sets its loudness. */
export function air({ seconds, from, to = from, width = 0.5, shape = swell(0.3), seed = 1 }) {
  const sound = silence(seconds);
  const next = random(seed);
  let [low, band] = [0, 0];
  for (let index = 0; index < sound.length; index++) {
    const along = index / sound.length;
    const step = 2 * Math.sin((Math.PI * Math.min(from * (to / from) ** along, rate / 6.5)) / rate);
    low += step * band;
    band += step * (next() * 2 - 1 - low - width * band);
    sound[index] = band * shape(along);
  }
  return sound;
}

/** A tone whose pitch is given for every moment; `partials` are the gains of its overtones. */
export function tone({ seconds, pitch, partials = [1], shape = swell(0.05) }) {
  const sound = silence(seconds);
  let phase = 0;
  for (let index = 0; index < sound.length; index++) {
    const along = index / sound.length;
    phase += (2 * Math.PI * pitch(along)) / rate;
    let value = 0;
    for (let partial = 0; partial < partials.length; partial++) {
      value += partials[partial] * Math.sin(phase * (partial + 1));
    }
    sound[index] = value * shape(along);
  }
  return sound;
}

/** Loudness over a sound's length: up to `peak`, then down to nothing. */
export const swell = (peak) => (along) =>
  along < peak
    ? Math.sin((along / peak) * (Math.PI / 2))
    : Math.cos(((along - peak) / (1 - peak)) * (Math.PI / 2)) ** 2;

/** Loud at once, then fading; the larger `speed`, the shorter. */
export const fading = (speed) => (along) => Math.exp(-speed * along) * Math.min(1, along * 200) * (1 - along);

/** Takes away what lies above `pitch`. */
export function softened(sound, pitch) {
  const share = 1 - Math.exp((-2 * Math.PI * pitch) / rate);
  const result = new Float32Array(sound.length);
  let value = 0;
  for (let index = 0; index < sound.length; index++) {
    value += share * (sound[index] - value);
    result[index] = value;
  }
  return result;
}

/** Other pitch and length, as if played faster or slower. */
export function bent(sound, speed) {
  const result = new Float32Array(Math.floor((sound.length - 1) / speed));
  for (let index = 0; index < result.length; index++) {
    const place = index * speed;
    const before = Math.floor(place);
    result[index] = sound[before] + (sound[before + 1] - sound[before]) * (place - before);
  }
  return result;
}

const combs = [1557, 1617, 1491, 1422, 1277, 1356].map((length) => Math.round(length * (rate / 44100)));
const passes = [225, 556].map((length) => Math.round(length * (rate / 44100)));

/** The sound of a hall round `sound`. A loop is played twice, so that its end rings on into its beginning. */
export function hall(sound, { tail = 0.8, loop = false, spread = 0 }) {
  const length = loop ? sound.length : sound.length + Math.round(rate * tail);
  const wet = new Float32Array(length);
  const input = (index) => sound[index % sound.length] ?? 0;
  for (const size of combs) {
    const line = new Float32Array(size + spread);
    let [at, dark] = [0, 0];
    const feedback = 0.001 ** (size / rate / (tail * 1.6));
    for (let index = loop ? -sound.length : 0; index < length; index++) {
      const heard = line[at];
      dark += 0.6 * (heard - dark);
      const dry = index < 0 ? input(index + sound.length) : loop || index < sound.length ? input(index) : 0;
      line[at] = dry + dark * feedback;
      at = (at + 1) % line.length;
      if (index >= 0) wet[index] += heard / combs.length;
    }
  }
  return passes.reduce((signal, size) => diffused(signal, size + spread, loop), wet);
}

function diffused(signal, size, loop) {
  const line = new Float32Array(size);
  const result = new Float32Array(signal.length);
  let at = 0;
  for (let index = loop ? -signal.length : 0; index < signal.length; index++) {
    const value = signal[index < 0 ? index + signal.length : index];
    const heard = line[at];
    line[at] = value + heard * 0.5;
    at = (at + 1) % size;
    if (index >= 0) result[index] = heard - value * 0.5;
  }
  return result;
}

/** Channels whose highest sample is `peak`; what stands out is rounded off a little. */
export function levelled(channels, peak) {
  const highest = channels.reduce(
    (most, sound) => sound.reduce((top, value) => Math.max(top, Math.abs(value)), most),
    0,
  );
  const round = (value) => Math.tanh((value / highest) * 1.2) / Math.tanh(1.2);
  return channels.map((sound) => sound.map((value) => peak * round(value)));
}
