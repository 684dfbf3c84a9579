import { Align, Button, handler, script } from '#engine';
import { group, picture, pressable } from '#kit';
import { GameEmoji } from '#src/Game/client/logic/game/GameEmoji';

/** In the order of the numbers by which the service knows these things. */
const PICTURES = [
  'thrown/egg',
  'thrown/tomato',
  'thrown/bomb',
  'thrown/slipper',
  'thrown/rose',
  'thrown/brick',
  'chip/rupee',
  'thrown/pot',
  'thrown/heart',
];
const STEP = 74;

export default () => {
  const picker = new GameEmoji();
  const things = PICTURES.map((path, i) => {
    const at = { x: ((i % 3) - 1) * STEP, y: (1 - Math.floor(i / 3)) * STEP, width: 56, height: 56 };
    return pressable(picture(path, { name: 'Thing', ...at }), handler(picker, 'clickEmoji', String(i)));
  });
  const box = picture('ui/panel-plain', { y: -122, width: 240, height: 240 }, ...things);
  const panel = group('panel', {}, box);
  const root = group('Emoji', {}, panel);
  root.attach(Align, { to: 'view', left: 0, right: 0, top: 0, bottom: 0 });
  root.attach(Button, { clicks: [handler(picker, 'clickHideLayer')], isNotPlaySound: true, key: 'Escape' });
  return script(root, picker, { panel });
};
