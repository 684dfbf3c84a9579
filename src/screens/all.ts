import type { Screens } from './ways';

const files = import.meta.glob<Screens>('./features/*.ts', { eager: true, import: 'default' });

/** By feature and name. */
export const allScreens: Readonly<Record<string, Screens>> = Object.fromEntries(
  Object.entries(files).map(([file, screens]) => [file.replace(/^.*\/(.*)\.ts$/, '$1'), screens]),
);
