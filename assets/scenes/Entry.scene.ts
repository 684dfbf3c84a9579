import { script } from '#engine';
import { everywhere, group, progressBar, text } from '#kit';
import { LaunchScene } from '#src/Game/client/logic/LaunchScene';
import { ServerConfig } from '#src/Game/client/logic/ServerConfig';
import { startScene } from './start';

export default () =>
  startScene((layers) => {
    const LoadingBar = progressBar(0, { name: 'LoadingBar', active: false });
    const ProgressLab = text('label', '', { name: 'ProgressLab', active: false });
    const update = group('UpDataNode', everywhere(), LoadingBar, ProgressLab);
    // has to load before `ServerConfig`, which starts it
    script(update, LaunchScene, layers);
    return script(update, ServerConfig, { LoadingBar, ProgressLab });
  });
