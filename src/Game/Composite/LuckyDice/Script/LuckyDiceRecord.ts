import { LENGTH, RecordBoard } from '../../Common/UI/RecordBoard';
import { countLook } from './diceLook';
import { LuckyDiceModel } from './LuckyDiceModel';
import { luckyDice } from './luckyDice';

const FACES = [0, 1, 2, 3, 4, 5];

/** The history board, with a row for each face. The first column is left free for pictures of the faces. */
export class LuckyDiceRecord extends RecordBoard {
  protected readonly game = luckyDice;

  protected columns() {
    const rounds = LuckyDiceModel.Instance.declearHistory.getSimpleHistory(LENGTH - 1);
    const column = (round: (typeof rounds)[number]) =>
      FACES.map((face) => (round.getCount(face) ? countLook(round.getCount(face)) : null));
    return [[], ...rounds.map(column)];
  }
}
