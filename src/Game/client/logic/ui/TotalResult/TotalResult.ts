import type { Node } from '#engine';
import { GameWindow } from '#src/Game/client/component/pop/GameWindow';
import { OVER, WON } from '#src/Game/client/global/rounds';
import type { RoomModel } from '#src/Game/client/model/RoomModel';
import { ScoreRecord } from '#src/Game/client/model/ScoreRecord';
import type { ListView as Rows } from '#src/Game/fromework/component/listView/ListView';
import type { TotalResultData } from './TotalResultItem';

/** How a pool or deals table ended for everyone, or stands for a player who is out. */
export class TotalResult extends GameWindow<'TotalResult'> {
  ListView!: Rows;
  /** Shown once somebody has won. */
  Cup!: Node;
  /** Shown to a player who has won. */
  Petals!: Node;

  private isSplit = false;
  private onClose: (() => void) | undefined;
  private onContinue: (() => void) | undefined;

  /** While a split prize is on show, further calls change nothing. */
  show(model: RoomModel, isSplit = false, onClose?: () => void, onContinue?: () => void): void {
    if (this.isSplit) return;
    this.isSplit = isSplit;
    this.onClose = onClose;
    this.onContinue = onContinue;
    const { roomData, optData, allUserData, splitDataMap } = model;
    const play = model.getPlay();
    this.Cup.active = optData.state === OVER;
    this.Petals.active = this.Cup.active && model.own?.res === WON;
    this.ListView.datas = [...allUserData.userMap].map(
      ([uid, userData]): TotalResultData => ({
        jackpot: (isSplit ? splitDataMap.get(uid)?.amount : roomData.bonus) ?? 0,
        roomState: optData.state,
        userData,
        play,
      }),
    );
    if (play?.cls !== undefined) ScoreRecord.Instance.setRecord(play.cls, undefined);
  }

  close(): void {
    this.leave(this.onClose);
  }
  onCloseBtnClicked(): void {
    this.close();
  }
  onContinueBtnClicked(): void {
    this.leave(this.onContinue ?? this.onClose);
  }

  private leave(run: (() => void) | undefined): void {
    this.onClose = this.onContinue = undefined;
    this.node.destroy();
    run?.();
  }
}
