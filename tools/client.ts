import type { BrowserContextOptions, Page } from 'playwright-core';
import { games } from '#src/Game/client/global/games';
import { packagedClient } from '../standin/client';
import { createService, type Service, type ServiceOptions } from '../standin/service';
import { launchChromium } from './chromium';
import { find, reveal } from './eyes';
import { serveSources } from './pages';

const SIZE = { width: 1280, height: 720 };

/** The packaged client with the stand-in service, in a browser. */
export interface Client {
  readonly service: Service;
  /** Starts it on a phone of its own; `query`: '?phone=ios'; `script` runs in the page before it. */
  start(query?: string, options?: BrowserContextOptions, script?: string): Promise<Player>;
  close(): Promise<void>;
}

interface ClientOptions extends Pick<ServiceOptions, 'clock' | 'onRequest'> {
  /** Draws as many frames as it can, for measuring. By default fewer, since there is no graphics chip. */
  readonly allFrames?: boolean;
}
const PAUSE = 40;
/** Also lets tools leave the page, which then draws nothing, and skip the time until they come back. */
const FEWER_FRAMES = `(() => {
  const next = requestAnimationFrame;
  const now = performance.now.bind(performance);
  const date = Date.now;
  let passed = 0;
  performance.now = () => now() + passed;
  Date.now = () => date() + passed;
  window.requestAnimationFrame = function ask(step) {
    setTimeout(() => (document.hidden ? ask(step) : next((time) => step(time + passed))), ${PAUSE});
  };
  window.passOver = (milliseconds) => { passed += milliseconds; };
  window.showPage = (shown) => {
    Object.defineProperty(document, 'hidden', { value: !shown, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  };
})()`;

/** If `dist` is null, the client runs from its sources, whose modules tools can import in the page. */
export async function openClient(
  dist: string | null = 'dist',
  { allFrames, ...options }: ClientOptions = {},
): Promise<Client> {
  const sources = dist === null ? await serveSources({ middlewareMode: true }) : null;
  const client = sources ? { client: sources.middlewares } : packagedClient(dist ?? '');
  const service = createService({ ...client, log: () => {}, ...options });
  const address = await service.listen(0);
  const browser = await launchChromium();
  return {
    service,
    async start(query = '', options = {}, script = '') {
      const page = await browser.newPage({ viewport: SIZE, ...options });
      if (!allFrames) await page.addInitScript(FEWER_FRAMES);
      if (script) await page.addInitScript(script);
      const player = new Player(page);
      await page.goto(`${address}/${query}`);
      return player;
    },
    async close() {
      await browser.close();
      await service.close();
      await sources?.close();
    },
  };
}

/** Where something is on the page, looked for in the client's own tree. */
const FIND = (what: string) => `(() => {
  // over what has still to be drawn
  if (document.querySelector('.logo')?.style.visibility === 'visible') return null;
  const found = globalThis.scenes && (${find})(scenes.stage, ${JSON.stringify(what)});
  if (!found) return null;
  const canvas = document.querySelector('canvas').getBoundingClientRect();
  const scale = canvas.height / 720;
  return { x: canvas.left + found.x * scale, y: canvas.bottom - found.y * scale };
})()`;

/** Whether the game behind a tile of the lobby is on the phone. */
const HAS = (tile: string) => {
  const bundle = games.find((game) => game.tile?.name === tile)?.bundle;
  return `Object.keys(localStorage).some((key) => key.includes('${bundle}_'))`;
};
/** How long a tile ignores further taps, with time to spare. */
const TILE_REST = 1000;
/** Something that has opened comes to rest within this many frames, however long a busy machine takes. */
const RESTING = 15;

/** Plays the client by what is on the screen: a text, a picture or the name of a node. */
export class Player {
  /** Errors that nobody caught. */
  readonly crashes: string[] = [];
  /** Error lines in the page's console. */
  readonly complaints: string[] = [];

  constructor(readonly page: Page) {
    page.on('pageerror', (error) => this.crashes.push(String(error)));
    page.on('console', (message) => {
      if (message.type() === 'error') this.complaints.push(message.text());
    });
  }

  /** Waits until it is there, and returns its place. */
  see(what: string): Promise<{ x: number; y: number }> {
    return this.waitFor(`"${what}"`, FIND(what));
  }
  scene(name: string): Promise<unknown> {
    return this.waitFor(`the scene "${name}"`, `globalThis.scenes?.current.name === '${name}'`);
  }
  /** Taps it once it has stopped moving. */
  async press(what: string): Promise<void> {
    let at = await this.see(what);
    for (let last = { x: -1, y: -1 }; at.x !== last.x || at.y !== last.y; at = await this.see(what)) {
      last = at;
      await this.page.waitForTimeout(100);
    }
    await this.page.mouse.click(at.x, at.y);
  }
  /** Scrolls to the node of this name. */
  async reveal(name: string): Promise<void> {
    await this.waitFor(`"${name}"`, `(${reveal})(scenes.stage, ${JSON.stringify(name)})`);
  }
  /** Taps the game's tile; if the lobby had yet to fetch the game, it takes a second tap. */
  async openGame(tile: string): Promise<void> {
    await this.reveal(tile);
    const isFetched = await this.page.evaluate<boolean>(HAS(tile));
    await this.press(tile);
    if (isFetched) return;
    await this.see('Download completed');
    await this.page.waitForTimeout(TILE_REST);
    await this.press(tile);
  }
  /** Waits until the lobby has fetched the game. */
  async fetched(tile: string): Promise<void> {
    await this.waitFor(`the game behind "${tile}"`, HAS(tile));
  }
  async type(what: string, text: string): Promise<void> {
    await this.press(what);
    await this.page.keyboard.type(text);
    await this.page.keyboard.press('Enter');
  }
  /** Saves what is on the screen once it has come to rest. */
  async shoot(file: string): Promise<void> {
    await this.page.evaluate(`new Promise((done) => {
      let left = ${RESTING};
      const count = () => (left-- > 0 ? requestAnimationFrame(count) : done());
      count();
    })`);
    await this.page.screenshot({ path: file });
  }

  /** Waits until an expression is true in the page. */
  async waitFor<T>(what: string, condition: string): Promise<T> {
    try {
      const found = await this.page.waitForFunction<T>(condition);
      return await found.jsonValue();
    } catch (cause) {
      throw new Error(`${what} never came`, { cause });
    }
  }
}
