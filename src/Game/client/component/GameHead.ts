import { Component, type Label, type Node, type Seconds, type Sprite, type SpriteFrame } from '#engine';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { ellipsisString } from '#src/Game/fromework/global/TStr';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import { SoundPath } from '../global/enum/game/Const';
import { GameEvent } from '../global/enum/game/Event';
import { DROPPED, HAS_DROPPED, HAS_LEFT, IS_AWAY, IS_OUT, LOST, PLAYS, WATCHES, WON } from '../global/rounds';
import { vibrate } from '../global/vibrate';
import type { Common } from '../model/CommonModel';
import { LanguageModel } from '../model/LanguageModel';
import { isTournament } from '../model/Play';
import { RoomModelManager } from '../model/RoomModelManager';
import { showHead, showVipFrame } from './headPicture';
import { swapLooks } from './swapLooks';
import { TurnTimer } from './TurnTimer';

/** What the player's own seat tells each second of its turn. */
export interface OwnCountdown {
  /** The extra time is running. */
  readonly isFaultTime: boolean;
  readonly countDown: Seconds;
}

/** What a seat asks of its table. */
export interface SeatHost {
  showEmojiLayer(seat: number): void;
  hideEmojiUIWithIndex(seat: number): void;
}

const NAME_LENGTH = 12;
const MALE = 1;
/** Width and height of the picture. */
const HEAD = 128;

/** Seconds before the very end at which the player is warned. */
const WARNING: Seconds = 5;

/** The texts over a head, by the player's state. A state that isn't listed changes nothing. */
const STATES: Readonly<Record<number, (result: number, score: number) => string>> = {
  [WATCHES]: () => LanguageModel.getString('TABLE_WAIT'),
  [PLAYS]: (result, score) => {
    if (result === LOST) return `${LanguageModel.getString('END_LOST')}\n${score}`;
    return result === DROPPED ? droppedWith(score) : '';
  },
  [HAS_LEFT]: (_, score) => droppedWith(score),
  [HAS_DROPPED]: (_, score) => droppedWith(score),
  [IS_OUT]: () => LanguageModel.getString('GAME_USER_STATE_OUT'),
  [IS_AWAY]: () => LanguageModel.getString('GAME_USER_STATE_AUTO'),
};
const droppedWith = (score: number): string => `${LanguageModel.getString('TABLE_DROPPED')}\n${score}`;

/** One player at the table: who it is, how the round stands for them, and how long their turn lasts. */
export class GameHead extends Component {
  userName!: Label;
  ReadyIcon!: Node;
  /** A ring that runs out, with a light behind the head. */
  timeProgress!: Sprite;
  TurnLight!: Node;
  userHead!: Sprite;
  userHeadFrame!: Node;
  /** Seconds left of the running stage, and those of the extra stage; each on a plate. */
  lCountDown!: Label;
  gCountDown!: Label;
  /** The dealer's mark. */
  dSeat!: Node;
  hasUser!: Node;
  empty!: Node;
  /** Where the card of the toss lies. */
  orderCardPos!: Node;
  /** Where cards fly from and to. */
  drawCardPos!: Node;
  /** The text for the player's state; on a plate. */
  state!: Label;
  /** The points at a pool or deals table; on a plate. */
  PTSScore!: Label;
  WinBorder!: Node;
  /** The default pictures, for a male and for a female player. */
  Frame_CurHead: readonly SpriteFrame[] = [];
  /** The seat is that of the player at this device. */
  isSelfHead = false;

  /** The seat; -1: the player's own. */
  index = -1;

  private free = true;
  private host: SeatHost | undefined;
  private _timer: TurnTimer | undefined;

  /** Nobody sits here. */
  get isFree(): boolean {
    return this.free;
  }
  set isFree(free: boolean) {
    this.free = free;
    if (free) this.reset();
  }

  init(user: Common.Seat | null, animate = true): void {
    if (!user) {
      this.reset();
      return;
    }
    this.userName.text = ellipsisString(user.name ?? '', NAME_LENGTH);
    this.setEmpty(false, animate);
    this.hideCountDown();
    this.showPicture(user);
    this.setPTSScore(user.tscore);
  }

  reset(): void {
    this.setEmpty(true);
    this.userName.text = '';
    this.hideCountDown();
  }

  refreshState(state: number | undefined, result = 0, score = 0): void {
    this.WinBorder.active = state === PLAYS && result === WON;
    const text = STATES[state ?? -1]?.(result, score);
    if (text === undefined) return;
    this.state.text = text;
    plateOf(this.state).active = text !== '';
    if (state === HAS_LEFT) this.hideEmojiUI();
  }

  setPTSScore(points = 0): void {
    const counts = isTournament(RoomModelManager.Instance.getModel().getPlay()?.cls);
    plateOf(this.PTSScore).active = counts && !this.isSelfHead;
    this.PTSScore.text = LanguageModel.getString('GAME_HEAD_PTS') + points;
  }

  setReadyIcon(visible: boolean): void {
    this.ReadyIcon.active = visible;
  }
  setDSeat(visible: boolean): void {
    this.dSeat.active = visible;
  }

  // ---- the turn

  /** Counts down the turn, then the player's extra time. Does nothing while a countdown is running. */
  showCountDown(main: Seconds, extra: Seconds, done = () => {}): void {
    this.startCountDown(main, extra, () => this.startCountDown(main, extra, done, true));
  }

  hideCountDown(): void {
    this.timer.stop();
    this.showTimer(false);
  }

  startCountDown(main: Seconds, extra: Seconds, done: () => void, isExtra = false): void {
    if (this.timer.isRunning) return;
    this.showTimer(true);
    this.lCountDown.text = Math.max(0, Math.floor(isExtra ? extra : main));
    this.gCountDown.text = extra;
    const tick = (left: Seconds) => this.tick(left, isExtra);
    const end = () => {
      this.showLeft(0, isExtra);
      done();
    };
    this.timer.start(isExtra ? extra : main, tick, end);
  }

  private tick(left: Seconds, isExtra: boolean): void {
    this.showLeft(left, isExtra);
    if (!this.isSelfHead) return;
    if (isExtra && left === WARNING) warn();
    tell(GameEvent.SELF_HEAD_COUNTDOWN, { isFaultTime: isExtra, countDown: left });
  }

  private showLeft(left: Seconds, isExtra: boolean): void {
    this.lCountDown.text = left;
    if (isExtra) this.gCountDown.text = left;
  }

  private showTimer(visible: boolean): void {
    for (const node of [plateOf(this.lCountDown), plateOf(this.gCountDown)]) node.active = visible;
  }

  private get timer(): TurnTimer {
    return (this._timer ??= new TurnTimer(this.timeProgress, this.TurnLight));
  }

  // ---- who sits here

  private showPicture({ sex = MALE, ...looks }: Common.Seat): void {
    showHead(this.userHead, looks.head_url, HEAD, this.Frame_CurHead[sex === MALE ? 0 : 1]);
    showVipFrame(this.userHeadFrame, this.userHead, looks);
  }

  setEmpty(isEmpty: boolean, animate = true): void {
    if (isEmpty) swapLooks(this.hasUser, this.empty, animate);
    else swapLooks(this.empty, this.hasUser, animate);
  }

  // ---- what players throw at each other

  initClick(host: SeatHost): void {
    this.host = host;
    this.node.on('touch-end', this.openEmoji, this);
  }
  hideEmojiUI(): void {
    this.host?.hideEmojiUIWithIndex(this.index);
  }
  private openEmoji(): void {
    if (!this.isFree && !this.isSelfHead) this.host?.showEmojiLayer(this.index);
  }
}

const plateOf = ({ node }: Label): Node => node.parent ?? node;

function warn(): void {
  AudioHelper.Instance.playEffect(SoundPath.rummy_five_seconds);
  vibrate();
}
