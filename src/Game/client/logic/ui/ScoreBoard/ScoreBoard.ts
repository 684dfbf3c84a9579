import type { Label } from '#engine';
import { GameWindow } from '#src/Game/client/component/pop/GameWindow';
import type { RoomModel } from '#src/Game/client/model/RoomModel';
import { user } from '#src/Game/client/model/user';
import type { ListView as Rows } from '#src/Game/fromework/component/listView/ListView';
import { ellipsisString } from '#src/Game/fromework/global/TStr';
import { nameRoom, roomTitle } from '../roomTitle';

/** The points of a player in one deal; below 0 the player was out. */
export interface Cell {
  /** The column's heading. */
  readonly name: string;
  readonly score: number;
}

const NAME_LENGTH = 12;
const OWN = 0xfdb400;
const OTHER = 0xdcdcdc;

/** The points of a pool or deals table, deal by deal, with a column for each player. */
export class ScoreBoard extends GameWindow<'ScoreBoard'> {
  Title!: Label;
  PlayName!: Label;
  Facts!: Label;
  ListView!: Rows;
  UserNames!: Label[];
  TotalScores!: Label[];

  private onClose: (() => void) | undefined;

  show(model: RoomModel, onClose?: () => void): void {
    this.onClose = onClose;
    this.Title.text = roomTitle('', model);
    nameRoom(this, model);

    const { head, body } = model.scoreBoardData;
    const rows = body.map((scores) => scores.map((score, i) => toCell(head[i], score)));
    const totals = addUp(rows);
    const columns = Math.max(head.length, totals.length);
    spread(this.UserNames, columns);
    spread(this.TotalScores, columns);
    for (const [i, label] of this.UserNames.entries()) {
      label.text = ellipsisString(head[i] ?? '', NAME_LENGTH);
      label.node.color = colorOf(head[i]);
    }
    for (const [i, label] of this.TotalScores.entries()) {
      label.text = totals[i];
      label.node.color = colorOf(head[i]);
    }
    this.ListView.datas = rows;
  }

  close(): void {
    const { onClose } = this;
    this.onClose = undefined;
    this.node.destroy();
    onClose?.();
  }
  onCloseBtnClicked(): void {
    this.close();
  }
}

/** The player's own column stands out. */
export const colorOf = (name: string | undefined): number => (name === user.name ? OWN : OTHER);

/** Places the first labels side by side over the width of their parent. */
export function spread(labels: readonly Label[], count: number): void {
  for (const [i, { node }] of labels.entries()) {
    node.active = i < count;
    if (node.active) node.x = ((i + 0.5) / count - 0.5) * (node.parent?.width ?? 0);
  }
}

const toCell = (name: string | undefined, score: number | string): Cell => ({
  name: name ?? '',
  score: Number.parseFloat(String(score)) || 0,
});

function addUp(rows: readonly (readonly Cell[])[]): number[] {
  const totals: number[] = [];
  for (const row of rows) for (const [i, { score }] of row.entries()) totals[i] = (totals[i] ?? 0) + score;
  return totals;
}
