// Which pictures lie in which atlas, by bundle. What a screen needs together lies together: an atlas is loaded whole.
import { readdirSync } from 'node:fs';
import { buttons, tabs } from './draw/buttons.mjs';
import { cards, melds } from './draw/cards.mjs';
import { controls } from './draw/controls.mjs';
import { frame } from './draw/frame.mjs';
import { lobbyMarks } from './draw/lobby.mjs';
import { marks, whites } from './draw/marks.mjs';
import { panels, rows } from './draw/panels.mjs';
import { chips, dice } from './draw/pieces.mjs';
import { lobbyNight, loginNight, loginPictures } from './draw/scenery.mjs';
import { headFrames, heads, seats } from './draw/seats.mjs';
import { picture } from './draw/svg.mjs';
import { bettingTable, cardTable } from './draw/tables.mjs';
import { featured, pictures, thrown, tiles } from './draw/tiles.mjs';

const glyphs = readdirSync(new URL('./svg/glyphs', import.meta.url))
  .sort()
  .map((file) => file.replace('.svg', ''))
  .map((name) => frame(`glyph/${name}`, [48, 48], () => picture(`glyphs/${name}`).body));

const quality = { shapes: { nearLossless: true, quality: 60 }, pictures: { quality: 88, alphaQuality: 90 } };

export const atlases = {
  resources: [
    {
      image: 'ui',
      scale: 2,
      webp: quality.shapes,
      frames: [whites, panels, rows, buttons, tabs, controls, marks, glyphs],
    },
    { image: 'login', scale: 1.5, webp: quality.pictures, frames: [loginPictures] },
    { image: 'heads', scale: 1.5, webp: quality.pictures, frames: [heads, headFrames] },
    { image: 'lobby', scale: 1.5, webp: quality.pictures, frames: [tiles, featured, pictures, lobbyMarks] },
    { image: 'cards', scale: 2, webp: quality.pictures, frames: [cards, melds, chips, seats] },
    { image: 'dice', scale: 1.5, webp: quality.pictures, frames: [dice] },
    { image: 'thrown', scale: 1.5, webp: quality.pictures, frames: [thrown] },
    ...[loginNight, lobbyNight, cardTable, bettingTable].map((scene) => ({
      image: scene.name,
      scale: 1.2,
      webp: quality.shapes,
      frames: [scene],
    })),
  ],
};
