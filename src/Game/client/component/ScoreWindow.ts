import { type Button, type Label, type Node, type Seconds, tweens } from '#engine';
import { DoubleLoseManager, OfferForm } from '#src/Game/client/logic/active/DoubleLoseManager';
import { nameRoom } from '#src/Game/client/logic/ui/roomTitle';
import type { ListView as Rows } from '#src/Game/fromework/component/listView/ListView';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { deepCopy } from '#src/Game/fromework/global/TObj';
import { GameEvent } from '../global/enum/game/Event';
import { PopHelper } from '../global/PopHelper';
import { DECLARE, MATCH, OUT, OVER, SPLIT, WAIT } from '../global/rounds';
import { toInteger } from '../model/common/record';
import { GameModel } from '../model/GameModel';
import { LanguageModel } from '../model/LanguageModel';
import { LobbyModel } from '../model/LobbyModel';
import type { RoomModel } from '../model/RoomModel';
import { RoomModelManager } from '../model/RoomModelManager';
import { ScoreRecord } from '../model/ScoreRecord';
import { user } from '../model/user';
import { countDown, endCountDown } from './countDown';
import { offerRejoin } from './offerRejoin';
import { GameWindow } from './pop/GameWindow';
import { putAbove, slideIn, slideOut } from './pop/slide';
import { CELEBRATION, type RoundWin } from './RoundWin';
import { DealsResult, ScoreMode, scoreButtons, scoreRows, variantOf, winOf } from './scoreRules';

/** What the table hears when the window has closed. */
export interface ScoreWindowClosed {
  /** `ScoreMode` */
  readonly type: number;
  readonly isLeave: boolean;
  readonly isSwitch: boolean;
  /** The service has taken the player off the table. */
  readonly isKick: boolean;
}

/** Texts that say what follows the deal, by the state of the room. In other states, another deal follows. */
const NEXT: Readonly<Record<number, string>> = {
  [WAIT]: 'TIPS_WAITING',
  [OVER]: 'END_WAIT_RESULT',
};

/** By mode of the window: the states of the room in which it isn't out of date. */
const LASTS: Readonly<Record<number, readonly (number | undefined)[]>> = {
  [ScoreMode.DECLARED]: [DECLARE],
  [ScoreMode.OVER]: [WAIT, MATCH, SPLIT],
};

const HOME = 60;
const TOO_LITTLE_MONEY = 2;
const UNTIL_LEAVING: Seconds = 10;
const UNTIL_SWITCHING: Seconds = 5;
/** How long before the next deal an open question is closed, if the room has sent `is_recharge`. */
const UNTIL_DEAL: Seconds = 4;
const NOTE: Seconds = 2;
/** The least time that players need to read the scores. */
const READING: Seconds = 5;
const BELOW_BUTTON = 60;

/** How a deal of rummy ended, or stands, for everyone at the table. */
export class ScoreWindow extends GameWindow<'ScoreWindow'> {
  Panel!: Node;
  Win!: RoundWin;
  Title!: Label;
  PlayName!: Label;
  Facts!: Label;
  ListView!: Rows;
  CountDown!: Label;
  SwitchButton!: Node;
  /** What the switch button usually shows, and what it shows while it counts down. */
  SwitchNode!: Node;
  SwitchLabel!: Label;
  LevelButton!: Node;
  SplitButton!: Node;
  ReadyButton!: Node;
  /** Says that a declaration could not have been better. */
  PrefectTips!: Node;

  private _uiType = 0;
  private _model: RoomModel | null = null;
  /** The room whose deal it shows. */
  private rid: number | undefined;
  /** Whether the window slides. One that was open already changes without sliding. */
  private _isShowAction = true;
  private _isKickByMoney = false;
  private _isKickByOther = false;
  private closing: ScoreWindowClosed | null = null;

  protected override readonly events = {
    [GameEvent.SCORE_WINDOW_REFRESH_TIME]: this.refreshTime,
    [GameEvent.S2C_ENTER_ROOM]: this.onEnterRoom,
    [GameEvent.S2C_READY]: this.refreshReady,
  };

  /** `type`: a `ScoreMode`. */
  show(type: number, model: RoomModel = RoomModelManager.Instance.getModel(), animate = true): void {
    this.reopen();
    tell(GameEvent.SCORE_WINDOW_OPEN);
    this._uiType = type;
    this._model = model;
    this.rid = model.roomData.rid;
    this._isShowAction = animate;
    this.Title.text = LanguageModel.getString('END_GI', { num: model.roomData.rid });
    nameRoom(this, model);

    const reason = model.allUserData.kickList?.[user.uid];
    this._isKickByOther = reason !== undefined;
    this._isKickByMoney = Number(reason) === TOO_LITTLE_MONEY;
    this.showButtons(type, model);
    this.keep(type, model);
    this.startCountdown(type, model);
    const onlySelf = type === ScoreMode.LEFT || type === ScoreMode.DROPPED;
    const rows = scoreRows(model, onlySelf);
    for (const row of rows) row.onDeclareTipsBtnClicked = (button) => this.onDeclareTipsBtnClicked(button);
    this.ListView.datas = rows;
    this.appear(type, model, animate);
    if (type === ScoreMode.OVER) this.endDeal(model);
  }

  /** A win is celebrated first, if the scores can still be read afterwards. */
  private appear(type: number, model: RoomModel, animate: boolean): void {
    const slide = () => slideIn(this.node, this.Panel, HOME, () => this.ListView.refreshVisualBox());
    const win = type === ScoreMode.OVER && winOf(model);
    const isAway = this.Win.isRunning;
    this.Win.stop();
    if (win && model.getCountDown() >= CELEBRATION + READING) {
      putAbove(this.node, this.Panel);
      this.Win.celebrate(win, slide);
    } else if (animate || isAway) slide();
  }

  /** The table decides what follows. */
  close(isLeave = false, isSwitch = false): void {
    if (this.closing) return;
    const isKick = this._isKickByOther;
    this.closing = { type: this._uiType, isLeave, isSwitch, isKick };
    if (this._isShowAction && !this.Win.isRunning) slideOut(this.node, this.Panel, () => this.end());
    else this.end();
  }

  // ---- buttons

  onCloseBtnClicked(): void {
    this.close();
  }
  onLeaveBtnClicked(): void {
    this.close(true);
  }
  onSwitchBtnClicked(): void {
    this.close(false, true);
  }
  onSplitBtnClicked(): void {
    if (this._model?.own?.split === 0) GameModel.Instance.sendInitiateSplit();
    this.close();
  }
  onReadyBtnClicked(): void {
    const { roomData, optData } = this._model ?? {};
    const isAsked = roomData?.ready_switch && optData?.state === MATCH;
    if (isAsked) GameModel.Instance.sendReady();
  }

  /** Shows the note for a while, below the button. */
  onDeclareTipsBtnClicked({ node }: Button): void {
    const { PrefectTips } = this;
    const at = PrefectTips.parent?.toLocal(node.toWorld({ x: 0, y: -BELOW_BUTTON }));
    Object.assign(PrefectTips, at, { active: true });
    this.scheduleOnce(this.hideNote, NOTE);
  }
  private readonly hideNote = (): void => void (this.PrefectTips.active = false);

  /** Shows what deposits the service offers after this deal. */
  showDoubleChargeEveryTime(): void {
    DoubleLoseManager.Instance.sendDoubleCharge(OfferForm.POP_UP);
    DoubleLoseManager.Instance.sendFreeLoseCharge(OfferForm.POP_UP);
  }

  // ---- news from the table

  /** The player was away, or has changed tables: what the window shows may be out of date. */
  private onEnterRoom({ detail: uid }: BusEvent): void {
    const { roomData, optData } = RoomModelManager.Instance.getModel();
    if (toInteger(uid) !== user.uid || this._uiType === ScoreMode.LAST_DEAL) return;
    const lasts = LASTS[this._uiType]?.includes(optData.state) && roomData.rid === this.rid;
    if (!lasts) this.end();
  }

  refreshTime({ detail }: BusEvent<{ readonly time: Seconds }>): void {
    // a player who has to leave has a countdown of their own
    if (this._uiType === ScoreMode.OVER && this._isKickByOther) return;
    const time = detail?.time ?? 0;
    if (time < this.Win.left + READING) this.Win.end();
    this.countToDeal(time);
    this.refreshReady();
  }

  refreshReady(): void {
    const { _model: model, _uiType } = this;
    if (!model || _uiType !== ScoreMode.OVER) return;
    const { ready, split } = scoreButtons(_uiType, model, this._isKickByOther);
    this.ReadyButton.active = ready;
    // not offered as long as somebody may still come back
    this.SplitButton.active = split;
    for (const seat of model.allUserData.userMap.values()) {
      tell(GameEvent.SCORE_WINDOW_REFRESH_READY, seat);
    }
  }

  // ----

  private showButtons(type: number, model: RoomModel): void {
    const { leave, change, split, ready } = scoreButtons(type, model, this._isKickByOther);
    this.LevelButton.active = leave;
    this.SwitchButton.active = change;
    this.SplitButton.active = split;
    this.ReadyButton.active = ready;
    const isCounting = type === ScoreMode.DROPPED;
    this.SwitchNode.active = !isCounting;
    this.SwitchLabel.node.active = isCounting;
  }

  /** Keeps the deal for a look back; the model goes on with the next one. */
  private keep(type: number, model: RoomModel): void {
    const cls = model.getPlay()?.cls;
    if (type === ScoreMode.LAST_DEAL || cls === undefined) return;
    ScoreRecord.Instance.setRecord(cls, deepCopy(model));
  }

  private startCountdown(type: number, model: RoomModel): void {
    endCountDown(this.SwitchLabel);
    if (type === ScoreMode.LAST_DEAL) return;
    endCountDown(this.CountDown);
    this.CountDown.text = type === ScoreMode.DECLARED ? LanguageModel.getString('END_WAIT') : '';
    if (type === ScoreMode.DROPPED) this.countToSwitch();
    if (type === ScoreMode.OVER) this.countToDeal(this._isKickByOther ? UNTIL_LEAVING : model.getCountDown());
  }

  /** Without time left the window stays until it is closed. */
  private countToDeal(seconds: Seconds): void {
    endCountDown(this.CountDown);
    this.CountDown.text = '';
    if (seconds <= 0) return;
    countDown(this.CountDown, seconds, (left) => {
      this.showTimeToDeal(left);
      if (left === 0) this.close();
    });
  }
  private showTimeToDeal(left: Seconds): void {
    const { _model: model } = this;
    if (!model) return;
    const isTied = model.dealsResult === DealsResult.TIED;
    const next = isTied ? 'TIPS_TIEBREAKER' : (NEXT[model.optData.state ?? 0] ?? 'END_WAIT1');
    const line = this._isKickByOther ? 'QIANBUGOU_JIESUAN' : next;
    this.CountDown.text = LanguageModel.getString(line, { num: left });
    if (model.is_recharge && left === UNTIL_DEAL) PopHelper.Instance.closeAlert();
  }

  private countToSwitch(): void {
    countDown(this.SwitchLabel, UNTIL_SWITCHING, (left) => {
      this.SwitchLabel.text = `${LanguageModel.getString('ZH_SWITCH')}(${left})`;
      if (left === 0) this.close(false, true);
    });
  }

  /** Once the result is shown, the players who have to leave are gone from the table. */
  private endDeal(model: RoomModel): void {
    const { roomData, allUserData, own } = model;
    if (variantOf(model) !== 'pool') {
      if (this._isKickByMoney) LobbyModel.Instance.kickRoomType = roomData.rtype ?? '';
    } else if (own?.res === OUT && own.rejoin && own.out_round === (roomData.round ?? 0) - 1) {
      offerRejoin(model, this.node);
    }
    allUserData.filterLeaveUser(this._isKickByMoney ? user.uid : 0);
  }

  /** If the next result comes while the window slides out, it stays. The table is still told of the close. */
  private reopen(): void {
    const { closing } = this;
    if (!closing) return;
    this.closing = null;
    tweens.stopTarget(this.Panel);
    this.Panel.y = HOME;
    tell(GameEvent.SCORE_WINDOW_CLOSE, closing);
  }

  private end(): void {
    PopHelper.Instance.hideBestDeclare();
    this._model = null;
    this.node.destroy();
    tell(GameEvent.SCORE_WINDOW_CLOSE, this.closing);
  }
}
