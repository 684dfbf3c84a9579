import { scenes } from '#engine';
import { NumericLabel } from '#src/Game/client/component/NumericLabel';
import { Scene } from '#src/Game/client/global/enum/game/Const';
import { followed, type Screens, scene } from '../ways';

const login = scene(Scene.Login, 'Promises');

export default {
  login,
  keypad: followed(login, () => scenes.current.getBelow(NumericLabel)?.showEditor()),
} satisfies Screens;
