import { Component, type Node, type Prefab } from '#engine';
import { type ResultLook, resultItem } from '../Component/ResultItem';
import type { BettingGame } from '../Utils/BettingGame';
import { closeWindow } from '../Utils/GameWindow';
import type { RunHistory } from '../Utils/RoundHistory';

/** Of a cell. */
export const CELL = 54;
/** The most runs, and the most rounds of each. */
export const LENGTH = 18;

/** The history of a game: a column for each run of like results, from the left to the newest. */
export abstract class RecordBoard<Round> extends Component {
  /** As high as the longest run. */
  BottomContent!: Node;
  /** Its point is the upper left corner. */
  BottomRecordParent!: Node;
  BottomRecordItem!: Prefab;

  protected abstract readonly game: BettingGame;
  protected abstract readonly history: RunHistory<Round>;
  protected abstract look(round: Round): ResultLook;

  override onLoad(): void {
    this.refreshBottomRecord();
  }
  onCloseClicked(): void {
    closeWindow(this.game.history, this.node);
  }

  refreshBottomRecord(): void {
    const { BottomRecordParent: parent } = this;
    const runs = this.history.getComplexHistory(LENGTH);
    parent.destroyChildren();
    for (const [column, run] of runs.entries()) {
      for (const [row, round] of run.entries()) {
        const item = resultItem(this.BottomRecordItem, this.look(round));
        parent.add(Object.assign(item, { x: CELL * (column + 0.5), y: -CELL * (row + 0.5) }));
      }
    }
    this.BottomContent.height = CELL * Math.max(0, ...runs.map((run) => run.length));
  }
}

/** From 0 to 1, as whole percents. */
export const percent = (share: number): string => `${Math.round(100 * share)}%`;
