import type { Node, Toggle } from '#engine';
import { user } from '#src/Game/client/model/user';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { TableList } from '#src/Game/fromework/component/TableView/TableList';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { BlastGameEvent, BlastUIEvent } from './Common/BlastEvent';
import { BlastModel } from './Common/BlastModel';
import { BlastProxy } from './Common/BlastProxy';
import { type HistoryData, RoundState, type UserData, type UserRecord } from './Common/BlastStruct';
import { BlastLotteryRecordItem, BlastMyRecordItem, BlastThisRoundItem } from './recordRows';

const [THIS_ROUND, HISTORY, MINE] = [0, 1, 2];
/** The seconds after which the list of a running round is sorted again. */
const REFRESH = 1.5;

/** Three lists: the players of this round, past flights, and the player's own bets. */
export class BlastRecordPanel extends Listener {
  ThisRoundList!: TableList;
  LotteryRecordList!: TableList;
  MyRecordList!: TableList;
  Toggles!: readonly Toggle[];
  /** Shown in place of the player's own list when that is empty. */
  Empty!: Node;

  private _curIndex = THIS_ROUND;
  private _isInit = false;
  /** The current multiple. */
  private _rate = 0;
  private _thisRoundList: readonly UserData[] = [];
  private _lotteryList: readonly HistoryData[] = [];
  private _myList: readonly UserRecord[] = [];

  protected override readonly events = {
    [BlastGameEvent.GAME_RECONNECT]: this.onReconnect,
    [BlastGameEvent.S2C_RESET_BLAST]: this.onReset,
    [BlastUIEvent.BLAST_RECORD_ROUND_REFRESH]: this.refreshRoundList,
    [BlastUIEvent.BLAST_RECORD_LOTTERY_REFRESH]: this.refreshLotteryList,
    [BlastGameEvent.S2C_USER_RECORD_BLAST]: this.refreshMyList,
    [BlastUIEvent.BLAST_SYNC_TIME_RATE]: this.refreshTime,
    [BlastUIEvent.BLAST_ROCKET_STOP]: this.unscheduleAll,
  };

  override onEnable(): void {
    super.onEnable();
    this.MyRecordList.node.on('scroll-to-bottom', this.loadMoreMyRecord, this);
  }
  override onDisable(): void {
    super.onDisable();
    this.MyRecordList.node.off('scroll-to-bottom', this.loadMoreMyRecord, this);
    this.unscheduleAll();
  }

  onToggleClicked(_: Toggle, text: string): void {
    const index = Number(text);
    if (index !== this._curIndex) this.setListActive(index);
  }

  private setListActive(index: number): void {
    this._curIndex = index;
    this.Empty.active = false;
    for (const [tab, list] of this.lists.entries()) list.node.active = tab === index;
    if (index === THIS_ROUND) this.refreshRoundList();
    else if (index === HISTORY) this.refreshLotteryList();
    else this.restartMyList();
  }
  private get lists(): readonly TableList[] {
    return [this.ThisRoundList, this.LotteryRecordList, this.MyRecordList];
  }

  private onReconnect(): void {
    const { _isInit: isInit, _curIndex: index, Toggles } = this;
    this._isInit = true;
    if (!isInit) {
      for (const [tab, toggle] of Toggles.entries()) toggle.checked = tab === index;
      this.setListActive(index);
    } else if (index === MINE) BlastProxy.Instance.sendUserRecord();
    else this.setListActive(index);
  }
  private onReset(): void {
    if (this._curIndex === MINE) this.restartMyList();
  }
  private refreshTime({ detail }: BusEvent<{ rate: number }>): void {
    this._rate = detail?.rate ?? 0;
  }

  // ---- this round

  private refreshRoundList(): void {
    if (!this.ThisRoundList.node.active) return;
    const { allUserData, roomData } = BlastModel.Instance;
    const players = [...allUserData.values()].filter(
      ({ state, bet_record }) => state && bet_record.amount > 0,
    );
    for (const player of players) player.nowRate = this._rate;
    const sorted = sortThisRound(players, roomData.state);
    const isOwn = ({ uid }: UserData) => uid === user.uid;
    this._thisRoundList = [...sorted.filter(isOwn), ...sorted.filter((player) => !isOwn(player))];
    this.ThisRoundList.numItems = this._thisRoundList.length;
    this.scheduleOnce(this.recheck, REFRESH);
  }
  private readonly recheck = (): void => {
    const { state } = BlastModel.Instance.roomData;
    if (state === RoundState.BETTING || state === RoundState.FLYING) this.refreshRoundList();
  };
  onThisRoundRender(row: Node, index: number): void {
    const player = this._thisRoundList[index];
    if (player) row.get(BlastThisRoundItem)?.onItemInitCallFunc(player);
  }

  // ---- past flights

  private refreshLotteryList(): void {
    if (!this.LotteryRecordList.node.active) return;
    this._lotteryList = BlastModel.Instance.declearHistory.getHistoryAry();
    this.LotteryRecordList.numItems = this._lotteryList.length;
  }
  onLotteryRender(row: Node, index: number): void {
    const flight = this._lotteryList[index];
    if (flight) row.get(BlastLotteryRecordItem)?.onItemInitCallFunc(flight);
  }

  // ---- the player's bets

  private restartMyList(): void {
    BlastModel.Instance.user_record.length = 0;
    BlastProxy.Instance.userPage = 0;
    this.loadMoreMyRecord();
  }
  private loadMoreMyRecord(): void {
    BlastProxy.Instance.sendUserRecord();
  }
  private refreshMyList(): void {
    if (!this.MyRecordList.node.active) return;
    this._myList = [...BlastModel.Instance.user_record];
    this.MyRecordList.numItems = this._myList.length;
    this.Empty.active = this._myList.length === 0;
  }
  onMyRender(row: Node, index: number): void {
    const record = this._myList[index];
    if (record) row.get(BlastMyRecordItem)?.onItemInitCallFunc(record);
  }
}

/**
 * Before the flight, the latest bets come first; in flight, players whose multiple it has passed; after the
 * flight, the highest multiples.
 */
export function sortThisRound(players: readonly UserData[], state: number): UserData[] {
  const highest = (a: UserData, b: UserData) => b.bet_record.multiple - a.bet_record.multiple;
  if (state === RoundState.FLYING) {
    const isPassed = ({ nowRate, bet_record }: UserData) => nowRate > 0 && nowRate >= bet_record.multiple;
    const others = players.filter((player) => !isPassed(player));
    return [...players.filter(isPassed).sort(highest), ...others];
  }
  if (state === RoundState.CRASHED || state === AFTER_ROUND) return players.toSorted(highest);
  return players.toSorted((a, b) => b.index - a.index);
}
const AFTER_ROUND = 1;
