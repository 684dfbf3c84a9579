import {
  type Button,
  ease,
  type Label,
  type Node,
  type ScrollView,
  type Seconds,
  tween,
  tweens,
} from '#engine';
import { flyCoins } from '#src/Game/client/component/flyCoins';
import { calling } from '#src/Game/client/global/calling';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { SEVEN_DAYS_TASK } from '#src/Game/client/global/enum/game/Event';
import type { UserInfo } from '#src/Game/client/logic/ui/UserInfo/UserInfo';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { MonthCardProxy } from '#src/Game/client/model/MonthCardProxy';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { addMoney } from '#src/Game/fromework/global/TNumber';
import { openAddCash } from '../../Wallet/opening';
import { withSymbol } from '../../Wallet/texts';
import { openPanel } from '../Lobby/opening';
import type { ChestSpot } from './ChestSpot';
import type { DayButton } from './DayButton';
import type { ExpBar } from './ExpBar';
import { isWaiting, type SevenDays, type Task, TaskType } from './records';
import * as Model from './SevenDaysTaskModel';
import type { TaskItem } from './TaskItem';
import { TaskPage } from './TaskPage';
import type { TaskRows } from './TaskRows';

const { state } = Model;

const DAY: Seconds = 86_400;
const LAST_DAY = 6;
/** The index of the chests in the list of days. */
const CHESTS = 7;
/** The distance from one day's button to the next. */
const PITCH = 130;
const PAUSE: Seconds = 1;
/** The kinds of rewards that the headline adds up. */
const MONEY: readonly number[] = [1, 3, 4];

/** What a new player can earn in the first seven days. */
export class SevenDaysTask extends TaskPage implements Model.SevenDaysPage {
  Remaining!: Label;
  Headline!: Label;
  Days!: DayButton[];
  DayStrip!: ScrollView;
  Rows!: TaskRows;
  Exp!: ExpBar;
  /** Shows for a moment what a closed chest holds. */
  Bubble!: Node;
  BubbleCoin!: Node;
  BubbleBag!: Node;
  BubbleAmount!: Label;
  MonthCard!: Node;
  MonthCardValues!: Label[];

  protected readonly taskType = 2;
  /** The day that the player has tapped. */
  private chosen: number | undefined;
  /** Whether a task is being claimed, and whether a chest is. */
  private isPlay3 = false;
  private isPlay1 = false;

  override onLoad(): void {
    state.SevenDaysTask = this;
    if (state.SevenDaysTaskData) this.refreshLayer();
    Model.get7DaysTaskData();
  }

  /** Called after a claim that has failed, or whose answer got lost. */
  private recover(unlock: () => void): void {
    unlock();
    Model.get7DaysTaskData(() => void this.refreshLobbyIfLeft());
  }

  private get left(): Seconds {
    return Model.getIndiaTimeByTime(state.SevenDaysTaskData?.end_time ?? 0) - Model.getTodayIndiaTime();
  }
  /** The last day that is open; the seventh if nothing is locked or the event is over. */
  private get curDay(): number {
    const locked = (state.SevenDaysTaskData?.task ?? []).findIndex(([first]) => first?.is_show === 0);
    return locked > 0 && this.left > 0 ? locked - 1 : LAST_DAY;
  }
  private get curChooseDay(): number {
    return this.chosen ?? this.curDay;
  }

  private tasksOf(day: number): readonly Task[] {
    return state.SevenDaysTaskData?.task?.[day] ?? [];
  }

  // ---- drawing

  refreshLayer(isClaimed = false): void {
    const num = Math.max(0, Math.ceil(this.left / DAY));
    this.Remaining.text = LanguageModel.getString('TASK_REMAINING', { num });
    if (num === 0) this.chosen = undefined;
    this.Headline.text = withSymbol(headlineOf(state.SevenDaysTaskData));
    for (const [i, button] of this.Days.entries()) {
      button.choose(i === this.curChooseDay);
      this.refreshDot(i);
    }
    this.Rows.show(this.tasksOf(this.curChooseDay), this.lockedText);
    this.refreshExp(isClaimed);
    this.scheduleOnce(() => this.DayStrip.scrollTo({ x: PITCH * this.curChooseDay }));
    for (const label of this.MonthCardValues) label.text = withSymbol(getMonthCardMoney());
  }

  private refreshDot(day: number): void {
    const button = this.Days[day];
    if (button) button.RedDot.active = this.tasksOf(day).some(isWaiting);
  }

  /** When a task of the chosen day can be begun; '' for one that is open. */
  private readonly lockedText = ({ is_show }: Task): string => {
    if (is_show !== 0) return '';
    const days = this.curChooseDay - this.curDay;
    return days > 1
      ? LanguageModel.getString('TASK_LATER', { num: days - 1 })
      : LanguageModel.getString('TASK_TOMORROW');
  };

  private refreshExp(isClaimed: boolean): void {
    const chests = this.tasksOf(CHESTS);
    if (chests.length > 0)
      this.Exp.show(chests, (state.SevenDaysTaskData?.all_reward_exp ?? 0) / 100, isClaimed);
    else console.log('No exp task');
  }

  // ---- days

  onBtnDayClick(_: Button, text: string): void {
    const day = Number(text);
    const before = this.curChooseDay;
    if (day === before || this.Rows.isSliding) return;
    this.chosen = day;
    this.Days[before]?.choose(false);
    this.Days[day]?.choose(true);
    this.refreshDot(day);
    this.Rows.change(this.tasksOf(day), day > before ? -1 : 1, this.lockedText);
  }

  // ---- tasks

  taskItemClick(index: number, item: TaskItem): void {
    const task = this.tasksOf(this.curChooseDay)[index];
    if (!task || this.isPlay3 || task.is_receive) return;
    if (task.is_completed) this.claim(index, item, task);
    else this.leadTo(task);
  }

  private claim(index: number, item: TaskItem, { isBag }: Task): void {
    const unlock = () => void (this.isPlay3 = false);
    const take = () => {
      if (this.refreshLobbyIfLeft()) return;
      flyCoins(item.Coin, this.jingbi, this.light, unlock, isBag);
      this.refreshLayer(true);
    };
    this.isPlay3 = true;
    Model.receive7DaysTaskReward(String(this.curChooseDay + 1), index, take, () => this.recover(unlock));
  }

  /** Leads to where the task can be done. */
  private leadTo({ type, play_type }: Task): void {
    const way = ROUTES[type];
    if (way) {
      this.onCloseLayerClick();
      way(play_type);
    } else if (type !== TaskType.LOGIN) console.log(`Select task failed,${type}`);
  }

  // ---- chests

  onBoxClick(spot: ChestSpot, text: string): void {
    const chest = this.tasksOf(CHESTS)[Number(text)];
    if (!chest || this.isPlay1 || chest.is_receive) return;
    if (chest.is_completed) this.openChest(spot, text, chest);
    else this.showBubble(spot, chest);
  }

  private openChest(spot: ChestSpot, index: string, { isMonthCard, isBag }: Task): void {
    const finish = () => {
      this.refreshLayer(true);
      this.isPlay1 = false;
    };
    const take = () => {
      if (this.refreshLobbyIfLeft()) return;
      if (isMonthCard) {
        this.showMonthCard(spot, finish);
        return;
      }
      flyCoins(spot.node, this.jingbi, this.light, undefined, isBag);
      spot.Chest.play('open');
      this.scheduleOnce(finish, PAUSE);
    };
    this.isPlay1 = true;
    Model.receive7DaysTaskReward(String(CHESTS + 1), index, take, () =>
      this.recover(() => (this.isPlay1 = false)),
    );
  }

  private showMonthCard(spot: ChestSpot, finish: () => void): void {
    const { MonthCard } = this;
    Object.assign(MonthCard, this.node.toLocal(spot.node.toWorld()), { scale: 0.2, active: true });
    tween(MonthCard)
      .to(PAUSE, { x: 137, y: 0, scale: 1 }, ease.cubicIn)
      .delay(PAUSE)
      .call(() => {
        openPanel(UIPath.MonthCard);
        MonthCard.active = false;
        finish();
      })
      .start();
  }

  private showBubble(spot: ChestSpot, { reward_coins, isBag, isMonthCard }: Task): void {
    const { Bubble } = this;
    this.BubbleBag.active = isBag;
    this.BubbleCoin.active = !isBag;
    this.BubbleAmount.text = isMonthCard ? getMonthCardMoney() : reward_coins;
    tweens.stopTarget(Bubble);
    Object.assign(Bubble, { x: this.node.toLocal(spot.node.toWorld()).x + 30, active: true });
    tween(Bubble).delay(PAUSE).set({ active: false }).start();
  }
}

/** All that the second month card of the list brings. */
export function getMonthCardMoney(): number {
  const card = MonthCardProxy.Instance.monthCardAll.all_month_card[1];
  const { deposit = 0, bonus = 0, day_deposit = 0, day = 0 } = card ?? {};
  return addMoney(deposit, bonus, day_deposit * day);
}

const play = (cls: number): void => tell(SEVEN_DAYS_TASK.OPEN_GAME, Model.gameOf(cls));
const addCash = (): void => openAddCash('Lobby');
const ROUTES: Readonly<Record<string, (playType: number) => void>> = {
  [TaskType.BET_AMOUNT]: play,
  [TaskType.BET_NUMBER]: play,
  [TaskType.WIN_AMOUNT]: play,
  [TaskType.PLAY_GAME_ROUND]: play,
  [TaskType.RECHARGE_AMOUNT]: addCash,
  [TaskType.RECHARGE_NUMBER]: addCash,
  [TaskType.RECHARGE_AMOUNT_ONE]: addCash,
  [TaskType.MOBILE]: () => openPanel(UIPath.UserInfo, calling<UserInfo>('InitView', 0)),
};

/** What can be won in all, rounded up to hundreds; at least 1000, and at most 10,000. */
function headlineOf(event: SevenDays | null): number {
  const inMoney =
    event?.task?.flat().filter(({ reward_coins_type }) => MONEY.includes(reward_coins_type)) ?? [];
  const sum = addMoney(...inMoney.map(({ reward_coins }) => reward_coins));
  return Math.ceil(Math.min(9999, Math.max(1000, sum)) / 100) * 100;
}
