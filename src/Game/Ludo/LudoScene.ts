import { type Node, Prefab, type Seconds } from '#engine';
import { SoundPath, UIPath } from '../client/global/enum/game/Const';
import { GameEvent } from '../client/global/enum/game/Event';
import { S2C } from '../client/global/enum/net/S2C';
import { returnToLobby } from '../client/logic/leaveTable';
import { prepareTable } from '../client/logic/tableScene';
import type { Sent } from '../client/model/common/record';
import { lobby, updateLobby } from '../client/model/lobby';
import { ResLoader } from '../fromework/helper/ResLoader';
import { gameLayer } from './gameLayer';
import { isLudo, LudoLine } from './LudoLine';
import { LudoPart, own } from './LudoPart';

const { GAME } = S2C;
/** One of these comes whenever the game goes on, or ends. */
const NEWS = [
  GAME.ROOM_START_ROOM,
  GAME.ROOM_START_TIPS,
  GAME.BROADCAST_TURN_THROW,
  GAME.ROOM_DRAW,
  GAME.ROOM_DISCARD,
  GAME.ROOM_RANK,
  GAME.ROOM_DISMISS,
  GAME.ROOM_LEAVE_SINGLE,
];
/** For the room's answer. */
const PATIENCE: Seconds = 15;

/** The scene of the Ludo table: enters the room, and lays the table once the service has told how it stands. */
export class LudoScene extends LudoPart {
  bg!: Node;
  UILayer!: Node;
  TopLayer!: Node;

  /** The table is there, or on its way. */
  private isShow = false;
  /** The game has gone on since the room told how it stands. */
  private isLate = false;

  protected override readonly messages = {
    ...Object.fromEntries(NEWS.map((name) => [name, own(() => (this.isLate = true))])),
    [GAME.ROOM_ENTER_ROOM]: own((data) => this._onEnterRoom(data)),
  };
  protected override readonly events = {
    [GameEvent.S2C_LEAVE_SINGLE]: () => this.onLost(),
  };

  override onLoad(): void {
    const { bg, UILayer, TopLayer } = this;
    prepareTable({ Background: bg, UILayer, TopLayer }, { music: SoundPath.bgm_lobby });
    LudoLine.Instance.Init();
  }
  override start(): void {
    LudoLine.Instance.sendEnterRoom(lobby.roomID_ludo, true);
    this.scheduleOnce(() => this.onLost(), PATIENCE);
  }
  override onDestroy(): void {
    LudoLine.Instance.destory();
  }

  private _onEnterRoom(snapshot: Sent): void {
    this.isLate = this.isShow;
    if (this.isShow || !isLudo(snapshot)) return;
    this.isShow = true;
    ResLoader.Instance.loadRes(UIPath.GameLayer, Prefab, (_, prefab) => {
      if (!this.isValid) return;
      if (!prefab) {
        this.leave();
        return;
      }
      const table = prefab.instantiate();
      this.bg.add(table);
      table.get(gameLayer)?.InitData(snapshot);
      if (this.isLate) LudoLine.Instance.sendEnterRoom(lobby.roomID_ludo);
    });
  }

  /** The room has ended before the player came, or does not answer. */
  private onLost(): void {
    if (this.isShow) return;
    this.isShow = true;
    this.leave();
  }
  private leave(): void {
    updateLobby({ roomID_ludo: 0 });
    returnToLobby();
  }
}
