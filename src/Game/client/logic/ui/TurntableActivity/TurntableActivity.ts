import {
  type Button,
  clone,
  type Label,
  type Node,
  type Prefab,
  ports,
  type Seconds,
  type SkeletonPlayer,
  tween,
} from '#engine';
import { calling } from '#src/Game/client/global/calling';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { LobbyEvent, WalletEvent } from '#src/Game/client/global/enum/game/Event';
import { GameType, PlayType } from '#src/Game/client/global/enum/game/Game';
import { C2S } from '#src/Game/client/global/enum/net/C2S';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import type { LobbyView } from '#src/Game/client/logic/ui/Lobby/LobbyView';
import { toInteger, toNumber, toRecord, toRecords } from '#src/Game/client/model/common/record';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { sendPlain } from '#src/Game/client/model/requests';
import { toAmounts, user } from '#src/Game/client/model/user';
import { Listener } from '#src/Game/fromework/component/Listener';
import { EventHelper, tell } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { isRecord } from '#src/Game/fromework/global/TObj';
import { ConfigHelper } from '#src/Game/fromework/helper/ConfigHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { NetState } from '#src/Game/fromework/net/NetState';
import * as Platform from '#src/Game/platform/Platform';
import { GameConfig } from '#src/GameConfig';
import { WalletProxy } from '../../../model/WalletProxy';
import { openAddCash } from '../../Wallet/opening';
import { joinGame, openPanel } from '../Lobby/opening';
import type { JackpotCounter } from './JackpotCounter';
import { toPrizes } from './prizes';
import type { SeasonDraws } from './SeasonDraws';
import { CLAIMED, type SeasonTask } from './SeasonTask';
import { Winner, type WinnerList } from './WinnerList';

/** The event's name in the service's list of activities. */
const ACTIVITY = 'diwali';
const POLL: Seconds = 2;
const FLIGHT: Seconds = 0.5;
const MOST_FLIGHTS = 5;
/** The least deposit that brings a chance. What is beyond it counts towards the next one. */
const DEPOSIT = 100;

/** The codes of the service's refusals. */
export const TurntableActivityResult = {
  RECEIVED: 200,
  TYPE_ERROR: 201,
  NO_MONEY: 202,
  NO_LUCKY_DRAW_NUM: 203,
  ACTIVITY_END: 204,
} as const;

/** In the order of their rows; a claim names a task by its number there, from 1. */
const TASKS = [
  { name: 'de', field: 'cash_amount' },
  { name: 'si', field: 'sign_in' },
  { name: 'wi', field: 'tp_rummy_win_round' },
  { name: 'be', field: 'hundred_bet' },
] as const;
const NONE = -1;

/** The wheel of a season: tasks bring chances, chances bring prizes, and all of them feed the jackpot. */
export class TurntableActivity extends Listener {
  Jackpot!: JackpotCounter;
  Winners!: WinnerList;
  Draws!: SeasonDraws;
  /** In the order of `TASKS`. */
  Tasks!: SeasonTask[];
  /** Where claimed chances fly to. */
  haveNum!: Node;
  node_tips!: Node;
  /** Stands beside the row that it explains. */
  TipsBoard!: Node;
  lab_tips!: Label;
  /** Beads of light round the three best sectors. */
  liangkuan!: SkeletonPlayer[];
  /** Says that the event has ended. */
  activityEnd!: Prefab;

  /** How far the player has come with each task; null until the service has told. */
  private taskInfoData: Readonly<Record<string, number>> | null = null;
  /** The number of the task whose chances are being claimed, from 1. */
  private curReceiveType = NONE;
  private winnerCount = 0;
  /** How often the service has sent the number of chances, which includes those that are still flying. */
  private told = 0;
  private isOver = false;

  // ---- the service

  protected override readonly events = {
    [NetState.NET_WEBSOCKET_CONNECT_OPEN]: this.askAgain,
    [LobbyEvent.LOBBY_NEW_DAY]: this.getTaskInfoData,
  };
  protected override readonly messages = {
    [S2C.USER.PRIZE_POOL]: this.receiveServicesDataForPrizePool,
    [S2C.USER.TASK_INFO]: this.receiveServicesDataForTaskInfo,
    [S2C.USER.RECEIVE_CHANCE]: this.receiveServicesDataForLuckyDraw,
    [S2C.USER.ACTIVITY_DRAW]: this.receiveServicesLuckyDrawResult,
    [S2C.ERROR.ERROR_CODE]: this.giveUp,
  };

  override start(): void {
    this.askForAll();
    for (const frame of this.liangkuan)
      this.scheduleOnce(() => frame.play('idle2', true), 0.5 * ports().random());
  }
  private askForAll(): void {
    this.getPrizePoolData();
    this.getTaskInfoData();
  }
  /** Called after a new connection: what was under way on the old one is lost. */
  private askAgain(): void {
    this.giveUp();
    this.askForAll();
  }
  private giveUp(): void {
    this.curReceiveType = NONE;
    this.Draws.giveUp();
  }

  private readonly getPrizePoolData = (): void => ask(C2S.PRIZE_POOL);
  private getTaskInfoData(): void {
    ask(C2S.TASK_INFO);
  }

  /** Returns true for a refusal. If the event is over, the player is told so. */
  private heedRefusal(answer: unknown): boolean {
    const code = toInteger(toRecord(answer).c) ?? 0;
    if (code === TurntableActivityResult.ACTIVITY_END) this.showActivityEndTips();
    return code >= TurntableActivityResult.RECEIVED;
  }

  // ---- the jackpot and who has won

  private receiveServicesDataForPrizePool({ detail }: BusEvent): void {
    if (this.heedRefusal(detail) || !isRecord(detail)) return;
    this.Jackpot.show(toNumber(detail.pool_money));
    this.scheduleOnce(this.pollPrizePool, POLL);
    const winners = toRecords(detail.winner_list, Winner);
    if (winners.length > 0 && !this.Draws.isTurning)
      this.Winners.show(winners, winners.length > this.winnerCount);
    this.winnerCount = winners.length;
  }
  private readonly pollPrizePool = (): void => {
    if (hasEnded()) this.showActivityEndTips();
    else this.getPrizePoolData();
  };

  private showActivityEndTips(): void {
    if (this.isOver) return;
    this.isOver = true;
    this.node.add(this.activityEnd.instantiate());
  }

  // ---- tasks

  private receiveServicesDataForTaskInfo({ detail }: BusEvent): void {
    if (this.heedRefusal(detail) || !isRecord(detail)) return;
    const { today_task, draw_chance } = detail;
    this.taskInfoData = toAmounts(today_task);
    this.refreshLayer();
    this.Draws.draw_chance = toNumber(draw_chance);
    this.told++;
  }
  private refreshLayer(): void {
    for (const [i, { field }] of TASKS.entries()) this.Tasks[i]?.show(this.taskInfoData?.[field] ?? 0);
  }

  /** Claims what a task has brought, or leads to where it can be done. */
  onReceiveClick(_: Button, name: string): void {
    const index = TASKS.findIndex((task) => task.name === name);
    const [task, row] = [TASKS[index], this.Tasks[index]];
    const value = task && this.taskInfoData?.[task.field];
    if (this.curReceiveType !== NONE || !row || value === undefined || value === CLAIMED) return;
    if (value < row.target) {
      this.routes[name]?.();
      return;
    }
    this.curReceiveType = index + 1;
    ask(C2S.RECEIVE_CHANCE, { type: this.curReceiveType });
  }
  private readonly routes: Readonly<Record<string, () => void>> = {
    de: () => {
      openAddCash();
      this.onCloseClick();
    },
    si: () => {
      openPanel(UIPath.Signin);
      this.onCloseClick();
    },
    wi: () => {
      const lobby = UIHelper.Instance.uiLayer?.child('LobbyView');
      if (lobby) calling<LobbyView>('openPlayList', GameType.TeenPatti, PlayType.TP_3PATTI)(lobby);
      this.onCloseClick();
    },
    be: () => joinGame(PlayType.GAME_DRAGON_VS_TIGER),
  };

  private receiveServicesDataForLuckyDraw({ detail }: BusEvent): void {
    if (this.curReceiveType === NONE) return;
    const index = this.curReceiveType - 1;
    const task = TASKS[index];
    const count = toInteger(detail) ?? 0;
    if (this.heedRefusal(detail) || count < 1 || !task || !this.taskInfoData) {
      if (count < 1) console.log('Receive lucky draw num failed');
      this.curReceiveType = NONE;
      return;
    }
    const { [task.field]: value = 0 } = this.taskInfoData;
    const left = task.field === 'cash_amount' ? value % DEPOSIT : CLAIMED;
    this.taskInfoData = { ...this.taskInfoData, [task.field]: left };
    this.fly(this.Tasks[index]?.Icon, count);
    this.refreshLayer();
  }

  /** Makes icons fly to the chances. Each adds one chance as it arrives, the last one all that are left. */
  private fly(icon: Node | undefined, count: number): void {
    if (!icon) return;
    const flights = Math.min(count, MOST_FLIGHTS);
    const { x, y } = this.node.toLocal(this.haveNum.toWorld());
    const { told } = this;
    for (let k = 0; k < flights; k++) {
      const flying = Object.assign(clone(icon), this.node.toLocal(icon.toWorld()));
      this.node.add(flying);
      tween(flying)
        .delay(0.1 * k)
        .to(FLIGHT, { x, y: y + 24 })
        .call(() => {
          flying.destroy();
          const isLast = k === flights - 1;
          if (this.told === told) this.Draws.draw_chance += isLast ? count - k : 1;
          if (isLast) this.curReceiveType = NONE;
        })
        .start();
    }
  }

  // ---- draws

  onStartTurnClick(): void {
    const times = this.Draws.begin();
    if (times > 0) ask(C2S.ACTIVITY_DRAW, { times });
  }
  private receiveServicesLuckyDrawResult({ detail }: BusEvent): void {
    if (this.heedRefusal(detail)) this.Draws.giveUp();
    else this.Draws.take(toPrizes(detail));
  }

  // ---- explanations

  onShowDepositTips(): void {
    this.explain('SEASON_DEPOSIT_TIPS', this.Tasks[0]);
  }
  onShowBetTIps(): void {
    this.explain('SEASON_BET_TIPS', this.Tasks[3]);
  }
  private explain(id: string, row: SeasonTask | undefined): void {
    this.lab_tips.text = LanguageModel.getString(id);
    if (row) this.TipsBoard.y = this.node.toLocal(row.node.toWorld()).y;
    this.node_tips.active = true;
  }
  onHideTips(): void {
    this.node_tips.active = false;
  }

  onCloseClick(): void {
    const { taskInfoData: today_task } = this;
    const { draw_chance } = this.Draws;
    UIHelper.Instance.removeMaskLayer(this.node);
    // the balance then includes what the wheel has brought
    WalletProxy.Instance.sendGetUserWallet();
    tell(WalletEvent.REFRESH_DIWALI_StATUS);
    if (today_task) EventHelper.Instance.Net.emit(S2C.USER.TASK_INFO, { today_task, draw_chance });
  }
}

function ask(row: C2S, more: object = {}): void {
  sendPlain(row, { imei: Platform.getImei(), source: GameConfig.Channel, uid: user.uid, ...more });
}

function hasEnded(): boolean {
  const { activityList = [], serviceTime } = ConfigHelper.Instance;
  const activity = activityList.find(({ name }) => name === ACTIVITY);
  return activity !== undefined && serviceTime >= activity.end_time * 1000;
}
