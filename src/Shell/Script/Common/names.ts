const FIRST = 'Arun Bharat Chetan Deepak Eshwar Gopal Harish Ishan Jatin Kunal Lalit Manoj'.split(' ');
const LAST = ['Bose', 'Iyer', 'Mehta', 'Rao'];

/** 48 men, like the pictures at the tables. The players of one table follow each other in the list. */
export const NAMES = LAST.flatMap((_, shift) =>
  FIRST.map((name, i) => `${name} ${LAST[(i + shift) % LAST.length]}`),
);

/** The computer players at the offline table of Ludo, from seat 1 on. */
export const RIVALS = NAMES.slice(0, 3);
