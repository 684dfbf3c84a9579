import { Prefab, script } from '#engine';
import { button, group, lang, picture, row, sceneRoot, seatShape } from '#kit';
import { CARD_WIDTH, DESK_CARD_SCALE } from '#src/Game/client/global/enum/game/Const';
import { GuideScene } from '#src/Game/client/logic/GuideScene';
import { Guide } from '#src/Game/client/logic/game/Guide';
import card from '../resources/prefab/component/Card.prefab';
import bar from '../resources/prefab/component/Group.prefab';

/** A rummy table for practice. */
export default () => {
  const back = () => picture('card/back', { scale: DESK_CARD_SCALE });
  const slot = (name: string, x: number) => picture('card/slot', { name, x, y: 102 }).node;
  const decks = {
    Dealer: group('Dealer', { x: -170, y: 102, active: false }, back()),
    CloseDeck: group('CloseDeck', { x: -170, y: 102 }, back()),
    OpenDeck: slot('OpenDeck', 0),
    FinishDeck: slot('FinishDeck', 170),
  };
  const heads = {
    SelfHead: seatShape({ x: -556, y: -290 }).root,
    OtherHead: seatShape({ y: 286 }).root,
  };
  const tool = (caption: string) => button('blue', lang(caption), { width: 170, height: 62 }).node;
  const buttons = {
    GroupBtn: tool('TABLE_BTN_GROUP'),
    DiscardBtn: tool('TABLE_BTN_DISCARD'),
    FinishBtn: tool('TABLE_FINISH'),
  };
  const Table = group('Table');
  const parts = { ...decks, ...heads, ...buttons, Table };
  const table = group(
    'Guide',
    {},
    ...Object.values(decks),
    ...Object.values(heads),
    Table,
    row({ y: -310 }, ...Object.values(buttons)),
  );
  script(table, Guide, {
    ...parts,
    Prefab_Card: new Prefab('Card', () => card(CARD_WIDTH)),
    Prefab_Group: new Prefab('Group', bar),
  });
  const { canvas, ...layers } = sceneRoot('table-green', table);
  return script(canvas, GuideScene, layers);
};
