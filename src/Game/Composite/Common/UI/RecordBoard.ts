import type { Label, Node, Prefab } from '#engine';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { Listener } from '#src/Game/fromework/component/Listener';
import { type ResultLook, resultItem } from '../Component/ResultItem';
import type { BettingGame } from '../Utils/BettingGame';
import { closeWindow } from '../Utils/GameWindow';
import type { RunHistory } from '../Utils/RoundHistory';

/** Width and height of a cell. */
export const CELL = 54;
/** The largest number of columns, and of rounds in a column. */
export const LENGTH = 18;

/** The history of a game in cells, the newest at the right. */
export abstract class RecordBoard extends Listener {
  /** As high as the longest column. */
  BottomContent!: Node;
  /** Holds the cells. Its origin is their upper left corner. */
  BottomRecordParent!: Node;
  BottomRecordItem!: Prefab;

  /** The board may have been opened before the room has sent its history. */
  protected override readonly events: Readonly<Record<string, () => void>> = {
    [GameEvent.S2C_ENTER_ROOM]: this.refresh,
    [GameEvent.S2C_RESET]: this.refresh,
  };
  protected abstract readonly game: Pick<BettingGame, 'history'>;
  /** The columns from left to right, each from top to bottom; null leaves a cell empty. */
  protected abstract columns(): readonly (readonly (ResultLook | null)[])[];

  override onLoad(): void {
    this.refresh();
  }
  onCloseClicked(): void {
    closeWindow(this.game.history, this.node);
  }

  protected refresh(): void {
    this.refreshBottomRecord();
  }
  refreshBottomRecord(): void {
    const { BottomRecordParent: parent } = this;
    const columns = this.columns();
    parent.destroyChildren();
    for (const [column, looks] of columns.entries()) {
      for (const [row, look] of looks.entries()) {
        if (!look) continue;
        const item = resultItem(this.BottomRecordItem, look);
        parent.add(Object.assign(item, { x: CELL * (column + 0.5), y: -CELL * (row + 0.5) }));
      }
    }
    this.BottomContent.height = CELL * Math.max(0, ...columns.map((looks) => looks.length));
  }
}

/** A board with a column for each run of equal results. */
export abstract class RunBoard<Round> extends RecordBoard {
  protected abstract readonly history: RunHistory<Round>;
  protected abstract look(round: Round): ResultLook;

  protected columns() {
    return this.history.getComplexHistory(LENGTH).map((run) => run.map((round) => this.look(round)));
  }
}

/** A board that also shows how often each of the two sides has won. */
export abstract class DuelBoard<Round> extends RunBoard<Round> {
  DragonWin!: Label;
  TigerWin!: Label;

  protected abstract override readonly history: RunHistory<Round> & {
    getWinRate(): { readonly dragon: number; readonly tiger: number };
  };

  protected override refresh(): void {
    super.refresh();
    const { dragon, tiger } = this.history.getWinRate();
    this.DragonWin.text = percent(dragon);
    this.TigerWin.text = percent(tiger);
  }
}

/** Writes a share from 0 to 1 in whole percent. */
export const percent = (share: number): string => `${Math.round(100 * share)}%`;
