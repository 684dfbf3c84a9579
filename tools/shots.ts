import { mkdirSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { openClient, type Player } from './client';
import { TRIAL } from './deployment';

// npm run shots -- [--gold | --cash] [--hindi] [--wide] [screen or feature ...]
const { values: flags, positionals: wanted } = parseArgs({
  args: process.argv.slice(3),
  allowPositionals: true,
  options: {
    gold: { type: 'boolean' },
    cash: { type: 'boolean' },
    hindi: { type: 'boolean' },
    wide: { type: 'boolean' },
  },
});

interface Screen {
  readonly feature: string;
  readonly name: string;
  readonly until?: string;
}

/** Players at a time. */
const TOGETHER = 3;
const FOLDER = 'shots';
const WIDE = { viewport: { width: 1680, height: 720 } };
/** The component of the developer menu, which knows all screens. */
const MENU = `scenes.current.child('Canvas')?.components.find((c) => 'screens' in c)`;

mkdirSync(FOLDER, { recursive: true });
const client = await openClient(TRIAL);
const modes = (['gold', 'cash'] as const).filter((mode) => flags[mode] || !(flags.gold || flags.cash));
const work = (await listScreens())
  .filter(({ feature, name }) => !wanted.length || wanted.includes(name) || wanted.includes(feature))
  .flatMap((screen) => modes.map((mode) => ({ screen, mode })))
  .values();

await Promise.all(
  Array.from({ length: TOGETHER }, async () => {
    for (const { screen, mode } of work) await take(screen, mode);
  }),
);
await client.close();

async function listScreens(): Promise<readonly Screen[]> {
  const player = await openMenu();
  const screens = await player.page.evaluate<readonly Screen[]>(`${MENU}.screens`);
  await player.page.close();
  return screens;
}

async function openMenu(): Promise<Player> {
  const player = await client.start('?scene=Screens', flags.wide ? WIDE : {});
  await player.waitFor('the list of screens', `globalThis.scenes && ${MENU}`);
  return player;
}

async function take({ name, until }: Screen, mode: string): Promise<void> {
  const file = [name, mode, flags.hindi && 'hindi', flags.wide && 'wide'].filter(Boolean).join('-');
  const player = await openMenu();
  const { page } = player;
  try {
    await page.evaluate(`${MENU}.onMode(null, '${mode}')`);
    if (flags.hindi) await page.evaluate(`${MENU}.onLanguage(null, 'hindi')`);
    await page.evaluate(`${MENU}.onScreen(null, '${name}')`);
    if (until) await player.see(until);
    else await player.waitFor(`"${name}"`, `${MENU}?.isCovered`);
    await player.shoot(`${FOLDER}/${file}.png`);
    console.log(`${FOLDER}/${file}.png`);
  } catch (error) {
    console.error(`no way to "${name}": ${error}`);
    await player.shoot(`${FOLDER}/${file}-lost.png`);
    process.exitCode = 1;
  } finally {
    for (const crash of player.crashes) console.error(`${file}: ${crash}`);
    await page.close();
  }
}
