// The pieces of which all screens are made, in two parts: a new player waits for those of the login only.
import { readdirSync } from 'node:fs';
import { buttons, tabs } from './buttons.mjs';
import { controls } from './controls.mjs';
import { frame } from './frame.mjs';
import { marks, whites } from './marks.mjs';
import { panels, rows } from './panels.mjs';
import { waitingRing } from './seats.mjs';
import { picture } from './svg.mjs';

const glyphs = readdirSync(new URL('../svg/glyphs', import.meta.url))
  .filter((file) => file.endsWith('.svg'))
  .sort()
  .map((file) => file.replace('.svg', ''))
  .map((name) => frame(`glyph/${name}`, [48, 48], () => picture(`glyphs/${name}`).body));

const all = [whites, panels, rows, buttons, tabs, controls, marks, waitingRing, glyphs].flat(Infinity);

/** What the login shows, with its keypad, alerts and the waiting indicator. */
const early = [
  /^white\/(circle|dot|glow|line|pill|round)$/,
  /^glyph\/(backspace|bank|cards|check|close|head|info|lock|phone|user)$/,
  /^ui\/button-(blue|gold|red|teal|off)-tall/,
  /^ui\/(round-red|field|check|progress(-gold)?$)/,
  /^ui\/(panel|panel-plain|title|tips|arc|eye)$/,
  /^seat\/ring$/,
];
const isEarly = ({ name }) => early.some((names) => names.test(name));

export const startPieces = all.filter(isEarly);
export const otherPieces = all.filter((piece) => !isEarly(piece));

/** How the atlases of both parts are packed. */
export const packing = { scale: 2, shapes: true, small: true, webp: { quality: 40 } };
