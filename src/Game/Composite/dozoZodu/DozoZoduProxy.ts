import { after, onRestart } from '#engine';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { C2S } from '#src/Game/client/global/enum/net/C2S';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { type Sent, toList, toNumber, toReal } from '#src/Game/client/model/common/record';
import { checkCardType, TeenPattiCardType } from '#src/Game/client/teenpatti/model/TeenPattiCheckTools';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { FastRoomProxy, Pages } from '../FastRoom/FastRoomProxy';
import { DozoZoduEvent, DozoZoduUIEvent } from './DozoZoduEvent';
import { DozoZoduModel } from './DozoZoduModel';
import { cutUnits, JackPotRecord, UserRecord } from './DozoZoduStruct';

/** The line to the fast room with the jackpot, which a hand of three equal cards wins. */
export class DozoZoduProxy extends FastRoomProxy<UserRecord> {
  private static instance: DozoZoduProxy | undefined;
  static {
    onRestart(() => (DozoZoduProxy.instance = undefined));
  }
  static get Instance(): DozoZoduProxy {
    return (DozoZoduProxy.instance ??= new DozoZoduProxy());
  }

  private jackPotPages = new Pages();

  private constructor() {
    super(PlayType.GAME_LOTO_FAST, {
      [S2C.GAME.ROOM_GET_JACKPOT_HISTORY]: ({ total, page_data }) => {
        this.jackPotPages.total = this.readTotal(total, this.jackPotPages);
        this.model.jackpot_record.push(...toList(page_data).map((row) => new JackPotRecord(row)));
        tell(DozoZoduEvent.S2C_JACKPOT_RECORD_FAST);
      },
    });
  }

  override clear(): void {
    super.clear();
    this.jackPotPages = new Pages();
  }

  sendJackPotRecord(): void {
    this.askForPage(C2S.ROOM_GET_JACKPOT_HISTORY, this.jackPotPages.next());
  }

  protected get model(): DozoZoduModel {
    return DozoZoduModel.Instance;
  }
  protected readRecord(row: unknown): UserRecord {
    return new UserRecord(row);
  }
  /** Smaller totals say nothing. */
  protected override readTotal(total: unknown, pages: Pages): number {
    return toNumber(total) >= Pages.SIZE ? toNumber(total) : pages.total;
  }

  protected override refreshMore(message: Sent): void {
    const { model } = this;
    const { stime, bigwinner_info, last_jackpot_time, last_jackpot_round, jackpot_total_pool } = message;
    model.bigWinnerData.refresh(bigwinner_info);
    const last = toReal(last_jackpot_time);
    if (last !== undefined) {
      model.jackpot_time = toNumber(stime) - last;
      model.jackpot_round = toNumber(last_jackpot_round);
      this.tellTime();
    }
    if (jackpot_total_pool !== undefined) model.jackpot_total_pool = cutUnits(jackpot_total_pool);
    tell(DozoZoduUIEvent.UI_JACKPOT_REFRESH_MONEY, { money: model.jackpot_total_pool });
  }

  protected override roundShown(): void {
    const { model } = this;
    if (checkCardType(model.show_card) !== TeenPattiCardType.Trail) {
      model.jackpot_round++;
      return;
    }
    model.jackpot_time = 0;
    model.jackpot_round = 0;
    after(2000, () => this.tellTime());
  }

  private tellTime(): void {
    tell(DozoZoduUIEvent.UI_JACKPOT_REFRESH_TIME, { startTime: this.model.jackpot_time });
  }
}
