import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { single } from '#src/Game/fromework/global/single';
import { isRecord } from '#src/Game/fromework/global/TObj';
import type { HttpReply } from '#src/Game/fromework/net/HttpClient';
import { NetHttp } from '#src/Game/fromework/net/NetHttp';
import { masked, readJson, uncodeMsg } from '#src/Game/fromework/net/NetUtils';
import * as Platform from '#src/Game/platform/Platform';
import { GlobalValue } from '#src/Game/Script/global/GlobalValue';
import { GameConfig } from '#src/GameConfig';
import { WalletEvent } from '../../../global/enum/game/Event';
import { type Sent, toInteger, toNumber, toRecord } from '../../../model/common/record';
import { user } from '../../../model/user';

const ON = 1;
const OFF = 2;

/** The daily wheel: its prizes, what a draw costs, and how many the player has. */
export class TurnTableModel {
  static get Instance(): TurnTableModel {
    return single(TurnTableModel);
  }

  /** As sent: 1 opens the wheel. */
  switch: unknown = OFF;
  /** Prices in units of bonus. */
  one_bonus_amount = 0;
  ten_bonus_amount = 0;
  /** In the order of the wheel. */
  free_prize_config: readonly Sent[] | undefined;
  free_num = 0;
  charge_num = 0;
  /** Draws that can still be bought today. */
  day_available_num = 0;

  /** What the player can draw now. */
  get drawCount(): number {
    return this.free_num + this.charge_num;
  }
  get isOn(): boolean {
    return toInteger(this.switch) === ON;
  }

  getDrawData(): Promise<void> {
    return new Promise((done) => {
      ask('bonus_draw', {}, (data) => {
        this.takeWheel(toRecord(data));
        done();
      });
    });
  }

  /** Spends a draw; the answer names the prize. Without data it has failed. */
  sendDraw(): Promise<Sent | undefined> {
    return new Promise((done) => {
      ask('user_draw', { draw_num: '1' }, (data) => done(this.takeCounts(data)), true);
    });
  }

  sendBuyCount(count: '1' | '10'): Promise<Sent | undefined> {
    return new Promise((done) => {
      const take = (data: Sent | undefined) => {
        const taken = this.takeCounts(data);
        if (taken) tell(WalletEvent.REFRESH_TURNTABLE_DRAW_COUNT);
        done(taken);
      };
      ask('buy_draw', { draw_num: count }, take, true);
    });
  }

  /** The place of a prize on the wheel, from 0; -1: it is not there. */
  getDrawIndexFromId(id: number): number {
    return this.free_prize_config?.findIndex((prize) => toInteger(prize.id) === id) ?? -1;
  }

  private takeWheel(data: Sent): void {
    const { free_prize_config, draw_config, user_info } = data;
    if (!isRecord(draw_config) || !isRecord(user_info)) return;
    this.free_prize_config = Array.isArray(free_prize_config) ? free_prize_config.map(toRecord) : undefined;
    this.one_bonus_amount = toNumber(draw_config.one_bonus_amount);
    this.ten_bonus_amount = toNumber(draw_config.ten_bonus_amount);
    this.switch = draw_config.switch;
    this.takeCounts(data);
  }

  /** Returns the answer, or nothing if it cannot be read. */
  private takeCounts(data: Sent | undefined): Sent | undefined {
    const info = data?.user_info;
    if (!isRecord(info)) return undefined;
    this.charge_num = toInteger(info.charge_num) ?? 0;
    this.free_num = toInteger(info.free_num) ?? 0;
    this.day_available_num = toInteger(info.day_available_num) ?? 0;
    tell(WalletEvent.REFRESH_TURNTABLE_RED_STATUS);
    return data;
  }
}

type Take = (data: Sent | undefined) => void;
/** `once`: it moves money, so it is never sent again by itself. An answer that fails to come has no data either. */
function ask(action: string, more: object, take: Take, once = false): void {
  const asker = {
    package: GameConfig.PackageName,
    imei: Platform.getOnlyID(),
    source: GameConfig.Channel,
    version: Platform.getVersionCode(),
    u: user.uid,
    t: user.token,
  };
  const envelope = { m: 'BonusDraw', f: action, d: { ...asker, ...more } };
  console.log(masked(envelope));
  const read = ({ response }: HttpReply) => {
    const answer = toRecord(uncodeMsg(readJson(response)));
    console.log(masked(answer));
    take(isRecord(answer.d) ? answer.d : undefined);
  };
  const failed = once ? () => take(undefined) : undefined;
  NetHttp.Instance.post(GlobalValue.getInstance().HttpServerUrl, envelope, read, false, failed);
}
