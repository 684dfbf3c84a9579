import type { Handler, Part } from '#engine';
import { lang, pill, wayOut } from '#kit';

/** Beside the game's name: who leaves before the end pays. */
export const paidWayOut = (title: string, taps: Handler): readonly Part[] => [
  wayOut(taps),
  pill('dark', '-50', { left: 15, top: 86 }),
  pill('dark', lang(title), { left: 80, top: 28 }),
];
