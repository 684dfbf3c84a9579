import { packaged } from '#assets/index';
import { assets, loop, scenes, usePorts } from '#engine';
import { Renderer } from './browser/draw/renderer';
import { loadFonts } from './browser/fonts';
import { runFrames, watchVisibility } from './browser/frames';
import { takeInput } from './browser/input';
import { openPorts, type PageOptions } from './browser/ports';
import { Screen } from './browser/screen';

/** ?phone=ios or none, ?referrer=none and ?scene=Gallery are for developers. */
const flags = new URLSearchParams(location.search);

const SYSTEMS: Readonly<Record<string, PageOptions['system']>> = { ios: 'ios', none: 'browser' };

async function start(): Promise<void> {
  const screen = new Screen();
  const [renderer] = await Promise.all([Renderer.on(screen.canvas), loadFonts()]);
  const ports = await openPorts(screen, renderer.images, {
    system: SYSTEMS[flags.get('phone') ?? ''] ?? 'android',
    referrer: flags.get('referrer') === 'none' ? null : 'organic',
  });
  usePorts(ports);
  // for the console and for tools: a phone that can ring, and what is on the screen
  Object.assign(globalThis, { phone: ports.native, scenes });

  loop.on('draw', () => renderer.draw(screen.pixels));
  takeInput(screen);
  watchVisibility();
  assets.use(packaged);
  assets.openScene(flags.get('scene') ?? 'Entry');
  runFrames();
}

start().catch((error: unknown) => {
  console.error(error);
  document.body.textContent = 'Morvelle cannot start in this browser.';
});
