import { handler, script } from '#engine';
import { popUp } from '#kit';
import { Seting } from '#src/Game/Ludo/Seting';
import { soundPanel } from './parts/sound';

export default () => {
  const ui = new Seting();
  const { root, parts } = soundPanel(false, handler(ui, 'onSoundClicked'), handler(ui, 'onCloseClicked'));
  return script(popUp('Seting', {}, root), ui, parts);
};
