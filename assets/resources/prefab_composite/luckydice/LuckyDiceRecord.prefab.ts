import { Prefab, script } from '#engine';
import { group, picture, text } from '#kit';
import { ResultItem } from '#src/Game/Composite/Common/Component/ResultItem';
import { CELL, LENGTH } from '#src/Game/Composite/Common/UI/RecordBoard';
import { LuckyDiceRecord } from '#src/Game/Composite/LuckyDice/Script/LuckyDiceRecord';
import { resultBoard } from '../common/results';

const count = new Prefab('Count', () => {
  const Points = text('number', '', { size: 24 });
  const Background = picture('diceGames/count', { width: 40, height: 48 }, Points);
  return script(Background, ResultItem, { Background, Points }).node;
});

export default () => {
  const ui = new LuckyDiceRecord();
  const { root, parts } = resultBoard('LuckyDiceRecord', ui, [], { item: count });
  const faces = [1, 2, 3, 4, 5, 6].map((number, row) =>
    picture(`diceGames/face${number}`, {
      x: CELL * (0.5 - LENGTH / 2),
      y: -CELL * (row + 0.5),
      width: 42,
      height: 44,
    }),
  );
  parts.BottomContent.add(group('Faces', {}, ...faces));
  return script(root, ui, parts);
};
