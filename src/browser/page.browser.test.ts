import type { Page } from 'playwright-core';
import sharp from 'sharp';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { callIn, openPages, type Pages } from '#tools/pages';

let pages: Pages;
let page: Page;
const run = <T>(name: string, ...args: readonly unknown[]): Promise<T> =>
  callIn<T>(page, '/src/browser/trial.page.ts', name, ...args);

beforeAll(async () => {
  pages = await openPages();
  // half the size of the game's screens, with a bar of 90 pixels above and below
  page = await pages.blank({ viewport: { width: 640, height: 540 } });
});
afterAll(() => pages.close());

it('reports touches in the coordinates of the game, whatever the size of the page', async () => {
  await run('showNode', { x: 200, y: 100, width: 100, height: 100 });
  await page.mouse.move(100, 400);
  await page.mouse.down();
  await page.mouse.move(400, 300);
  await page.mouse.up();
  expect(await run('listen')).toEqual(['touch-start 200 100', 'touch-move 800 300', 'touch-end 800 300']);
});

it('lays a text field over the canvas until it is left', async () => {
  await run('openField', { x: 200, y: 100, width: 200, height: 40 });
  await page.keyboard.type('bcd');
  await page.mouse.click(10, 100);
  expect(await run('listen')).toEqual(['changed ab', 'changed abc', 'ended false']);
  expect(await page.locator('.field').count()).toBe(0);
});

it('types in letters so large that no phone zooms in, and lifts the field above a keyboard', async () => {
  const canvas = page.locator('canvas');
  const before = await canvas.boundingBox();
  await run('openField', { x: 200, y: 100, width: 200, height: 40 });
  const field = page.locator('.field');
  expect(await field.evaluate((element) => getComputedStyle(element).fontSize)).toBe('16px');
  const box = Object.values((await field.boundingBox()) ?? {}).map(Math.round);
  expect(box).toEqual([100, 380, 100, 20]);
  await page.setViewportSize({ width: 640, height: 200 });
  await expect
    .poll(async () => Object.values((await field.boundingBox()) ?? {}).map(Math.round))
    .toEqual([100, 172, 100, 20]);
  expect(await canvas.boundingBox()).toMatchObject({ width: before?.width, height: before?.height });
  await page.keyboard.press('Enter');
  await expect.poll(async () => (await canvas.boundingBox())?.height).toBe(200);
  await page.setViewportSize({ width: 640, height: 540 });
  await expect.poll(() => canvas.boundingBox()).toEqual(before);
  await run('listen');
});

it('plays sounds to their end, and music until it is stopped', async () => {
  await run('playSound', true);
  await page.mouse.click(10, 10);
  await run('playSound', false);
  await expect.poll(() => run('listen')).toEqual(['silence']);
  await page.waitForTimeout(300);
  await run('stopMusic');
  expect(await run('listen')).toEqual([]);
});

it('takes messages only from the page in the web view', async () => {
  await run('openWeb', `${pages.address}blank`);
  await page.frameLocator('iframe').locator('html').waitFor({ state: 'attached' });
  await page.evaluate("postMessage('pay://from-outside', '*')");
  await page.frames()[1]?.evaluate("parent.postMessage('pay://done', '*')");
  const all: string[] = [];
  await expect.poll(async () => all.push(...(await run<string[]>('listen')))).toBe(3);
  expect(all).toEqual(['loading', 'loaded', 'pay://done']);
});

it('leaves the game in sight beside a web page that is longer than its frame', async () => {
  await page.evaluate(`{
    const gl = document.querySelector('canvas').getContext('webgl2', { preserveDrawingBuffer: true });
    gl.clearColor(0, 0, 1, 1);
    gl.clear(gl.COLOR_BUFFER_BIT);
  }`);
  await run('openWeb', `${pages.address}blank`);
  const content = page.frameLocator('iframe').locator('html');
  await content.evaluate((html) => html.setAttribute('style', 'height: 5000px; background: #00f'));
  const colorAt = async (left: number, top: number) => {
    // taken from a screenshot of the whole page: one of a part is right even if the page isn't
    const pixel = sharp(await page.screenshot()).extract({ left, top, width: 1, height: 1 });
    return [...(await pixel.removeAlpha().raw().toBuffer())];
  };
  await expect.poll(() => colorAt(100, 400)).toEqual([0, 0, 255]);
  expect(await colorAt(100, 150)).toEqual([0, 0, 255]);
  await run('listen');
});

it.each(['javascript:alert(1)', 'data:text/html,x', 'file:///etc/passwd'])('opens no %s', async (url) => {
  await run('openWeb', url);
  expect(await run('listen')).toEqual(['error']);
});

it("treats a key, or the browser's back button, as a tap on the button that names it", async () => {
  await run('showButtons', 'Enter', 'Escape');
  await page.keyboard.press('Enter');
  await page.keyboard.press('Escape');
  await page.mouse.click(500, 200);
  await page.goBack();
  await page.goBack();
  expect(await run('listen')).toEqual(['Escape', 'Escape', 'Escape', 'Escape']);
});

it('keeps two entries in the history for the back button, and none once there is nothing to close', async () => {
  const steps = () => page.evaluate<number | null>('history.state');
  await page.mouse.click(500, 200);
  expect(await steps()).toBe(2);
  await page.goBack();
  await expect.poll(steps).toBe(2);
  // the button that Escape would tap lies under another one
  await run('showButtons', 'Escape', 'Enter');
  await page.goBack();
  await expect.poll(steps).toBe(2);
  await run('showButtons');
  await page.goBack();
  await expect.poll(steps).toBeNull();
  await run('listen');
});

it('keeps credentials over a restart, and nobody can read them', async () => {
  expect(await run('hide', 'login', 'my secret')).not.toContain('secret');
  expect(await run('reveal', 'login')).toBe('my secret');
});

it('tells a missing file from one that a new version has replaced', async () => {
  const load = (name: string) => void run('load', `/gone/${name}`).catch(() => {});
  const heard: string[] = [];
  const hear = async () => heard.push(...(await run<string[]>('listen')));
  await page.route('**/gone/*', (route) => route.fulfill({ status: 404, body: 'none' }));
  load('cards.webp');
  await expect.poll(hear).toBe(1);
  // many servers answer like this when a file is missing
  await page.route('**/gone/*', (route) =>
    route.fulfill({ contentType: 'text/html', body: '<p>Not here</p>' }),
  );
  load('cards.webp');
  await expect.poll(hear).toBe(2);
  const body = '<!doctype html><script type="module" src="/start-2.js"></script>';
  await page.route('**/blank', (route) => route.fulfill({ contentType: 'text/html', body }));
  load('cards.webp');
  load('table.js');
  await expect.poll(hear).toBe(4);
  expect(heard).toEqual(['missing', 'missing', 'replaced', 'replaced']);
  await page.unroute('**/blank');
});

it('waits for the network before the page loads anew', async () => {
  await page.context().setOffline(true);
  await run('restart');
  const hasHint = () => page.locator('body.offline').count();
  await expect.poll(hasHint).toBe(1);
  await page.context().setOffline(false);
  // the page looks for the network once a second
  await expect.poll(hasHint, { timeout: 10_000 }).toBe(0);
});

it('asks again for code that does not arrive, and waits longer each time', async () => {
  const stuck = await pages.blank();
  await stuck.clock.install();
  let starts = 0;
  await stuck.route('**/src/main.ts*', () => void starts++);
  /** Resolves when the page has asked for its code and its own script has run. */
  const again = async () => {
    await stuck.waitForRequest('**/src/main.ts*');
    await expect.poll(() => stuck.evaluate('document.readyState')).toBe('interactive');
  };
  await Promise.all([again(), stuck.goto(pages.address, { waitUntil: 'commit' })]);
  await Promise.all([again(), stuck.clock.fastForward(30_000)]);
  await stuck.clock.fastForward(59_000);
  expect(starts).toBe(2);
  await Promise.all([again(), stuck.clock.fastForward(1000)]);
  await stuck.close();
});

it('waits half a minute at most before it asks again for code that has failed', async () => {
  const stuck = await pages.blank();
  await stuck.evaluate("sessionStorage.setItem('tries', 20)");
  await stuck.clock.install();
  let starts = 0;
  await stuck.route('**/src/main.ts*', (route) => {
    starts++;
    return route.abort();
  });
  await stuck.goto(pages.address);
  await stuck.clock.fastForward(29_000);
  expect(starts).toBe(1);
  await Promise.all([stuck.waitForRequest('**/src/main.ts*'), stuck.clock.fastForward(1000)]);
  await stuck.close();
});

it('asks for failed code again once the network is back, and then forgets the failures', async () => {
  const stuck = await pages.blank();
  await stuck.clock.install();
  await stuck.route('**/src/main.ts*', (route) => route.abort());
  await stuck.goto(pages.address);
  await stuck.context().setOffline(true);
  await stuck.clock.fastForward(1000);
  expect(await stuck.locator('body.offline').count()).toBe(1);
  await stuck.context().setOffline(false);
  const body = "document.body.append(document.createElement('canvas'))";
  await stuck.route('**/src/main.ts*', (route) => route.fulfill({ contentType: 'text/javascript', body }));
  await Promise.all([stuck.waitForEvent('load'), stuck.clock.fastForward(1000)]);
  const tries = () => stuck.evaluate("sessionStorage.getItem('tries')");
  expect(await tries()).toBe('1');
  await stuck.clock.fastForward(60_000);
  expect(await tries()).toBeNull();
  await stuck.close();
});
