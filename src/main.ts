import { packaged } from '#assets/index';
import { assets, loop, scenes, usePorts } from '#engine';
import { Renderer } from './browser/draw/renderer';
import { loadFonts } from './browser/fonts';
import { runFrames, watchVisibility } from './browser/frames';
import { takeInput } from './browser/input';
import { patiently } from './browser/patience';
import { openPorts, type PageOptions } from './browser/ports';
import { Screen } from './browser/screen';
import { isDevelopment } from './deployment';
import { Alert } from './Game/client/component/pop/Alert';
import { isInHindi } from './Game/client/model/LanguageModel';

const parameters = new URLSearchParams(location.search);
/** ?phone=ios, none or page, ?country=310, ?referrer=none and ?scene=Gallery. */
const flags = isDevelopment ? parameters : new URLSearchParams();

const START = 'Entry';

const PHONES: Readonly<Record<string, PageOptions['phone']>> = { ios: 'ios', none: 'none', page: 'page' };

async function start(): Promise<void> {
  const fonts = loadFonts();
  const screen = new Screen();
  const renderer = new Renderer();
  const [ports] = await Promise.all([
    openPorts(screen, renderer.images, {
      phone: PHONES[flags.get('phone') ?? ''] ?? (isDevelopment ? 'android' : 'page'),
      referrer: flags.get('referrer') === 'none' ? null : 'organic',
      // the share page hands it on in the address
      copied: parameters.get('spread_encrypt') ?? undefined,
      country: flags.has('country') ? Number(flags.get('country')) : undefined,
    }),
    renderer.start(screen.canvas),
    fonts,
  ]);
  usePorts(ports);
  // the scenes for developers show both languages
  if (isInHindi() || flags.has('scene')) await ports.text.loadHindi();
  // for the console and for tools: the simulated phone, and what is on the screen
  Object.assign(globalThis, { phone: ports.native, scenes });

  loop.on('draw', () => renderer.draw(screen.pixels));
  takeInput(screen);
  watchVisibility();
  assets.use({
    prefab: (path) => patiently(() => packaged.prefab(path)),
    scene: (name) => patiently(() => packaged.scene(name)),
    bundle: (name, isAhead) => (isAhead ? packaged.bundle(name) : patiently(() => packaged.bundle(name))),
  });
  assets.openScene(flags.get('scene') ?? START, () => shareLogo(renderer));
  runFrames();
}

/** The first scene shows the page's own logo, until another scene is there; an alert hides it. */
function shareLogo(renderer: Renderer): void {
  const logo = document.querySelector<SVGElement>('.logo');
  const end = loop.on('draw', () => {
    const { current } = scenes;
    logo?.style.setProperty('visibility', current.getBelow(Alert) ? 'hidden' : 'visible');
    if (current.name === START || !renderer.isCurrent) return;
    end();
    logo?.remove();
  });
}

start().catch((error: unknown) => {
  console.error(error);
  document.body.classList.add('failed');
});
