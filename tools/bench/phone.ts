import type { Page } from 'playwright-core';
import type { Milliseconds } from '#engine';
import { games } from '#src/Game/client/global/games';
import type { Client, Player } from '../client';

// What matters on a cheap phone and on a slow line.

/** How long the lobby goes on loading once it can be used. */
export const SETTLING: Milliseconds = 8000;

/** How many requests go out until a player who comes back can use the lobby. */
export async function secondStart({ start, service }: Client): Promise<number> {
  const player = await start();
  await enter(player);
  const { page } = player;
  await page.waitForTimeout(SETTLING);
  const address = page.url();
  await page.goto('about:blank');
  let requests = 0;
  const count = () => void requests++;
  service.server.on('request', count);
  await page.goto(address);
  await player.see('LobbyView');
  service.server.off('request', count);
  await page.close();
  return requests;
}

/** Long enough for all that moves by itself in the lobby. */
const LONG: Milliseconds = 32_000;

/** The percentage of frames that are drawn in a lobby that nobody touches. */
export async function lobbyRest({ start, service: { world } }: Client): Promise<number> {
  const { push } = world;
  // without the news of winners, which would be drawn
  world.push = (controller, ...message) => {
    if (controller !== 'System') push.call(world, controller, ...message);
  };
  const player = await start();
  await enter(player);
  await player.page.waitForTimeout(SETTLING);
  const share = await player.page.evaluate<number>(`new Promise((done) => {
    const { prototype } = WebGL2RenderingContext;
    const { drawElements } = prototype;
    let isDrawn = false;
    prototype.drawElements = function (...how) {
      isDrawn = true;
      drawElements.apply(this, how);
    };
    let [frames, drawn] = [0, 0];
    const end = performance.now() + ${LONG};
    const count = () => {
      frames++;
      drawn += isDrawn;
      isDrawn = false;
      if (performance.now() < end) requestAnimationFrame(count);
      else done(drawn / frames);
    };
    requestAnimationFrame(count);
  })`);
  await player.page.close();
  world.push = push;
  return share * 100;
}

/** How long the lobby's music takes to begin. */
const MUSIC: Milliseconds = 3000;

/** MB of textures, letters and decoded sound in the lobby after all games, from a client that runs from its sources. */
export async function memoryAfterGames({ start }: Client): Promise<number> {
  const player = await start('', {}, COUNT_TEXTURES);
  await enter(player);
  const { page } = player;
  const tables = new Map(
    games.flatMap(({ scene, cls, tile }) => (scene && !tile?.isClosed ? [[scene, cls]] : [])),
  );
  for (const [scene, cls] of tables) {
    await page.evaluate(`import('/src/Game/client/global/heldRooms.ts').then((m) => m.openTable(${cls}))`);
    await player.scene(scene);
    await page.waitForTimeout(2000);
  }
  await page.evaluate("import('/src/engine/index.ts').then((m) => m.assets.openScene('Lobby'))");
  await player.scene('Lobby');
  await player.see('LobbyView');
  await page.waitForTimeout(MUSIC);
  const size = (await page.evaluate<number>('textureBytes()')) + (await soundBytes(page));
  await page.close();
  return size / 1024 ** 2;
}

/** Notes the size of each texture that the page has on the graphics chip. */
const COUNT_TEXTURES = `(() => {
  const { prototype } = WebGL2RenderingContext;
  const { texImage2D, deleteTexture, generateMipmap } = prototype;
  const sizes = new Map();
  const bound = (gl) => gl.getParameter(gl.TEXTURE_BINDING_2D);
  prototype.texImage2D = function (...how) {
    texImage2D.apply(this, how);
    const { width, height } = how.length > 6 ? { width: how[3], height: how[4] } : how[5];
    if (how[0] === this.TEXTURE_2D) sizes.set(bound(this), width * height * 4);
  };
  prototype.generateMipmap = function (target) {
    generateMipmap.call(this, target);
    sizes.set(bound(this), (sizes.get(bound(this)) * 4) / 3);
  };
  prototype.deleteTexture = function (texture) {
    deleteTexture.call(this, texture);
    sizes.delete(texture);
  };
  window.textureBytes = () => [...sizes.values()].reduce((sum, size) => sum + size, 0);
})()`;

async function soundBytes(page: Page): Promise<number> {
  const session = await page.context().newCDPSession(page);
  const { result } = await session.send('Runtime.evaluate', { expression: 'AudioBuffer.prototype' });
  const { objects } = await session.send('Runtime.queryObjects', {
    prototypeObjectId: result.objectId ?? '',
  });
  const sum = await session.send('Runtime.callFunctionOn', {
    objectId: objects.objectId ?? '',
    functionDeclaration: `function () {
      return this.reduce((sum, { length, numberOfChannels }) => sum + length * numberOfChannels * 4, 0);
    }`,
    returnByValue: true,
  });
  await session.detach();
  return Number(sum.result.value);
}

async function enter(player: Player): Promise<void> {
  await player.press('Toggle');
  await player.press('Play as Guest');
  await player.see('LobbyView');
}
