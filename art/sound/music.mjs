// The music loops. A line is one round of eight beats; "-" holds a note, "." rests.
import { random } from '../draw/random.mjs';
import { cymbals, flute, santoor, strokes, tanpura } from './instruments.mjs';
import { add, hall, levelled, rate, silence, softened } from './synth.mjs';

const easy = 'Dha Ge Na Ti Na Ka Dhin Na';
const light = 'Dha . Na Ti . Ka Dhin .';
const turn = 'Dha Ge Na Ti Na+Ti Ka+Ti Dhin Na+Tak';
const slow = 'Dhin . . Na . Ti Dha .';
const slower = 'Tun . . Na . . Ti Ka';
const drive = 'Dha+Ti Na Ge Ti+Na Dha Na+Ti Ge+Ka Na';
const roll = 'Dha+Ti Na+Ka Ti+Ti Na+Ka Dha+Ti Na+Ka Dha Tak';

export const music = {
  /** The lobby: a friendly evening tune on the five notes of Bhupali. */
  bgm_lobby: {
    beat: 0.325,
    drums: [light, easy, easy, turn],
    drone: ['P,', 'S', 'S', 'S,'],
    strings: [
      'S . R G P . G .',
      'D . P G R . S .',
      "G . P D S' . D .",
      'P . G R S . . .',
      'S . R G P . G .',
      'D . P G R . S .',
      "G . P D S' . R' .",
      "S' . D P G . . .",
      "S' . . D P . . .",
      'D . . P G . . .',
      'P . . G R . G P',
      'G . R . S . . .',
      "S' . D P S' . D P",
      'G . P D P . G .',
      'R . G P G . R .',
      'S . . . S, . . .',
    ],
    flute: { 8: "S' - - D P - - -", 9: 'D - - P G - - -', 10: 'P - - G R - G P', 11: 'G - R - S - - -' },
  },
  /** Card tables: room to think, on the five notes of Durga. */
  bgm_game: {
    beat: 0.395,
    drums: [slower, slow, slower, slow],
    drone: ['m,', 'S', 'S', 'S,'],
    strings: [
      'S . . . m . R .',
      'P . . . m . . .',
      'D . . P m . R .',
      'S . . . . . . .',
      'm . . P D . . .',
      "S' . . . D . P .",
      'm . . R P . m .',
      'R . . . S . . .',
      "S' . . D P . . .",
      'D . . P m . . .',
      'P . . m R . . .',
      'S . . . . . D, .',
    ],
    flute: { 4: 'm - - P D - - -', 5: "S' - - - D - P -", 6: 'm - - R P - m -', 7: 'R - - - S - - -' },
  },
  /** Betting rooms: a fair by night, quick feet and bright strings. */
  bgm_game_composite: {
    beat: 0.268,
    drums: [drive, drive, drive, roll],
    cymbals: true,
    drone: ['S,', 'P,', 'S', 'P,'],
    strings: [
      'S G m P . P m G',
      'm P D P . m G .',
      'S G m P . n D P',
      'm G R . S . . .',
      "P n D S' . S' n D",
      'P D n D . P m .',
      'G m P D P m G R',
      'S . S . S . . .',
      "S' . n D P . D n",
      'D . P m G . m P',
      'm . G R S . R G',
      'm . P . G . . .',
      'S G m P . P m G',
      'm P D P . m G .',
      'G R S R G m P m',
      'G . R . S . . .',
    ],
  },
  /** The royal duel: a darker tune over marching drums. */
  bgm_tpwar: {
    beat: 0.282,
    drums: [drive, easy, drive, roll],
    cymbals: true,
    drone: ['S,', 'S,', 'P,', 'S,'],
    strings: [
      'S . S R g . R .',
      'P . g R S . . .',
      'S . R g P . D .',
      'P . g . R . . .',
      "D . P D S' . D .",
      'P . D P g . R .',
      'g . P g R . S .',
      'D, . S . S . . .',
      "S' . . D S' . R' .",
      "S' . D P D . . .",
      'P . . g P . D .',
      'P . g R S . . .',
    ],
  },
};

/** Two channels of exactly one round of the loop: what rings on at its end is heard at its beginning. */
export function perform({ beat, drums, strings, drone, flute: breaths = {}, cymbals: ringing = false }) {
  const round = beat * 8;
  const next = random(strings.length);
  const parts = Object.fromEntries(
    ['drums', 'strings', 'flute', 'drone'].map((part) => [part, silence(round * strings.length)]),
  );
  const play = (part, sound, at, gain) => add(parts[part], sound, at, gain, true);
  /** A random delay of up to 9 ms: nobody plays exactly on the beat. */
  const human = () => next() * 0.009;

  strings.forEach((line, index) => {
    const start = index * round;
    eachBeat(line, (note, step) => {
      const loud = (step % 4 ? 0.5 : 0.66) + next() * 0.1;
      play('strings', santoor(note), start + step * beat + human(), loud);
    });
    eachBeat(drums[index % drums.length], (names, step) => {
      names.split('+').forEach((name, half, all) => {
        const at = start + (step + half / all.length) * beat + human();
        play('drums', strokes[name], at, (step % 4 ? 0.34 : 0.46) * (half ? 0.7 : 1));
      });
    });
    drone.forEach((note, string) => play('drone', tanpura(note), start + string * beat * 2, 0.16));
    if (ringing) [2, 6].forEach((step) => play('drums', cymbals(0.5), start + step * beat, 0.1));
    if (breaths[index]) play('flute', flute(held(breaths[index], beat)), start, 0.34);
  });
  return mixed(parts);
}

function eachBeat(line, play) {
  line.split(' ').forEach((token, step) => {
    if (token !== '.' && token !== '-') play(token, step);
  });
}

/** A line of held notes as [note, seconds]. */
function held(line, beat) {
  const notes = [];
  for (const token of line.split(' ')) {
    if (token === '-') notes.at(-1)[1] += beat;
    else notes.push([token, beat]);
  }
  return notes;
}

/** Each part has its place between left and right; the hall is wider than the band. */
function mixed({ drums, strings, flute: breath, drone }) {
  const sides = [
    { drums: 0.95, strings: 1.1, breath: 0.75, drone: 0.9, spread: 0 },
    { drums: 1.05, strings: 0.8, breath: 1.1, drone: 1, spread: 23 },
  ];
  const sent = silence(drums.length / rate);
  add(sent, strings, 0, 0.5);
  add(sent, breath, 0, 0.7);
  add(sent, drums, 0, 0.16);
  const channels = sides.map((side) => {
    const channel = silence(drums.length / rate);
    add(channel, drums, 0, side.drums);
    add(channel, strings, 0, side.strings);
    add(channel, breath, 0, side.breath);
    add(channel, drone, 0, side.drone);
    add(channel, hall(sent, { tail: 1.4, loop: true, spread: side.spread }), 0, 0.5);
    return softened(channel, 9000);
  });
  return levelled(channels, 0.4);
}
