import { handler, script } from '#engine';
import { color, everywhere, group, head, picture, roundButton, sceneRoot } from '#kit';
import { CallBreak } from '#src/Shell/Script/Common/CallBreak';
import { cardPrefab } from './card';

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
  const { canvas } = sceneRoot(
    picture('shell/table-blue'),
    head(76, { x: -560, y: 73 }, 2),
    head(76, { x: 230, y: 300 }, 5),
    head(76, { x: 560, y: 73 }, 7),
    CardNode,
    PutCard,
    ...PlayerCards,
    Arrow,
    roundButton('red', 'close', { name: 'Exit', left: 24, top: 20, taps: handler(ui, 'onExitClick') }),
  );
  return script(canvas, ui, {
    Prefab_Card: cardPrefab(),
    CardNode,
    PlayerCards,
    PutCard,
    Arrow,
  });
};
