import { script } from '#engine';
import { color, column, listRow } from '#kit';
import { ShellGameOver } from '#src/Shell/Script/Common/ShellGameOver';
import {
  playerName,
  playerScore,
  ROW_GAP,
  ROWS_TOP,
  resultPanel,
  rowSize,
  winnerMarks,
} from '../../prefab_composite/ludo/parts/result';

export default () => {
  const score = playerScore();
  score.node.color = color.win;
  const { WinnerIcon, WIN } = winnerMarks();
  const List = column(
    { gap: ROW_GAP, y: ROWS_TOP, anchorY: 1 },
    listRow('plain', rowSize, WinnerIcon, playerName(-374), WIN, score),
  );
  const { root } = resultPanel('gameOver', [List]);
  return script(root, ShellGameOver, { List });
};
