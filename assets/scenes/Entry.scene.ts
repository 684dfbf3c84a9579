import { node, script } from '#engine';
import { Fromework } from '#src/Game/fromework/Fromework';

export default () =>
  script(node('Canvas', {}, node('Background'), node('UILayer'), node('TopLayer')), Fromework, {});
