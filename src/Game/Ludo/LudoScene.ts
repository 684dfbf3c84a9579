import { type Node, Prefab, type Seconds } from '#engine';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { SoundPath, UIPath } from '../client/global/enum/game/Const';
import { GameEvent } from '../client/global/enum/game/Event';
import { S2C } from '../client/global/enum/net/S2C';
import { PopHelper } from '../client/global/PopHelper';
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

  /** The table is there, or nobody waits for it any more. */
  private isShow = false;
  private table: Prefab | null = null;
  /** How the room stands, as it told last. */
  private snapshot: Sent | undefined;
  /** The game has gone on since. */
  private isLate = false;

  protected override readonly messages = {
    ...Object.fromEntries(NEWS.map((name) => [name, own(() => (this.isLate = true))])),
    [GAME.ROOM_ENTER_ROOM]: own((data) => this._onEnterRoom(data)),
  };
  protected override readonly events = {
    [GameEvent.S2C_LEAVE_SINGLE]: () => this.leave(),
  };

  override onLoad(): void {
    const { bg, UILayer, TopLayer } = this;
    prepareTable(
      { Background: bg, UILayer, TopLayer },
      { music: SoundPath.bgm_lobby, effects: ['ludo/', 'composite/composite_dice_drop'] },
    );
    LudoLine.Instance.Init();
    PopHelper.Instance.showWaiting(1, LanguageModel.getString('COMMON_LOADING'));
    ResLoader.Instance.loadRes(UIPath.GameLayer, Prefab, (_, table) => {
      this.table = table;
      if (table) this.lay();
      else this.leave();
    });
  }
  override start(): void {
    LudoLine.Instance.sendEnterRoom(lobby.roomID_ludo, true);
    this.scheduleOnce(() => {
      if (!this.snapshot) this.leave();
    }, PATIENCE);
  }
  override onDestroy(): void {
    LudoLine.Instance.destory();
  }

  private _onEnterRoom(snapshot: Sent): void {
    if (!isLudo(snapshot)) return;
    this.snapshot = snapshot;
    this.isLate = false;
    this.lay();
  }

  private lay(): void {
    const { table, snapshot } = this;
    if (this.isShow || !this.isValid || !table || !snapshot) return;
    this.isShow = true;
    PopHelper.Instance.hideWaiting();
    const node = table.instantiate();
    this.bg.add(node);
    node.get(gameLayer)?.InitData(snapshot);
    if (this.isLate) LudoLine.Instance.sendEnterRoom(lobby.roomID_ludo);
  }

  /** There will be no table: the room has ended, or does not answer, or nothing can be loaded. */
  private leave(): void {
    if (this.isShow || !this.isValid) return;
    this.isShow = true;
    updateLobby({ roomID_ludo: 0 });
    returnToLobby();
  }
}
