import { mkdirSync } from 'node:fs';
import { openClient, type Player } from './client';

interface Way {
  /** In turn, by text or by name of the node. */
  readonly press: readonly string[];
  /** What shows that the screen is there, if that takes time. */
  readonly until?: string;
}
/** To each screen from the lobby. */
const ways: Readonly<Record<string, Way>> = {
  lobby: { press: [] },
  'user-info': { press: ['UserHead'] },
  mails: { press: ['EMailButton'] },
  settings: { press: ['MoreButton'] },
  language: { press: ['MoreButton', 'LANGUAGE'] },
  withdraw: { press: ['Withdraw'] },
  'add-cash': { press: ['AddCash'] },
  'rummy-rooms': { press: ['Rummy'] },
  'rummy-table': { press: ['Rummy', 'PRACTICE', 'PLAY'], until: 'DROP' },
  'rummy-help': { press: ['Rummy', 'PRACTICE', 'PLAY', 'glyph/help'] },
};
/** Screens that a scene shows by itself. */
const scenes = ['Gallery'];

/** Players at a time. */
const TOGETHER = 3;
const FOLDER = 'shots';
mkdirSync(FOLDER, { recursive: true });

const client = await openClient();
const work = [
  { name: 'login', take: (player: Player) => player.see('Play as Guest') },
  ...Object.entries(ways).map(([name, way]) => ({ name, take: (player: Player) => walk(player, way) })),
  ...scenes.map((scene) => ({
    name: scene.toLowerCase(),
    query: `?scene=${scene}`,
    take: (player: Player) => player.scene(scene),
  })),
].entries();

await Promise.all(
  Array.from({ length: TOGETHER }, async () => {
    for (const [number, shot] of work)
      await take(`${String(number + 1).padStart(2, '0')}-${shot.name}`, shot);
  }),
);
await client.close();

async function take(
  name: string,
  shot: { readonly query?: string; take(player: Player): Promise<unknown> },
): Promise<void> {
  const player = await client.start(shot.query);
  try {
    await shot.take(player);
    await player.shoot(`${FOLDER}/${name}.png`);
    console.log(`${FOLDER}/${name}.png`);
  } catch (error) {
    console.error(`no way to "${name}": ${error}`);
    await player.shoot(`${FOLDER}/${name}-lost.png`);
    process.exitCode = 1;
  } finally {
    await player.page.close();
  }
}

async function walk(player: Player, { press, until }: Way): Promise<void> {
  await player.press('Toggle');
  await player.press('Play as Guest');
  await player.scene('Lobby');
  for (const what of press) await player.press(what);
  if (until) await player.see(until);
}
