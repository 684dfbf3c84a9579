// A small band: tabla, santoor, tanpura, bamboo flute and finger cymbals, all tuned to one key note.
import { readFileSync } from 'node:fs';
import { air, rate, silence, struck, swell, together, tone } from './synth.mjs';

/** The tabla's own note, C sharp: everything else is tuned to it. */
export const keyNote = 278.4;

const ratios = {
  S: 1,
  r: 16 / 15,
  R: 9 / 8,
  g: 6 / 5,
  G: 5 / 4,
  m: 4 / 3,
  M: 45 / 32,
  P: 3 / 2,
  d: 8 / 5,
  D: 5 / 3,
  n: 9 / 5,
  N: 15 / 8,
};

/** A note as singers write it: S R G m P D N, small letters flat; ' is an octave up, a comma one down. */
export function pitchOf(note) {
  const octave = [...note.slice(1)].reduce((sum, mark) => sum + (mark === "'" ? 1 : -1), 0);
  return keyNote * ratios[note[0]] * 2 ** octave;
}

const drum = (name) => {
  const file = readFileSync(new URL(`./samples/${name}.wav`, import.meta.url));
  const start = file.indexOf('data') + 8;
  return Float32Array.from(
    { length: (file.length - start) / 2 },
    (_, at) => file.readInt16LE(start + at * 2) / 32768,
  );
};

const na = drum('na');
const tun = drum('tun');
const ghe = drum('ghe');
export const strokes = {
  Na: na,
  Tun: tun,
  Ghe: ghe,
  Ti: drum('te'),
  Ri: drum('re'),
  Ka: drum('ke'),
  Tak: drum('tak'),
  Ge: drum('ghe-short'),
  Dha: together([0, 0.75, ghe], [0, 0.7, na]),
  Dhin: together([0, 0.7, ghe], [0, 0.55, tun]),
};

const made = new Map();
const kept = (key, make) => {
  if (!made.has(key)) made.set(key, make());
  return made.get(key);
};

/** Two strings for each note, a hair apart, struck with a light wooden hammer. */
export const santoor = (note, seconds = 1.6) =>
  kept(`santoor ${note} ${seconds}`, () => {
    const pitch = pitchOf(note);
    const string = Array.from({ length: 10 }, (_, index) => {
      const partial = index + 1;
      const gain = Math.abs(Math.sin(partial * Math.PI * 0.22)) / partial ** 1.15;
      return [partial * Math.sqrt(1 + 0.00012 * partial * partial), gain, (seconds * 1.25) / partial ** 0.65];
    });
    const hammer = struck(1900, [
      [1, 0.1, 0.03],
      [1.7, 0.08, 0.02],
    ]);
    return together(
      [0, 0.55, struck(pitch * 0.9992, string)],
      [0.004, 0.45, struck(pitch * 1.0011, string)],
      [0, 1, hammer],
    );
  });

/** A drone string: its overtones open one after the other, from the high ones down. */
export const tanpura = (note) =>
  kept(`tanpura ${note}`, () => {
    const sound = silence(4.5);
    const pitch = pitchOf(note);
    for (let partial = 1; partial <= 18; partial++) {
      const turn = (2 * Math.PI * pitch * partial * (1 + (partial % 3) * 0.0003)) / rate;
      const opening = 1.1 * (1 - partial / 20);
      for (let index = 0; index < sound.length; index++) {
        const time = index / rate;
        const bloom = 0.35 + 0.65 * Math.exp(-(((time - opening) / 0.45) ** 2));
        const loud = Math.min(1, time * 60) * Math.exp(-time * 0.9) * (1 - time / 4.5);
        sound[index] += (Math.sin(turn * index) * bloom * loud * 0.3) / partial ** 0.75;
      }
    }
    return sound;
  });

/** A flute's line in one breath: notes as [note, seconds], each sliding into the next. */
export function flute(notes) {
  const seconds = notes.reduce((sum, [, length]) => sum + length, 0);
  const starts = notes.map((_, index) => notes.slice(0, index).reduce((sum, [, length]) => sum + length, 0));
  const pitch = (along) => {
    const time = along * seconds;
    const index = starts.findLastIndex((start) => start <= time);
    const since = time - starts[index];
    const aim = pitchOf(notes[index][0]);
    const slide = index ? (pitchOf(notes[index - 1][0]) / aim) ** Math.max(0, 1 - since / 0.07) : 1;
    const shiver = 1 + 0.0045 * Math.min(1, since * 1.5) * Math.sin(time * 2 * Math.PI * 4.8);
    return aim * slide * shiver;
  };
  const breath = (along) =>
    Math.min(1, along * seconds * 9, (1 - along) * seconds * 6) * (0.85 + 0.15 * Math.sin(along * Math.PI));
  const body = tone({ seconds, pitch, partials: [1, 0.28, 0.1, 0.03], shape: breath });
  const wind = air({ seconds, from: pitchOf(notes[0][0]) * 2, width: 0.3, shape: breath });
  return together([0, 0.6, body], [0, 0.025, wind]);
}

export const cymbals = (seconds = 0.9) =>
  kept(`cymbals ${seconds}`, () =>
    struck(3150, [
      [1, 0.3, seconds],
      [1.012, 0.25, seconds * 0.9],
      [1.53, 0.2, seconds * 0.7],
      [2.34, 0.14, seconds * 0.5],
      [3.1, 0.1, seconds * 0.3],
    ]),
  );

export const bell = (pitch, seconds = 1.2) =>
  struck(pitch, [
    [1, 0.5, seconds],
    [2.01, 0.22, seconds * 0.7],
    [2.76, 0.16, seconds * 0.5],
    [5.4, 0.07, seconds * 0.2],
  ]);

export const hush = (seconds, from, to, seed = 1) =>
  air({ seconds, from, to, width: 0.8, shape: swell(0.35), seed });
