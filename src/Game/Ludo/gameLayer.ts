import { app, type Button, type Node, Prefab } from '#engine';
import { say } from '#src/Game/client/global/say';
import { SoundPath, UIPath } from '../client/global/enum/game/Const';
import { GameEvent, LuDoUIEvent } from '../client/global/enum/game/Event';
import { ErrorCode } from '../client/global/enum/game/Game';
import { S2C } from '../client/global/enum/net/S2C';
import { OVER } from '../client/global/rounds';
import { returnToLobby } from '../client/logic/leaveTable';
import { openAddCash } from '../client/logic/Wallet/opening';
import { byNumber, type Sent, toInteger, toNumber } from '../client/model/common/record';
import { isSameRoom, lobby, updateLobby } from '../client/model/lobby';
import { user } from '../client/model/user';
import { tell } from '../fromework/global/event/EventHelper';
import { AudioHelper } from '../fromework/helper/AudioHelper';
import { ResLoader } from '../fromework/helper/ResLoader';
import { CDown } from './CDown';
import { LuDoGameOver } from './LuDoGameOver';
import { LuDoHelper } from './LuDoHelper';
import { LudoEmojis } from './LudoEmojis';
import { isLudo, LudoLine } from './LudoLine';
import { LudoPart, own } from './LudoPart';
import type { Player } from './Player';
import { LudoRoom } from './records';
import { offerMoney, remind } from './remind';

const SEATS = 4;
/** The countdown shows 3, 2, 1 and 0. */
const COUNT = 5;

/** The Ludo table: hears what happens to the room as a whole, and leads back to the lobby. */
export class gameLayer extends LudoPart {
  emojiNode!: Node;
  userChess!: Player;

  private _emojis: LudoEmojis | undefined;
  /** Nobody throws anything before the table is full. */
  private isArmed = false;
  private isLeaving = false;
  /** What a new game or another table closes: the countdown, the result. */
  private passing: Node[] = [];

  protected override readonly messages = {
    [S2C.GAME.ROOM_START_ROOM]: own((data) => this.InitData(data)),
    [S2C.GAME.ROOM_START_TIPS]: own((data) => this.onStartTips(data)),
    [S2C.GAME.ROOM_RANK]: own((data) => this.onRankRoom(data)),
    [S2C.GAME.ROOM_DISMISS]: own(() => this.onDisMissRoom()),
    [S2C.GAME.ROOM_LEAVE]: own((data) => this.onLeaveRoom(data)),
    [S2C.GAME.ROOM_LEAVE_SINGLE]: own((data) => this.onLeaveRoom(data)),
    [S2C.GAME.ROOM_SWITCH_ROOM]: (data: Sent) => this.onSwitchRoom(data),
    [S2C.GAME.ROOM_ENTER_ROOM]: own((data) => this.JoinRoom(data)),
    [S2C.GAME.ROOM_EXPRESSION]: (data: Sent) => this.emojis._onExpression(data),
    [S2C.ERROR.ERROR_CODE]: (data: Sent) => this._onError(data),
  };
  protected override readonly events = {
    [GameEvent.TABLE_REFRESH_TABLE]: enterAgain,
  };

  override onLoad(): void {
    app.add('shown', this._onGameShow, this);
  }

  /** Everything as the room's snapshot has it. */
  InitData(snapshot: Sent): void {
    if (new LudoRoom(snapshot.room_data).state !== OVER) this.closePassing();
    LuDoHelper.Instance.initData(snapshot);
    tell('playerData');
    tell(LuDoUIEvent.c_GAME_SEAT, snapshot);
    tell(LuDoUIEvent.c_GAME_STATE, snapshot);
    this.isArmed = false;
    if (byNumber(snapshot.user_data).length === SEATS) this.scheduleOnce(this.initHeadClick, 1);
    else this.unschedule(this.initHeadClick);
  }

  private JoinRoom(data: Sent): void {
    if (isLudo(data)) this.InitData(data);
  }

  // ---- before and after a game

  private onStartTips(data: Sent): void {
    this.closePassing();
    this.userChess.onResetChoess(data);
    // over the table, and below the rules
    this.open(UIPath.LudoCDown, this.emojiNode, (node) => node.get(CDown)?.PlayerAnimation(COUNT));
  }
  /** The service tells it again to whoever comes back. */
  private onRankRoom(data: Sent): void {
    if (this.passing.some((node) => node.isValid && node.get(LuDoGameOver))) return;
    this.closePassing();
    this.open(UIPath.LudoOver, this.node, (node) => {
      const over = node.get(LuDoGameOver);
      over?.InitData(data, (openRecharge) => this.closeGame(openRecharge));
    });
  }

  private open(path: UIPath, parent: Node, start: (node: Node) => void): void {
    const { passing } = this;
    ResLoader.Instance.loadRes(path, Prefab, (_, prefab) => {
      // something else has come meanwhile
      if (!prefab || passing !== this.passing || !this.isValid) return;
      const node = prefab.instantiate();
      passing.push(node);
      parent.add(node);
      start(node);
    });
  }
  private closePassing(): void {
    for (const node of this.passing) node.destroy();
    this.passing = [];
  }

  // ---- ways out

  /** To the lobby, and there to the shop. */
  closeGame(openRecharge: boolean): void {
    this.leave(openRecharge ? openAddCash : undefined);
  }
  private leave(next?: () => void): void {
    if (this.isLeaving) return;
    this.isLeaving = true;
    this.closePassing();
    this.node.destroy();
    updateLobby({ roomID_ludo: 0 });
    returnToLobby(next);
  }

  private onLeaveRoom({ uid }: Sent): void {
    if (toInteger(uid) === user.uid) this.closeGame(false);
  }
  private onDisMissRoom(): void {
    tell(GameEvent.S2C_DISMISS_ROOM);
    this.leave(() => say('LUDO_DISSOLVED'));
  }

  private _onError({ r, c }: Sent): void {
    if (!isSameRoom(r, lobby.roomID_ludo)) return;
    const code = toInteger(c);
    if (code === ErrorCode.ROOM_NOT_IN || code === ErrorCode.ROOM_NOT_EXIST) this.closeGame(false);
    else if (code === ErrorCode.USER_CURRENCY_ERROR) offerMoney((takes) => this.closeGame(takes));
  }

  private onSwitchRoom(data: Sent): void {
    if (data.cls !== undefined && !isLudo(data)) return;
    if (data.switch_room_res === true) {
      LudoLine.Instance.sendEnterRoom(toNumber(data.r));
      return;
    }
    say('LUDO_NO_SWITCH');
  }

  /** Back from another app. */
  private _onGameShow(): void {
    enterAgain();
    AudioHelper.Instance.stopBGM();
    AudioHelper.Instance.playBGM(SoundPath.bgm_lobby);
  }

  // ---- the player

  onSurrenderClicked(): void {
    remind('LUDO_GIVE_UP', () => LudoLine.Instance.sendSurrender());
  }
  /** The player is back. */
  onAutoPlayClicked(): void {
    LudoLine.Instance.sendAutoPlay();
  }

  private readonly initHeadClick = (): void => {
    this.isArmed = true;
  };
  onHeadClicked(_: Button, seat: string): void {
    if (this.isArmed) this.emojis.showEmojiLayer(Number(seat));
  }
  private get emojis(): LudoEmojis {
    return (this._emojis ??= new LudoEmojis(this.emojiNode));
  }
}

function enterAgain(): void {
  LudoLine.Instance.sendEnterRoom(lobby.roomID_ludo);
}
