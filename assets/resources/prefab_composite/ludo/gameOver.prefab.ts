import { handler, script } from '#engine';
import { color, lang, listRow, picture, text } from '#kit';
import { GameOverItem, LuDoGameOver } from '#src/Game/Ludo/LuDoGameOver';
import { playerName, playerScore, ROW_GAP, ROWS_TOP, resultPanel, rowSize } from './parts/result';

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
  const crown = picture('props/crown', { x: 34, width: 50, height: 50 });
  const WinnerIcon = picture('ui/row-picked', { name: 'WinnerIcon', ...rowSize }, crown).node;
  const User_Name = playerName(-314);
  const User_Source = playerScore();
  const User_Vip = text('caption', '', { x: 374, y: -20, align: 'right', color: color.money, active: false });
  const WIN = text('row', lang('LUDO_WINNER'), { name: 'WIN', x: 114, weight: 800, color: color.money });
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
