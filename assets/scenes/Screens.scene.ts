import { script } from '#engine';
import { group } from '#kit';
import { ScreensLaunch } from '#src/screens/ScreensLaunch';
import { startScene } from './start';

/** For developers: opens any screen, for a guest and in both money modes. */
export default () => startScene((layers) => script(group('UpDataNode'), ScreensLaunch, layers));
