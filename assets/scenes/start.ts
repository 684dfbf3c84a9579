import { nodeOf, type Part, script } from '#engine';
import { group, picture, sceneRoot, text } from '#kit';
import { Fromework } from '#src/Game/fromework/Fromework';
import { Entry } from '#src/Shell/Script/Entry';

type Layers = Omit<ReturnType<typeof sceneRoot>, 'canvas'>;

/**
 * The scene with which the client starts, while the page shows its logo. What `launch` makes is switched on
 * when `Entry` opens the online client.
 */
export function startScene(launch: (layers: Layers) => Part): Part {
  const { canvas, ...layers } = sceneRoot('login');
  const lab = text('label', 'LOAD GAME RESOURCES 00%', { name: 'lab', y: 34 });
  const bar = picture('ui/progress-gold', { name: 'Bar', x: -1197 / 2, anchorX: 0, width: 20, height: 18 });
  const track = picture('ui/progress', { name: 'Track', width: 1205, height: 26 });
  const loading = group('Loading', { bottom: 40, width: 1205, height: 26, active: false }, track, bar, lab);
  const update = nodeOf(launch(layers));
  update.active = false;

  canvas.add(loading);
  canvas.add(update);
  script(canvas, Fromework, {});
  return script(canvas, Entry, { UpDataNode: update, Loading: loading, Bar: bar.node, lab });
}
