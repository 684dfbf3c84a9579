/** Whoever sits at a table, a player or a computer. */
export interface Person {
  readonly uid: number;
  readonly name: string;
  /** The number of a built-in picture, or the address of another one. */
  readonly headUrl: string;
  /** 1 male, 2 female. */
  readonly sex: number;
  /** The VIP level whose frame the others see; 0: none. */
  readonly vip: number;
}

const firstUid = 900_001;

const men = ['Arjun', 'Rohan', 'Vikram', 'Imran', 'Karthik', 'Manish', 'Suresh', 'Dev', 'Nikhil', 'Farhan'];
const women = ['Priya', 'Ananya', 'Kavya', 'Meera', 'Sana', 'Divya', 'Lakshmi', 'Neha', 'Pooja', 'Isha'];

/** Given to the computers in turn. */
const vipLevels = [0, 12, 4, 0, 9];
/** Of the twelve built-in pictures, those with odd numbers show men, the others women. */
export const computers: readonly Person[] = [men, women].flatMap((names, group) =>
  names.map((name, index) => ({
    uid: firstUid + group * men.length + index,
    name,
    headUrl: String(1 + group + 2 * (index % 6)),
    sex: 1 + group,
    vip: vipLevels[(index + group) % vipLevels.length] ?? 0,
  })),
);

/** Picks a computer player who isn't in the room yet, if possible with a picture that nobody there has. */
export function computerPlayer(random: () => number, present: readonly Person[]): Person {
  const free = computers.filter(({ uid }) => present.every((person) => person.uid !== uid));
  const unlike = free.filter(({ headUrl }) => present.every((person) => person.headUrl !== headUrl));
  const choice = unlike.length > 0 ? unlike : free;
  const found = choice[Math.floor(random() * choice.length)];
  if (!found) throw new Error('Every computer player is in this room');
  return found;
}

/** The fields in which rooms tell a person's VIP level; 0 is none. */
export const vipLooks = (level = 0) => ({
  vip_status: level ? 1 : 0,
  vip_avatar_frame_status: level ? 1 : 0,
  vip_level_val: level,
});
