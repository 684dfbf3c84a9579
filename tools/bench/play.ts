import type { Milliseconds } from '#engine';
import { TURNS } from '#src/Game/client/global/rounds';
import { TeenPattiRoom } from '../../standin/teenPatti/TeenPattiRoom';
import { currentOf, stakesFor } from '../../standin/teenPatti/table';
import type { Client, Player } from '../client';
import { SETTLING } from './phone';

/** KB that the packaged client fetches before the player can log in, as they come over the line. */
export async function startLoad(client: Client): Promise<{ all: number; script: number }> {
  const player = await client.start();
  await player.see('Play as Guest');
  const files = await filesOf(player);
  await player.page.close();
  return { all: sizeOf(files), script: sizeOf(files.filter(({ name }) => name.endsWith('.js'))) };
}

/** Browsers list the first 250 files only. */
const LIST_ALL = 'performance.setResourceTimingBufferSize(10_000)';

/** KB that the first opening of a game fetches, as they come over the line, but for the music. */
export async function download(client: Client, tile: string): Promise<number> {
  const player = await client.start('', {}, LIST_ALL);
  // the lobby fetches games ahead until one doesn't come, so one is blocked; a route would disable the cache
  const session = await player.page.context().newCDPSession(player.page);
  await session.send('Network.enable');
  await session.send('Network.setBlockedURLs', { urls: ['*/DTGame*'] });
  await toLobby(player);
  await player.page.waitForTimeout(SETTLING);
  const begun = await player.page.evaluate<Milliseconds>('performance.now()');
  await player.openGame(tile);
  await player.see('CountDown');
  const files = await filesOf(player, begun);
  await player.page.close();
  return sizeOf(files.filter(({ name }) => !name.includes('/bgm/')));
}

interface Fetched {
  readonly name: string;
  readonly encodedBodySize: number;
}

/** The files fetched since then, but for those that the browser had already. */
const filesOf = ({ page }: Player, since: Milliseconds = 0): Promise<Fetched[]> =>
  page.evaluate(`performance.getEntries()
    .filter(({ transferSize, startTime }) => transferSize && startTime >= ${since})
    .map((file) => file.toJSON())`);
const sizeOf = (files: readonly Fetched[]): number =>
  files.reduce((total, file) => total + file.encodedBodySize, 0) / 1024;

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
  return frameOf(player);
}

/** The same at a table of Teen Patti, where a stake flies all the time. */
export async function pattiFrame(client: Client): Promise<Milliseconds> {
  const player = await client.start();
  await toLobby(player);
  await player.press('3Patti');
  await player.press('PLAY');
  await player.see('SEE');
  const staking = setInterval(() => {
    for (const room of roomsOf(client)) {
      const seat = room instanceof TeenPattiRoom && room.table.state === TURNS && currentOf(room.table);
      if (seat) room.deal.wager(seat, stakesFor(room.table, seat)[0]);
    }
  }, STAKE);
  const time = await frameOf(player);
  clearInterval(staking);
  return time;
}

/** The same at a betting table on which two hundred members bet at once, every second. */
export async function bettingFrame(client: Client, tile: string, areas: number): Promise<Milliseconds> {
  const player = await client.start();
  await toBundle(player, tile);
  if (tile === 'TraditionAndarBahar') await player.press('PLAY');
  await player.see('CountDown');
  const { world } = client.service;
  const room = roomsOf(client).at(-1);
  const betting = setInterval(() => {
    for (let n = 0; n < MEMBERS; n++) world.push('Room', 'bet', betOf(n, room?.id, areas));
  }, 1000);
  const time = await frameOf(player);
  clearInterval(betting);
  return time;
}

/** The same in the middle of a flight. */
export async function flightFrame(client: Client): Promise<Milliseconds> {
  const player = await client.start();
  await toBundle(player, 'RedBlack');
  await player.scene('BlastSpace');
  for (const { commands } of roomsOf(client)) commands.crash?.({ at: 900 });
  await player.see('Trail');
  return frameOf(player);
}

/** The pause between two stakes. */
const STAKE: Milliseconds = 300;
const MEMBERS = 200;

function betOf(member: number, rid: number | undefined, areas: number): object {
  const bet_batch_data = Array.from({ length: areas }, (_, area) =>
    area === member % areas ? { amount: 10_000, detail: { 10000: 1 } } : { amount: 0, detail: {} },
  );
  const bet_data = bet_batch_data.map(() => ({ amount: 10_000 * member }));
  return { rid, bet_data, bet_user: { uid: 900_000 + member, total_fee: 5000, bet_batch_data } };
}

/** The median of 300 frames. */
async function frameOf({ page }: Player): Promise<Milliseconds> {
  const times = await page.evaluate<number[]>(`import('/src/engine/loop.ts').then(({ loop }) =>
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
  await page.close();
  return times.sort((a, b) => a - b)[times.length >> 1] ?? 0;
}

const roomsOf = ({ service: { world } }: Client) =>
  [...world.players.byAccount.values()].flatMap((member) => world.rooms.all(member));

async function toBundle(player: Player, tile: string): Promise<void> {
  await toLobby(player);
  await player.openGame(tile);
}

async function toTable(player: Player): Promise<void> {
  await toLobby(player);
  await player.press('Rummy');
  await player.press('PRACTICE');
  await player.press('PLAY');
  await player.scene('Game');
}

async function toLobby(player: Player): Promise<void> {
  await player.press('Toggle');
  await player.press('Play as Guest');
  await player.scene('Lobby');
}
