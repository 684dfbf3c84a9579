import { app, type Button, type Node, Prefab } from '#engine';
import { say } from '#src/Game/client/global/say';
import { SoundPath, UIPath } from '../client/global/enum/game/Const';
import { GameEvent, LuDoUIEvent } from '../client/global/enum/game/Event';
import { HAS_DROPPED, OVER } from '../client/global/rounds';
import { returnToLobby } from '../client/logic/leaveTable';
import { openAddCash } from '../client/logic/Wallet/opening';
import { LobbyModel } from '../client/model/LobbyModel';
import { updateLobby } from '../client/model/lobby';
import { Listener } from '../fromework/component/Listener';
import { type Events, tell } from '../fromework/global/event/EventHelper';
import { AudioHelper } from '../fromework/helper/AudioHelper';
import { ResLoader } from '../fromework/helper/ResLoader';
import { CDown } from './CDown';
import { LuDoGameOver } from './LuDoGameOver';
import { LuDoHelper } from './LuDoHelper';
import { LudoEmojis } from './LudoEmojis';
import { LudoLine } from './LudoLine';
import type { Player } from './Player';
import { offerMoney, remind } from './remind';

/** The countdown shows 3, 2, 1 and 0. */
const COUNT = 5;

/** The Ludo table: shows what happens to the room as a whole, and leads back to the lobby. */
export class gameLayer extends Listener {
  emojiNode!: Node;
  userChess!: Player;

  private emojis!: LudoEmojis;
  /** Players can throw things at each other once the table is full. */
  private isArmed = false;
  private isLeaving = false;
  /** What is shown until a new game begins or another table comes: the countdown, or the result. */
  private passing: Node[] = [];
  /** A game has ended and no frame has passed since, so the app is hidden. */
  private isUnseen = false;

  protected override readonly events: Events = {
    [GameEvent.S2C_ENTER_ROOM]: this.InitData,
    [GameEvent.S2C_LEAVE_SINGLE]: this.onLeft,
    [GameEvent.S2C_DISMISS_ROOM]: this.onDisMissRoom,
    [GameEvent.S2C_EXPRESSION]: (event) => this.emojis._onExpression(event),
    [GameEvent.TABLE_REFRESH_TABLE]: () => LudoLine.Instance.sendEnterRoom(),
    [LuDoUIEvent.c_DOWNTIME]: this.onStartTips,
    [LuDoUIEvent.c_GAME_RANK]: this.onRankRoom,
    [LuDoUIEvent.c_NO_MONEY]: () => offerMoney((takes) => this.closeGame(takes)),
  };

  override onLoad(): void {
    this.emojis = new LudoEmojis(this.emojiNode);
    app.add('shown', this._onGameShow, this);
  }

  override update(): void {
    this.isUnseen = false;
  }

  /** Shows everything as it stands now. */
  InitData(): void {
    const { room, isWaiting } = LuDoHelper.Instance;
    if (room.state !== OVER) this.closePassing();
    tell('playerData');
    tell(LuDoUIEvent.c_GAME_SEAT);
    tell(LuDoUIEvent.c_GAME_STATE);
    this.isArmed = false;
    if (isWaiting) this.unschedule(this.initHeadClick);
    else this.scheduleOnce(this.initHeadClick, 1);
  }

  // ---- before and after a game

  private onStartTips(): void {
    this.closePassing();
    this.userChess.onResetChoess();
    // over the table, and below the rules
    this.open(UIPath.LudoCDown, this.emojiNode, (node) => node.get(CDown)?.PlayerAnimation(COUNT));
  }
  /** Shows the ranking, which the service sends again to a player who comes back. */
  private onRankRoom(): void {
    if (this.passing.some((node) => node.isValid && node.get(LuDoGameOver))) return;
    // a player who has given up knows what it costs, and may just be leaving
    this.isUnseen = LuDoHelper.Instance.playerAt(0)?.state !== HAS_DROPPED;
    this.closePassing();
    this.open(UIPath.LudoOver, this.node, (node) => {
      const { ranking } = LuDoHelper.Instance;
      node.get(LuDoGameOver)?.InitData(ranking, (openRecharge) => this.closeGame(openRecharge));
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

  /** Leads to the lobby, and there to the shop if wanted. */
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

  /** If the player was away when the game ended, the lobby tells what it has brought. */
  private onLeft(): void {
    if (this.isUnseen) LobbyModel.Instance.isTableLost = true;
    this.closeGame(false);
  }
  private onDisMissRoom(): void {
    this.leave(() => say('LUDO_DISSOLVED'));
  }

  /** The player is back from another app. */
  private _onGameShow(): void {
    LudoLine.Instance.sendEnterRoom();
    AudioHelper.Instance.stopBGM();
    AudioHelper.Instance.playBGM(SoundPath.bgm_lobby);
  }

  // ---- the player

  onSurrenderClicked(): void {
    remind('LUDO_GIVE_UP', () => LudoLine.Instance.sendSurrender());
  }
  /** The player takes over from the automatic play. */
  onAutoPlayClicked(): void {
    LudoLine.Instance.sendAutoPlay();
  }

  private readonly initHeadClick = (): void => {
    this.isArmed = true;
  };
  onHeadClicked(_: Button, seat: string): void {
    if (this.isArmed) this.emojis.showEmojiLayer(Number(seat));
  }
}
