import { readFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';
import type { Milliseconds } from '#engine';
import type { Client, Player } from '../client';

/** KB of script, gzipped, that the packaged client loads before the player can log in. */
export async function startScript(client: Client): Promise<number> {
  const player = await client.start();
  await player.see('Play as Guest');
  const scripts = await player.page.evaluate<string[]>(
    "performance.getEntriesByType('resource').map(({ name }) => new URL(name).pathname).filter((path) => path.endsWith('.js'))",
  );
  await player.page.close();
  return scripts.reduce((sum, path) => sum + gzipSync(readFileSync(`dist${path}`)).length, 0) / 1024;
}

/** From the tap on "Leave Table" to a lobby on the screen. */
export async function lobbyReturn(client: Client): Promise<Milliseconds> {
  const player = await client.start();
  await toTable(player);
  await player.press('glyph/back');
  await player.press('Leave Table');
  const begun = performance.now();
  await player.see('LobbyView');
  const taken = performance.now() - begun;
  await player.page.close();
  return taken;
}

/** Script time of a frame with all cards dealt, from a client that runs from its sources. */
export async function tableFrame(client: Client): Promise<Milliseconds> {
  const player = await client.start();
  await toTable(player);
  await player.see('DROP');
  const times = await player.page.evaluate<number[]>(`import('/src/engine/loop.ts').then(({ loop }) =>
    new Promise((done) => {
      const { step } = loop;
      const times = [];
      loop.step = (passed) => {
        const begun = performance.now();
        step(passed);
        times.push(performance.now() - begun);
        if (times.length === 300) done(times);
      };
    }))`);
  await player.page.close();
  return times.sort((a, b) => a - b)[times.length >> 1] ?? 0;
}

async function toTable(player: Player): Promise<void> {
  await player.press('Toggle');
  await player.press('Play as Guest');
  await player.scene('Lobby');
  await player.press('Rummy');
  await player.press('PRACTICE');
  await player.press('PLAY');
  await player.scene('Game');
}
