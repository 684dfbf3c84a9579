import { type Node, Prefab, type Seconds } from '#engine';
import { SoundPath, UIPath } from '../client/global/enum/game/Const';
import { GameEvent } from '../client/global/enum/game/Event';
import { returnToLobby } from '../client/logic/leaveTable';
import { prepareTable } from '../client/logic/tableScene';
import { LobbyModel } from '../client/model/LobbyModel';
import { lobby, updateLobby } from '../client/model/lobby';
import { Listener } from '../fromework/component/Listener';
import { ResLoader } from '../fromework/helper/ResLoader';
import { gameLayer } from './gameLayer';
import { LudoLine } from './LudoLine';

/** How long the room may take to answer: until the player is told to wait, and until the scene gives up. */
const [UNNOTICED, PATIENCE]: readonly [Seconds, Seconds] = [1, 15];

/** The scene of the Ludo table: enters the room, and shows the table once the service has described it. */
export class LudoScene extends Listener {
  bg!: Node;
  UILayer!: Node;
  TopLayer!: Node;
  /** Shown in place of the table until that is there, with a button to go back. */
  WaitNode!: Node;

  /** The table is there, or nobody waits for it any more. */
  private isShow = false;
  private table: Prefab | null = null;
  /** The room has told how it stands. */
  private hasEntered = false;

  protected override readonly events = {
    [GameEvent.S2C_ENTER_ROOM]: this._onEnterRoom,
    [GameEvent.S2C_LEAVE_SINGLE]: this.leave,
    [GameEvent.TABLE_REFRESH_TABLE]: this.enterAgain,
  };

  override onLoad(): void {
    const { bg, UILayer, TopLayer } = this;
    prepareTable(
      { Background: bg, UILayer, TopLayer },
      { music: SoundPath.bgm_lobby, effects: ['ludo/', 'composite/composite_dice_drop'] },
    );
    LudoLine.Instance.Init();
    ResLoader.Instance.loadRes(UIPath.GameLayer, Prefab, (_, table) => {
      this.table = table;
      if (!table) this.leave();
      else if (this.hasEntered) this.lay(true);
    });
  }
  override start(): void {
    LudoLine.Instance.sendOpenRoom();
    this.scheduleOnce(() => {
      this.WaitNode.active = true;
    }, UNNOTICED);
    this.scheduleOnce(this.giveUp, PATIENCE);
  }
  override onDestroy(): void {
    LudoLine.Instance.destory();
  }

  /** A busy service has refused the room: asks again, and leaves it to the player how long to wait. */
  private enterAgain(): void {
    // once the table is there, it enters the room again by itself
    if (this.isShow) return;
    this.unschedule(this.giveUp);
    LudoLine.Instance.sendOpenRoom();
  }

  private _onEnterRoom(): void {
    this.hasEntered = true;
    this.unschedule(this.giveUp);
    this.lay();
  }
  /** `isLate`: the game may be in the middle of a move. */
  private lay(isLate = false): void {
    const { table } = this;
    if (!table || !this.endWait()) return;
    const node = table.instantiate();
    this.bg.add(node);
    node.get(gameLayer)?.InitData();
    if (isLate) LudoLine.Instance.sendEnterRoom();
  }

  onBackClicked(): void {
    this.leave();
  }
  private readonly giveUp = (): void => this.leave();
  /** Leaves without waiting for the room's answer. If leaving costs something, the lobby leads back here. */
  private leave(): void {
    if (!this.endWait()) return;
    LobbyModel.Instance.leaveRoom(lobby.roomID_ludo);
    updateLobby({ roomID_ludo: 0 });
    returnToLobby();
  }

  /** Returns false if the wait was over already. */
  private endWait(): boolean {
    if (this.isShow || !this.isValid) return false;
    this.isShow = true;
    this.unscheduleAll();
    this.WaitNode.active = false;
    return true;
  }
}
