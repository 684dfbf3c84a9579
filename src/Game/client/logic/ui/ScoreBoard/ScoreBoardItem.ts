import type { Label } from '#engine';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { FadingRow } from '#src/Game/fromework/component/listView/FadingRow';
import { type Cell, colorOf, spread } from './ScoreBoard';

/** The points of one deal. */
export class ScoreBoardItem extends FadingRow {
  Title!: Label;
  Scores!: Label[];

  onItemInitCallFunc(cells: readonly Cell[], index: number): void {
    this.Title.text = index + 1;
    spread(this.Scores, cells.length);
    for (const [i, { name, score }] of cells.entries()) {
      const label = this.Scores[i];
      if (!label) return;
      label.text = score < 0 ? LanguageModel.getString('GAME_USER_STATE_OUT') : score;
      label.node.color = colorOf(name);
    }
  }
}
