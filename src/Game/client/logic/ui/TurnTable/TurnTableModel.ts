import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { single } from '#src/Game/fromework/global/single';
import { isRecord } from '#src/Game/fromework/global/TObj';
import { NetHttp } from '#src/Game/fromework/net/NetHttp';
import { readJson, uncodeMsg } from '#src/Game/fromework/net/NetUtils';
import * as Platform from '#src/Game/platform/Platform';
import { GlobalValue } from '#src/Game/Script/global/GlobalValue';
import { GameConfig } from '#src/GameConfig';
import { WalletEvent } from '../../../global/enum/game/Event';
import {
  numeric,
  record,
  type Sent,
  toInteger,
  toList,
  toNumber,
  toRecord,
  toRecords,
  whole,
} from '../../../model/common/record';
import { user } from '../../../model/user';
import { loginWatch } from '../../../model/wallet/loginOver';
import { moveMoney } from '../../../model/wallet/service';

const ON = 1;
const OFF = 2;

export class WheelPrize extends record({
  id: whole(),
  /** `MoneyType` */
  prize_type: whole(),
  /** Units. */
  prize_num: numeric(),
}) {}

/** The daily wheel: its prizes, what a draw costs, and how many the player has. */
export class TurnTableModel {
  static get Instance(): TurnTableModel {
    return single(TurnTableModel);
  }

  /** As the service sends it: 1 if the wheel is on. */
  switch: unknown = OFF;
  /** Prices in units of bonus. */
  one_bonus_amount = 0;
  ten_bonus_amount = 0;
  /** In the order of the wheel. */
  free_prize_config: readonly WheelPrize[] = [];
  free_num = 0;
  charge_num = 0;
  /** Draws that can still be bought today. */
  day_available_num = 0;

  /** How many draws the player has. */
  get drawCount(): number {
    return this.free_num + this.charge_num;
  }
  get isOn(): boolean {
    return toInteger(this.switch) === ON;
  }

  getDrawData(): Promise<void> {
    return new Promise((done) => {
      ask((data) => {
        this.takeWheel(data);
        done();
      });
    });
  }

  /** Spends a draw. Resolves to the prize, or to undefined if the draw failed or its answer got lost. */
  sendDraw(): Promise<WheelPrize | undefined> {
    return new Promise((done) => {
      move('user_draw', '1', (data) => {
        const [drawn] = this.takeCounts(data) ? toList(data.prize_info) : [];
        done(drawn ? new WheelPrize(toRecord(drawn).prize_data) : undefined);
      });
    });
  }

  /** Resolves to whether the service has confirmed the sale. */
  sendBuyCount(count: '1' | '10'): Promise<boolean> {
    return new Promise((done) => {
      move('buy_draw', count, (data) => {
        const isSold = this.takeCounts(data);
        if (isSold) tell(WalletEvent.REFRESH_TURNTABLE_DRAW_COUNT);
        done(isSold);
      });
    });
  }

  /** The place of a prize on the wheel, from 0; -1: it is not there. */
  getDrawIndexFromId(id: number): number {
    return this.free_prize_config.findIndex((prize) => prize.id === id);
  }

  private takeWheel(data: Sent): void {
    const { free_prize_config, draw_config, user_info } = data;
    if (!isRecord(draw_config) || !isRecord(user_info)) return;
    this.free_prize_config = toRecords(free_prize_config, WheelPrize);
    this.one_bonus_amount = toNumber(draw_config.one_bonus_amount);
    this.ten_bonus_amount = toNumber(draw_config.ten_bonus_amount);
    this.switch = draw_config.switch;
    this.takeCounts(data);
  }

  /** Tells whether the answer can be read. */
  private takeCounts(data: Sent): boolean {
    const info = data.user_info;
    if (!isRecord(info)) return false;
    this.charge_num = toInteger(info.charge_num) ?? 0;
    this.free_num = toInteger(info.free_num) ?? 0;
    this.day_available_num = toInteger(info.day_available_num) ?? 0;
    tell(WalletEvent.REFRESH_TURNTABLE_RED_STATUS);
    return true;
  }
}

/** Gets an empty record if the request has failed, or if nobody knows whether it has. */
type Take = (data: Sent) => void;
function ask(take: Take): void {
  const envelope = { m: 'BonusDraw', f: 'bonus_draw', d: asker() };
  const isLoginOver = loginWatch();
  NetHttp.Instance.post(GlobalValue.getInstance().HttpServerUrl, envelope, ({ response }) => {
    const data = toRecord(toRecord(uncodeMsg(readJson(response))).d);
    if (!isLoginOver(data.c)) take(data);
  });
}
function move(action: 'user_draw' | 'buy_draw', draw_num: string, take: Take): void {
  moveMoney(action, { ...asker(), draw_num }, (outcome) =>
    take(outcome.kind === 'done' ? outcome.reply : {}),
  );
}

const asker = () => ({
  package: GameConfig.PackageName,
  imei: Platform.getOnlyID(),
  source: GameConfig.Channel,
  version: Platform.getVersionCode(),
  u: user.uid,
  t: user.token,
});
