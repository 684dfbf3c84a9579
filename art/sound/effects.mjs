// The sound effects: short, soft, and in the style of the music. Each is [loudness, sound].
import { bell, cymbals, hush, keyNote, pitchOf, santoor, strokes } from './instruments.mjs';
import { add, air, bent, fading, hall, silence, softened, struck, swell, together, tone } from './synth.mjs';

const { Na, Tun, Ghe, Ti, Tak, Ge, Dha } = strokes;

/** Notes one after the other, `gap` seconds apart. */
const run = (notes, gap, play = santoor) =>
  together(...notes.map((note, index) => [index * gap, 0.6, play(note)]));
const repeated = (count, gap, make) =>
  together(...Array.from({ length: count }, (_, index) => [index * gap, 1, make(index)]));
const roomy = (sound, tail = 0.7, wet = 0.35) => together([0, 1, sound], [0, wet, hall(sound, { tail })]);

/** Clay on clay: three high partials that die at once. */
const clink = (pitch) =>
  struck(pitch, [
    [1, 0.5, 0.11],
    [1.62, 0.35, 0.07],
    [2.47, 0.25, 0.045],
    [0.38, 0.22, 0.03],
  ]);
const coin = (pitch) =>
  struck(pitch, [
    [1, 0.4, 0.5],
    [1.51, 0.3, 0.35],
    [2.63, 0.15, 0.16],
  ]);
const knock = (pitch, seconds = 0.06) =>
  struck(pitch, [
    [1, 0.8, seconds],
    [2.4, 0.3, seconds * 0.5],
    [4.1, 0.15, seconds * 0.25],
  ]);
const card = (seed, pitch = 3200) =>
  together(
    [0, 0.9, air({ seconds: 0.07, from: pitch, to: pitch * 0.55, width: 0.9, shape: swell(0.2), seed })],
    [0.045, 0.35, knock(300, 0.05)],
  );

const chimes = (notes, gap = 0.09) => run(notes, gap, (note) => bell(pitchOf(note) * 2, 1.1));
const fanfare = (notes, gap) =>
  roomy(
    together(
      [0, 0.9, run(notes, gap)],
      [0, 0.7, Dha],
      [gap * (notes.length - 1), 0.6, Dha],
      [gap * (notes.length - 1), 0.5, cymbals()],
    ),
  );

const dice = (count, seconds, seed) => {
  const sound = silence(seconds + 0.1);
  for (let index = 0; index < count; index++) {
    const at = seconds * (1 - (1 - index / count) ** 1.6);
    const pitch = 1250 + ((index * 7 + seed * 3) % 5) * 160;
    add(sound, knock(pitch, 0.05), at, 0.9 - (0.6 * index) / count);
  }
  return sound;
};

/** A roar: a low tone that is shaken roughly, with breath round it. */
const roar = (low, high, seconds, rough) => {
  const pitch = (along) =>
    low + (high - low) * Math.sin(along * Math.PI) + rough * Math.sin(along * seconds * 2 * Math.PI * 27);
  const partials = [0.5, 0.6, 0.5, 0.42, 0.3, 0.24, 0.16, 0.1];
  const throat = softened(tone({ seconds, pitch, partials, shape: swell(0.25) }), 900);
  return together(
    [0, 0.9, throat],
    [0, 0.35, air({ seconds, from: 500, to: 900, width: 0.7, shape: swell(0.3) })],
  );
};

const rumble = (seconds, from, to, shape) =>
  softened(air({ seconds, from, to, width: 0.9, shape, seed: 5 }), 900);

export const effects = {
  'common/common_button_click': [0.3, together([0, 0.5, knock(880, 0.05)], [0, 0.3, bent(Ti, 1.5)])],
  'common/common_chip': [0.22, together([0, 0.9, clink(2900)], [0.035, 0.5, clink(3350)])],
  'common/common_chip_collect': [0.42, repeated(9, 0.045, (index) => clink(2500 + ((index * 5) % 7) * 170))],
  'common/common_discard': [0.26, card(3, 2600)],
  'common/common_draw': [0.25, together([0, 0.6, hush(0.13, 2200, 4200, 4)], [0.07, 0.5, card(7, 3600)])],
  'common/common_shuffle_cards': [
    0.4,
    together(
      [0, 1, repeated(26, 0.026, (index) => card(index + 11, 2500 + index * 45))],
      [0.68, 0.8, hush(0.3, 3600, 1500, 9)],
    ),
  ],
  'common/common_win': [0.6, fanfare(['S', 'G', 'P', "S'", "G'"], 0.1)],

  'composite/composite_dice_drop': [0.5, dice(7, 0.5, 1)],
  'composite/sud_dice_drop': [0.5, together([0, 1, dice(9, 0.55, 2)], [0, 0.1, bent(Ge, 1.3)])],
  'composite/composite_dice_shake': [0.45, repeated(14, 0.075, (index) => dice(3, 0.05, index))],
  'composite/composite_odds_stop': [0.4, together([0, 0.8, bent(Tak, 0.8)], [0.11, 0.8, bent(Tak, 0.65)])],
  'composite/composite_countdown_1': [0.5, together([0, 0.8, knock(980, 0.11)], [0, 0.25, Ti])],
  'composite/composite_countdown_0': [0.5, roomy(together([0, 0.9, bell(keyNote * 3, 1.3)], [0, 0.6, Na]))],
  'composite/composite_start_betting': [
    0.5,
    roomy(together([0, 0.8, chimes(['S', 'P', "S'"])], [0, 0.6, Dha], [0.18, 0.5, Na])),
  ],
  'composite/composite_stop_betting': [
    0.5,
    roomy(together([0, 0.8, chimes(["S'", 'P'], 0.14)], [0.14, 0.7, Ghe])),
  ],
  'composite/dt_dragon_win': [
    0.6,
    roomy(
      together([0, 0.9, roar(95, 210, 1.1, 9)], [0.1, 0.25, hush(1, 700, 5200, 3)], [0, 0.4, cymbals(1.4)]),
    ),
  ],
  'composite/dt_tiger_win': [
    0.6,
    roomy(
      together(
        [0, 1, roar(70, 135, 1, 16)],
        [0, 0.4, Dha],
        [0, 0.7, air({ seconds: 1, from: 700, to: 1500, width: 0.7, shape: swell(0.25) })],
      ),
    ),
  ],
  'composite/dt_tie_win': [0.5, roomy(chimes(['S', 'G', 'S', 'G', 'P'], 0.11))],
  'composite/blast_takeoff': [
    0.5,
    together([0, 1, rumble(1.9, 160, 900, swell(0.75))], [0, 0.5, hush(1.9, 400, 3800, 6)]),
  ],
  'composite/blast_boom': [
    0.65,
    roomy(
      together(
        [0, 0.6, rumble(1.3, 900, 70, fading(5))],
        [0, 0.35, bent(Ghe, 0.6)],
        [0, 1.4, air({ seconds: 1.1, from: 3200, to: 450, width: 0.9, shape: fading(5) })],
      ),
      1.2,
    ),
  ],

  'rummy/rummy_own_round': [0.45, roomy(chimes(['P', "S'"], 0.12))],
  'rummy/rummy_five_seconds': [0.6, together([0, 0.9, knock(1150, 0.12)], [0.14, 0.8, knock(920, 0.12)])],
  'rummy/rummy_finish': [0.55, fanfare(['S', 'P', "S'"], 0.12)],

  'teenpatti/tp_chip_collect': [0.42, repeated(7, 0.05, (index) => clink(3100 - ((index * 3) % 5) * 210))],
  'teenpatti/tp_compare': [
    0.5,
    roomy(together([0, 0.6, hush(0.4, 700, 4500, 8)], [0.3, 0.8, Dha], [0.3, 0.35, cymbals(0.7)])),
  ],
  'teenpatti/tp_pack': [0.42, together([0, 0.8, hush(0.22, 3000, 900, 2)], [0.13, 0.6, bent(Ge, 1.2)])],
  'teenpatti/tp_seen': [
    0.42,
    together(
      [0, 0.8, card(21, 3800)],
      [0.06, 0.5, run(['P', "S'", "G'"], 0.06, (note) => bell(pitchOf(note) * 2, 0.6))],
    ),
  ],
  'teenpatti/tp_side_show': [0.45, roomy(run(['S', 'm', 'P'], 0.11))],
  'teenpatti/win': [0.6, fanfare(['P', "S'", "R'", "G'"], 0.11)],

  'tpWar/dognhua': [
    0.55,
    roomy(
      together(
        [0, 0.9, Dha],
        [0.14, 0.7, Tun],
        [0.28, 0.7, Na],
        [0.42, 1, Dha],
        [0, 0.6, cymbals(0.5)],
        [0.42, 1, cymbals(1.1)],
        [0, 0.6, hush(0.5, 900, 3000, 5)],
      ),
    ),
  ],
  'tpWar/win': [0.6, fanfare(['S', 'g', 'P', "S'"], 0.11)],

  'ludo/composite_dice_jump': [0.4, together([0, 0.7, hop()], [0, 0.3, knock(700, 0.05)])],

  'turntable/turnGird': [0.35, together([0, 0.9, knock(1350, 0.035)], [0, 0.3, bent(Ti, 2)])],
  'turntable/REWARD': [0.6, fanfare(['S', 'P', "S'", "G'", "P'"], 0.1)],
  'turntable/flyGold': [0.42, repeated(12, 0.06, (index) => coin(2600 + ((index * 4) % 9) * 190))],
  'turntable/slot_line': [0.45, roomy(chimes(['P', "S'", "P'"], 0.07))],
  'turntable/slot_spin_start': [0.45, together([0, 0.7, Tak], [0.03, 0.6, hush(0.45, 500, 2600, 12)])],
  'turntable/slot_spin_stop': [
    0.5,
    together([0, 0.25, bent(Ge, 1.4)], [0, 0.8, knock(900, 0.09)], [0.02, 0.5, bell(keyNote * 4, 0.6)]),
  ],
  'turntable/slot_scatter_track': [
    0.45,
    roomy(repeated(12, 0.1, (index) => bell(keyNote * 2 * 2 ** (index / 12), 0.4))),
  ],
};

/** Effects that the client plays in a loop, like music. */
export const endless = {
  'composite/blast_flying': [0.3, flight()],
};

function hop() {
  return tone({ seconds: 0.13, pitch: (along) => 420 + 420 * along, partials: [1, 0.25], shape: fading(4) });
}

/** A steady jet: noise laid over itself so that its end runs into its beginning. */
function flight() {
  const seconds = 4;
  const loop = silence(seconds);
  const wave = (from, to, seed) =>
    air({ seconds, from, to, width: 0.8, shape: (along) => Math.sin(along * Math.PI), seed });
  add(loop, softened(wave(420, 520, 31), 1600), 0, 1, true);
  add(loop, softened(wave(520, 420, 32), 1600), seconds / 2, 1, true);
  return loop;
}
