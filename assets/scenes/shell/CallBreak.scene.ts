import { handler, script } from '#engine';
import { color, everywhere, group, lang, picture, pill, roundButton, sceneRoot } from '#kit';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { CallBreak, PLACES } from '#src/Shell/Script/Common/CallBreak';
import { RIVALS } from '#src/Shell/Script/Common/names';
import { cardPrefab } from './card';
import { seatOf } from './seat';

/** The seats of the computer players, from the player's left. */
const SEATS = [
  { x: -562, y: 73 },
  { x: 235, y: 280 },
  { x: 562, y: 73 },
];

export default () => {
  const ui = new CallBreak();
  const layer = (name: string) => group(name, everywhere());
  const PlayerCards = [0, 1, 2, 3].map((seat) => layer(`PlayerCard${seat}`));
  const PutCard = layer('PutCard');
  const CardNode = layer('CardNode');
  const { node: Arrow } = picture('glyph/down', {
    name: 'Arrow',
    width: 64,
    height: 64,
    color: color.gold,
    active: false,
  });
  const rivals = SEATS.map((at, i) => {
    const { root, name } = seatOf(at, 2 * i + 3);
    name.text = RIVALS[i];
    return root;
  });
  const own = seatOf({ left: 12, bottom: 4 }, 1);
  own.name.text = LanguageModel.getString('SHELL_YOU');
  const { canvas } = sceneRoot(
    picture('shell/table-blue'),
    ...PLACES.map(({ trick, angle }) => picture('shell/place', { ...trick, angle, width: 69, height: 96 })),
    ...rivals,
    own.root,
    CardNode,
    PutCard,
    ...PlayerCards,
    Arrow,
    roundButton('red', 'close', {
      name: 'Exit',
      left: 24,
      top: 20,
      taps: handler(ui, 'onExitClick'),
      key: 'Escape',
    }),
    pill('name', lang('SHELL_CALL_BREAK'), { left: 88, top: 25 }),
  );
  return script(canvas, ui, {
    Prefab_Card: cardPrefab(),
    CardNode,
    PlayerCards,
    PutCard,
    Arrow,
  });
};
