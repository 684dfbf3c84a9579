import { handler, script } from '#engine';
import { color, listRow, picture, text } from '#kit';
import { GameOverItem, LuDoGameOver } from '#src/Game/Ludo/LuDoGameOver';
import {
  playerName,
  playerScore,
  ROW_GAP,
  ROWS_TOP,
  resultPanel,
  rowSize,
  winnerMarks,
} from './parts/result';

export default () => {
  const ui = new LuDoGameOver();
  const items = [0, 1, 2, 3].map(item);
  const { root, ...buttons } = resultPanel(
    'gameOver',
    items,
    handler(ui, 'onTouchToLobby'),
    handler(ui, 'onTouchContinue'),
  );
  return script(root, ui, { items, ...buttons });
};

const rowAt = (place: number): number => ROWS_TOP - rowSize.height / 2 - place * (rowSize.height + ROW_GAP);
function item(place: number): GameOverItem {
  const { WinnerIcon, WIN } = winnerMarks();
  const User_Name = playerName(-314);
  const User_Source = playerScore();
  const User_Vip = text('label', '', {
    x: 374,
    y: -20,
    size: 22,
    align: 'right',
    color: color.money,
    active: false,
  });
  const made = listRow(
    place % 2 ? 'other' : 'plain',
    { name: `GameOverItem${place}`, y: rowAt(place), ...rowSize, active: false },
    WinnerIcon,
    picture(`ludo/medal${place + 1}`, { x: -357 }),
    User_Name,
    WIN,
    User_Source,
    User_Vip,
  );
  return script(made, GameOverItem, { User_Name, User_Source, User_Vip, WIN, WinnerIcon });
}
