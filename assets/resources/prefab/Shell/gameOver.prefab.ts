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
} from '../../prefab_composite/ludo/parts/result';

export default () => {
  const score = playerScore();
  score.node.color = color.win;
  const List = column(
    { gap: ROW_GAP, y: ROWS_TOP, anchorY: 1 },
    listRow('plain', rowSize, playerName(-374), score),
  );
  const { root } = resultPanel('gameOver', [List]);
  return script(root, ShellGameOver, { List });
};
