const FIRST = 'Arun Bharat Chetan Deepak Eshwar Gopal Harish Ishan Jatin Kunal Lalit Manoj'.split(' ');
const LAST = ['Bose', 'Iyer', 'Mehta', 'Rao'];

/** 48 men, as their heads at the tables show; those who sit together follow each other in the list. */
export const NAMES = LAST.flatMap((_, shift) =>
  FIRST.map((name, i) => `${name} ${LAST[(i + shift) % LAST.length]}`),
);

/** At the table of Ludo, from seat 1. */
export const RIVALS = NAMES.slice(0, 3);
