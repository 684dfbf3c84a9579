const FIRST = [
  'Aditi',
  'Arun',
  'Bela',
  'Chetan',
  'Deepa',
  'Esha',
  'Gopal',
  'Hema',
  'Indra',
  'Jatin',
  'Kiran',
  'Lata',
];
const LAST = ['Bose', 'Iyer', 'Mehta', 'Rao'];

/** 48 players; those who sit together follow each other in the list. */
export const NAMES = LAST.flatMap((_, shift) =>
  FIRST.map((name, i) => `${name} ${LAST[(i + shift) % LAST.length]}`),
);

/** At the table of Ludo, from seat 1. */
export const RIVALS = NAMES.slice(0, 3);
