import { type Part, script } from '#engine';
import { everywhere, group, picture, progressBar, sceneRoot, text } from '#kit';
import { LaunchScene } from '#src/Game/client/logic/LaunchScene';
import { ServerConfig } from '#src/Game/client/logic/ServerConfig';
import { Fromework } from '#src/Game/fromework/Fromework';
import { Entry } from '#src/Shell/Script/Entry';

export default () => {
  const { canvas, Background, UILayer, TopLayer } = sceneRoot('login', ...brand());

  const lab = text('label', 'LOAD GAME RESOURCES 00%', { name: 'lab', y: 34 });
  const bar = picture('ui/progress-gold', { name: 'Bar', x: -1197 / 2, anchorX: 0, width: 20, height: 18 });
  const track = picture('ui/progress', { name: 'Track', width: 1205, height: 26 });
  const loading = group('Loading', { bottom: 40, width: 1205, height: 26, active: false }, track, bar, lab);

  const progress = progressBar(0, { name: 'LoadingBar', active: false });
  const percent = text('label', '', { name: 'ProgressLab', active: false });
  const update = group('UpDataNode', { ...everywhere(), active: false }, progress, percent);
  // loads before the component that starts it
  script(update, LaunchScene, { Background, UILayer, TopLayer });
  script(update, ServerConfig, { LoadingBar: progress, ProgressLab: percent });

  canvas.add(loading);
  canvas.add(update);
  script(canvas, Fromework, {});
  return script(canvas, Entry, { UpDataNode: update, Loading: loading, Bar: bar.node, lab });
};

const brand = (): Part[] => [
  picture('login/moon', { y: 130 }),
  picture('login/peacock', { y: 40 }),
  picture('login/logo', { y: -150 }),
];
