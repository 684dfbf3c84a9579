import type { CDPSession } from 'playwright-core';
import type { Client, Player } from '../client';

/** What scenes may leave behind: how all objects of a kind are found, and how they are counted. */
const KINDS = {
  nodes: ["import('/src/engine/node.ts').then((m) => m.Node.prototype)", 'list.length'],
  listeners: [
    "import('/src/engine/events.ts').then((m) => m.EventTable.prototype)",
    "list.reduce((sum, table) => sum + (Object.hasOwn(table, 'byName') ? table.size : 0), 0)",
  ],
  textures: ["import('/src/browser/draw/images.ts').then((m) => m.Images.prototype)", 'list[0].count'],
} as const;

/** Waits until all is loaded, which takes long when a lobby opens on a busy machine. */
const ALL_LOADED = `Promise.all([import('/src/engine/assets/pending.ts'), import('/src/engine/assets/later.ts')])
  .then(async ([{ isLoading }, { hasWaiting }]) => {
    while (isLoading() || hasWaiting()) await new Promise(requestAnimationFrame);
  })`;

/** How many more nodes, listeners, timers and textures a hundred changes of scene leave than ten do. */
export async function leftovers(client: Client): Promise<Record<string, number>> {
  const player = await client.start();
  await player.press('Toggle');
  await player.press('Play as Guest');
  await player.scene('Lobby');
  const session = await player.page.context().newCDPSession(player.page);
  await change(player, 10);
  const early = await count(session);
  await change(player, 90);
  const late = await count(session);
  return Object.fromEntries(Object.entries(late).map(([kind, n]) => [kind, n - (early[kind] ?? 0)]));
}

async function change(player: Player, times: number): Promise<void> {
  for (let n = 0; n < times; n++) {
    const name = n % 2 ? 'Lobby' : 'Login';
    await player.page.evaluate(`import('/src/engine/index.ts').then((m) => m.assets.openScene('${name}'))`);
    await player.scene(name);
  }
  // what a scene asks for as it opens may come late
  await player.page.waitForTimeout(3000);
  await player.page.evaluate(ALL_LOADED);
}

async function count(session: CDPSession): Promise<Record<string, number>> {
  const counts: Record<string, number> = {};
  for (const [kind, [prototype, measure]] of Object.entries(KINDS)) {
    const found = await session.send('Runtime.evaluate', { expression: prototype, awaitPromise: true });
    const { objects } = await session.send('Runtime.queryObjects', {
      prototypeObjectId: found.result.objectId ?? '',
    });
    const { result } = await session.send('Runtime.callFunctionOn', {
      objectId: objects.objectId ?? '',
      functionDeclaration: `function () { const list = [...this]; return ${measure}; }`,
      returnByValue: true,
    });
    counts[kind] = Number(result.value);
    await session.send('Runtime.releaseObject', { objectId: objects.objectId ?? '' });
  }
  const timers = "import('/src/engine/loop.ts').then((m) => m.loop.timerCount)";
  const { result } = await session.send('Runtime.evaluate', {
    expression: timers,
    awaitPromise: true,
    returnByValue: true,
  });
  return { ...counts, timers: Number(result.value) };
}
