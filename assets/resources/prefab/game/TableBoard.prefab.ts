import { Prefab, script } from '#engine';
import { everywhere, group } from '#kit';
import { GroupHelper } from '#src/Game/client/global/GameHelper';
import { TableBoard } from '#src/Game/client/logic/game/TableBoard';
import card from '../component/Card.prefab';
import bar from '../component/Group.prefab';
import { bottomButtons } from './table/buttons';
import { bulb, offers, otherRooms, roomCorner, toolCorner } from './table/corners';
import { autoPlay, bonus, deckTips, newGroup, noticePanels, operationTips } from './table/hints';
import { closeDeck, dealer, finishDeck, openDeck } from './table/piles';
import { seats } from './table/seats';

export default () => {
  const board = new TableBoard();
  const piles = { CloseDeck: closeDeck(), OpenDeck: openDeck(), FinishDeck: finishDeck(), Dealer: dealer() };
  const deck = deckTips();
  const NewGroup = newGroup();
  const EmojiNode = group('Emoji');
  const Table = group('Table', {}, ...Object.values(piles), NewGroup, deck.DeckTips, EmojiNode);
  const Root = group('Root', everywhere());
  const PopLayer = group('PopLayer', everywhere());
  const { heads, score, points } = seats();
  const { foot, ...buttons } = bottomButtons(board);
  const room = roomCorner(board);
  const tools = toolCorner(board);
  const hints = bulb(board);
  const panels = noticePanels(board);
  const offered = offers();
  const prize = bonus();
  const OperationTips = operationTips();
  const AutoPlayNode = autoPlay(board);
  const Notices = group('Notices', everywhere(), panels.WaittingNode, panels.DeclareFail, AutoPlayNode);
  const root = group(
    'TableBoard',
    everywhere(),
    foot,
    Root,
    prize.BonusNode,
    heads,
    ...room.nodes,
    tools.node,
    ...Object.values(offered),
    ...otherRooms(),
    buttons.parts.HandButtons,
    Table,
    OperationTips,
    Notices,
    hints.button,
    hints.panel,
    PopLayer,
  );
  return script(root, board, {
    ...piles,
    ...deck,
    ...buttons.parts,
    ...room.parts,
    ...tools.parts,
    ...panels,
    ...offered,
    ...prize,
    Table,
    Root,
    PopLayer,
    EmojiNode,
    NewGroup,
    OperationTips,
    Notices,
    AutoPlayNode,
    HeadManager: heads,
    SequenceBulb: hints.panel,
    Room_Score_Lab: score,
    Room_Wallet_Node: [room.money, room.practice, points],
    Prefab_Card: new Prefab('Card', () => card(GroupHelper.CardWidth())),
    Prefab_Group: new Prefab('Group', bar),
  });
};
