import { readdirSync } from 'node:fs';
import { buttons, tabs } from '../draw/buttons.mjs';
import { controls } from '../draw/controls.mjs';
import { frame } from '../draw/frame.mjs';
import { marks, whites } from '../draw/marks.mjs';
import { panels, rows } from '../draw/panels.mjs';
import { waitingRing } from '../draw/seats.mjs';
import { picture } from '../draw/svg.mjs';

const glyphs = readdirSync(new URL('../svg/glyphs', import.meta.url))
  .sort()
  .map((file) => file.replace('.svg', ''))
  .map((name) => frame(`glyph/${name}`, [48, 48], () => picture(`glyphs/${name}`).body));

export default {
  scale: 2,
  shapes: true,
  small: true,
  // every start waits for it
  webp: { quality: 40 },
  frames: [whites, panels, rows, buttons, tabs, controls, marks, waitingRing, glyphs],
};
