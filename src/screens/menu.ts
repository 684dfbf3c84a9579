import { handler, type Node, script } from '#engine';
import { button, grid, group, list, sceneRoot, segment, segments, text, topBar } from '#kit';
import { allScreens } from './all';
import { ScreensMenu } from './ScreensMenu';

const WIDTH = 1200;

/** The list of all screens, by feature. */
export function screensMenu(): Node {
  const ui = new ScreensMenu();
  const Menu = group(
    'Menu',
    {},
    list(
      { y: -44, width: WIDTH, height: 600, gap: 18 },
      ...Object.keys(allScreens).map((f) => feature(ui, f)),
    ),
    topBar(
      text('title', 'Screens', { left: 30, align: 'left' }),
      segments(
        { right: 320 },
        segment('Gold', { checked: true, taps: handler(ui, 'onMode', 'gold') }),
        segment('Cash', { taps: handler(ui, 'onMode', 'cash') }),
      ),
      segments(
        { right: 30 },
        segment('English', { checked: true, taps: handler(ui, 'onLanguage', 'en') }),
        segment('Hindi', { taps: handler(ui, 'onLanguage', 'hindi') }),
      ),
    ),
  );
  const { canvas, ...layers } = sceneRoot('lobby', Menu);
  script(canvas, ui, { ...layers, Menu });
  return canvas;
}

function feature(ui: ScreensMenu, name: string): Node {
  const buttons = Object.keys(allScreens[name] ?? {}).map((screen) =>
    button('blue', screen, { width: 240, height: 46, taps: handler(ui, 'onScreen', screen) }),
  );
  const names = grid({ x: 100, width: WIDTH - 200 }, ...buttons);
  return group(
    name,
    { width: WIDTH, height: names.height },
    text('label', name, { x: -WIDTH / 2, align: 'left' }),
    names,
  );
}
