import { Prefab, script } from '#engine';
import { picture, text } from '#kit';
import { ResultItem } from '#src/Game/Composite/Common/Component/ResultItem';
import { cells } from '#src/Game/Composite/TeenPattiWar/Script/resultLook';

/** The result of a past round: who won, and with which hand. */
export const cell = new Prefab('Result', () => {
  const Points = text('number', '', { y: 1, size: 20, maxWidth: 43 });
  const Background = picture(cells[0], { width: 50, height: 46 }, Points);
  return script(Background, ResultItem, { Background, Points }).node;
});
