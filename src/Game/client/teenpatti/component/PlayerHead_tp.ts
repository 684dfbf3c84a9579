import {
  ClipPlayer,
  Component,
  ease,
  type Label,
  type Node,
  type Seconds,
  type Sprite,
  type SpriteFrame,
  tween,
  tweens,
} from '#engine';
import type { SeatHost } from '#src/Game/client/component/GameHead';
import { showHead, showVipFrame } from '#src/Game/client/component/headPicture';
import { TurnTimer } from '#src/Game/client/component/TurnTimer';
import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import {
  DROPPED,
  HAS_DROPPED,
  HAS_LEFT,
  LOST,
  OPEN,
  PLAYS,
  WATCHES,
  WON,
} from '#src/Game/client/global/rounds';
import { vibrate } from '#src/Game/client/global/vibrate';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { ellipsisString } from '#src/Game/fromework/global/TStr';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import { BLIND, CHAAL, COMPARES, DEPOSITS, SEEN } from '../model/states';
import type { UserData } from '../model/TeenPattiStruct';

const PICTURE = 105;
const NAME_LENGTH = 12;

/** Sizes of the head: usual, for those who don't play, and for those who compare their cards. */
const [NORMAL, FADED, HIGHLIGHTED] = [0, 1, 2];
const SCALES = [0.95, 0.8, 1.1];
const SCALING: Seconds = 0.1;

/** Seconds left of the player's own turn when the phone vibrates, the light blinks, and the clock ticks. */
const VIBRATES: readonly Seconds[] = [7, 3];
const LIGHT: Seconds = 7;
const TICKS: Seconds = 5;

/** The text for what a player did last, by `TP_UserState`. */
const ACTS: Readonly<Record<number, string>> = {
  [BLIND]: 'TP_BLIND',
  [SEEN]: 'TP_HEAD_SEEN',
  [CHAAL]: 'TP_CHAAL',
  [COMPARES]: 'TP_SHOW',
  [DEPOSITS]: 'TP_RECHARGE',
};
const GONE: readonly (number | undefined)[] = [HAS_DROPPED, HAS_LEFT];
const OUT: readonly (number | undefined)[] = [LOST, DROPPED];
const DECIDED = [WON, ...OUT];

/** The player's name, cut to fit its plate. */
export const shortName = ({ name = '' }: UserData): string => ellipsisString(name, NAME_LENGTH);

/** One place at the Teen Patti table: who sits there, what they did, and how long their turn lasts. */
export class PlayerHead_tp extends Component {
  /** Its size shows the player's state. */
  Head!: Node;
  RealHead!: Node;
  Empty!: Node;
  CardParent!: Node;
  UserName!: Label;
  HeadImage!: Sprite;
  /** The ring that everybody has, with the frame of a VIP level on it. */
  HeadFrame!: Node;
  VipFrame!: Node;
  /** The player's own default picture, and the others'. */
  Frame_CurHead: readonly SpriteFrame[] = [];
  SeenNode!: Node;
  Packed!: Node;
  PackedLabel!: Label;
  Waitting!: Node;
  DSeat!: Node;
  WinNode!: Node;
  CompareNode!: Node;
  State!: Node;
  StateLabel!: Label;
  /** The mark beside a text from `showStateAction`. */
  RejectNo!: Node;
  /** The ring that runs out during a turn, the light behind the head, and the light that warns at the end. */
  TimeProgress!: Sprite;
  TurnLight!: Node;
  TimeLight!: Node;
  /** The player at this device sits here. */
  isSelfHead = false;

  private _index = 0;
  private _parentObj: SeatHost | undefined;
  private _scale = NORMAL;
  private _timer: TurnTimer | undefined;

  initWithData(seat: number, table: SeatHost): void {
    this._index = seat;
    this._parentObj = table;
    this.node.scale = 1;
    this.node.on('touch-end', this.openEmoji, this);
  }

  // ---- who sits here

  refresh(user?: UserData | null): void {
    this.Empty.active = !user;
    this.RealHead.active = Boolean(user);
    this.CardParent.active = Boolean(user);
    this.setName(user && !this.isSelfHead ? shortName(user) : '');
    this.refreshUserHeadImg(user?.head_url);
    showVipFrame(this.VipFrame, this.HeadImage, user ?? {});
    if (user) {
      this.refreshState(user);
      return;
    }
    for (const part of [this.WinNode, this.SeenNode, this.State]) part.active = false;
    this.setHeadScale(FADED);
    this.hideEmojiUI();
  }

  /** Shows the name on its plate. Without a name, the plate is hidden. */
  setName(name: string): void {
    this.UserName.text = name;
    if (this.UserName.node.parent) this.UserName.node.parent.active = name !== '';
  }

  refreshUserHeadImg(picture: string | undefined): void {
    showHead(this.HeadImage, picture, PICTURE, this.Frame_CurHead[this.isSelfHead ? 0 : 1]);
  }

  refreshState(user: UserData): void {
    const { state, tp_state, res } = user;
    const isPlaying = state === PLAYS;
    this.Waitting.active = state === WATCHES;
    this.RejectNo.active = false;
    this.State.active = false;
    if (isPlaying && this.isSelfHead) {
      this.setPacked(false);
    } else {
      this.refreshPacked(user);
      this.refreshSeen(user);
      if (isPlaying && !DECIDED.includes(res)) this.showAct(user);
    }
    const isFaded = this.Packed.active || state === WATCHES;
    const isComparing = isPlaying && tp_state === COMPARES && res !== WON;
    if (isFaded || !isComparing) this.setHeadScale(isFaded ? FADED : NORMAL);
  }

  /** Shows whether the player has seen their cards. During a deposit the mark stays as it is. */
  refreshSeen({ state, tp_state, res }: UserData): void {
    if (state !== PLAYS) this.SeenNode.active = false;
    else if (tp_state === SEEN) this.slideSeenMark();
    else if (tp_state === CHAAL || tp_state === COMPARES) this.SeenNode.active = res === OPEN;
    else if (tp_state !== DEPOSITS) this.SeenNode.active = false;
  }
  refreshPacked({ state, res }: UserData): void {
    this.setPacked(GONE.includes(state) || OUT.includes(res));
    this.PackedLabel.text = LanguageModel.getString(res === LOST ? 'END_LOST' : 'TP_PACKED');
  }

  private showAct({ tp_state, fee = 0 }: UserData): void {
    const act = ACTS[tp_state ?? 0];
    this.State.active = act !== undefined;
    if (!act) return;
    const stake = fee > 0 ? `(${LanguageModel.getString('MoneySymbol')}${fee})` : '';
    this.StateLabel.text = LanguageModel.getString(act) + stake;
  }

  private slideSeenMark(): void {
    const { SeenNode } = this;
    if (SeenNode.active) return;
    tweens.stopTarget(SeenNode);
    Object.assign(SeenNode, { active: true, opacity: 0, x: -50 });
    tween(SeenNode).to(0.3, { opacity: 255, x: 0 }, ease.sineOutIn).start();
  }

  private setPacked(isPacked: boolean): void {
    this.Packed.active = isPacked;
    this.HeadFrame.active = !isPacked;
  }

  private setHeadScale(kind: number): void {
    if (kind === this._scale && this.Head.scale === SCALES[kind]) return;
    this._scale = kind;
    tweens.stopTarget(this.Head);
    const scale = SCALES[kind] ?? 1;
    tween(this.Head).to(SCALING, { scaleX: scale, scaleY: scale }).start();
  }

  // ---- what the table shows

  setDSeat(isDealer: boolean): void {
    this.DSeat.active = isDealer && !this.WinNode.active;
  }

  showStateAction(text: string): void {
    this.StateLabel.text = text;
    this.RejectNo.active = true;
  }

  setCompareEffect(on: boolean): void {
    this.CompareNode.active = on;
    this.setHeadScale(on ? HIGHLIGHTED : NORMAL);
  }

  /** The crown takes the place of the dealer's mark until the next deal. */
  showCrown(): void {
    this.WinNode.active = true;
    this.DSeat.active = false;
  }
  playWinAnimation(): void {
    this.showCrown();
    this.WinNode.getBelow(ClipPlayer)?.play('win');
  }

  // ---- the turn

  /** A countdown that is running goes on. `whole`: the length of the turn, if it began earlier. */
  startCountDown(seconds: Seconds, done?: () => void, whole?: Seconds): void {
    const end = () => {
      this.stopCountDown();
      done?.();
    };
    this.timer.start(seconds, (left) => this.tick(left), end, whole);
  }
  stopCountDown(): void {
    this.timer.stop();
    this.hideTimeLight();
  }

  showTimeLight(): void {
    const { TimeLight } = this;
    if (TimeLight.active) return;
    Object.assign(TimeLight, { active: true, opacity: 0 });
    tween(TimeLight).blink(Number.POSITIVE_INFINITY).start();
  }
  hideTimeLight(): void {
    tweens.stopTarget(this.TimeLight);
    this.TimeLight.active = false;
  }

  private tick(left: Seconds): void {
    if (!this.isSelfHead) return;
    if (VIBRATES.includes(left)) vibrate();
    if (left <= LIGHT) this.showTimeLight();
    if (left <= TICKS) AudioHelper.Instance.playEffect(SoundPath.rummy_five_seconds);
  }

  private get timer(): TurnTimer {
    return (this._timer ??= new TurnTimer(this.TimeProgress, this.TurnLight));
  }

  // ---- what players throw at each other

  /** Closes the picker if it is open for this seat: nothing can be thrown at a player who has gone. */
  hideEmojiUI(): void {
    this._parentObj?.hideEmojiUIWithIndex(this.isSelfHead ? -1 : this._index);
  }
  private openEmoji(): void {
    if (!this.isSelfHead && this.RealHead.active) this._parentObj?.showEmojiLayer(this._index);
  }
}
