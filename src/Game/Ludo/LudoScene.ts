import { type Node, Prefab, type Seconds } from '#engine';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { SoundPath, UIPath } from '../client/global/enum/game/Const';
import { GameEvent } from '../client/global/enum/game/Event';
import { PopHelper } from '../client/global/PopHelper';
import { returnToLobby } from '../client/logic/leaveTable';
import { prepareTable } from '../client/logic/tableScene';
import { updateLobby } from '../client/model/lobby';
import { Listener } from '../fromework/component/Listener';
import { ResLoader } from '../fromework/helper/ResLoader';
import { gameLayer } from './gameLayer';
import { LudoLine } from './LudoLine';

/** For the room's answer. */
const PATIENCE: Seconds = 15;

/** The scene of the Ludo table: enters the room, and lays the table once the service has told how it stands. */
export class LudoScene extends Listener {
  bg!: Node;
  UILayer!: Node;
  TopLayer!: Node;

  /** The table is there, or nobody waits for it any more. */
  private isShow = false;
  private table: Prefab | null = null;
  /** The room has told how it stands. */
  private hasEntered = false;

  protected override readonly events = {
    [GameEvent.S2C_ENTER_ROOM]: this._onEnterRoom,
    [GameEvent.S2C_LEAVE_SINGLE]: this.leave,
    [GameEvent.TABLE_REFRESH_TABLE]: this.enter,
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
      if (!table) this.leave();
      else if (this.hasEntered) this.lay(true);
    });
  }
  override start(): void {
    this.enter();
  }
  override onDestroy(): void {
    LudoLine.Instance.destory();
  }

  /** Again after a busy service has refused it; the table, once it is there, does so itself. */
  private enter(): void {
    if (this.isShow) return;
    LudoLine.Instance.sendOpenRoom();
    this.scheduleOnce(this.giveUp, PATIENCE);
  }
  private readonly giveUp = (): void => {
    if (!this.hasEntered) this.leave();
  };

  private _onEnterRoom(): void {
    this.hasEntered = true;
    this.lay();
  }
  /** `isLate`: the game may be in the middle of a move. */
  private lay(isLate = false): void {
    const { table } = this;
    if (this.isShow || !this.isValid || !table) return;
    this.isShow = true;
    PopHelper.Instance.hideWaiting();
    const node = table.instantiate();
    this.bg.add(node);
    node.get(gameLayer)?.InitData();
    if (isLate) LudoLine.Instance.sendEnterRoom();
  }

  /** There will be no table: the room has ended, or does not answer, or nothing can be loaded. */
  private leave(): void {
    if (this.isShow || !this.isValid) return;
    this.isShow = true;
    updateLobby({ roomID_ludo: 0 });
    returnToLobby();
  }
}
