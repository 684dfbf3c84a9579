import type { Seconds } from '#engine';
import { TeenPattiEvent } from '#src/Game/client/global/enum/game/Event';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { toNumber, toRecord } from '#src/Game/client/model/common/record';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { user } from '#src/Game/client/model/user';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { COMPARE, COMPARES } from './states';
import type { TeenPattiLogic } from './TeenPattiLogic';

/** How long a seat says that its player has refused. */
const REFUSAL: Seconds = 2;

/** Two players compare their cards. Unless they are the last two, the one who is asked has to agree. */
export class Duels {
  /** The seats of a side show that waits for an answer. */
  private asked: readonly number[] = [];

  constructor(private readonly logic: TeenPattiLogic) {}

  _onInitiateCompare({ detail }: BusEvent): void {
    const { logic } = this;
    const asker = toNumber(toRecord(detail).uid);
    PopHelper.Instance.hideWaiting(true);
    logic.view.pot.playRise(logic.getSeatIndexByUid(asker));
    this.begin(asker);
    logic._refreshRoomOpt();
  }

  /** Called when the player enters, or comes back, while two players compare their cards. */
  resume(): void {
    const asker = [...this.logic.model.allUserData.userMap.values()].find(
      ({ tp_state }) => tp_state === COMPARES,
    );
    if (asker?.uid) this.begin(asker.uid);
  }

  /** The one who is asked has the turn. */
  private begin(asker: number): void {
    const { logic } = this;
    const { view, model } = logic;
    const isShow = logic.getPlayingUserCount() <= 2;
    const target = logic.getOptUid() ?? 0;
    const [from, to] = [logic.getSeatIndexByUid(asker), logic.getSeatIndexByUid(target)];
    view.arrow.playCompare(from, true);
    view.arrow.showStateAction(from, LanguageModel.getString('TP_SHOW'));
    view.arrow.playArrow(from, to, () => {
      if (isShow) view.arrow.playVS(() => this.end([from]));
    });
    this.asked = isShow ? [] : [from, to];
    if (target !== user.uid) return;
    view.actions.isVsSelf = true;
    view.actions.isRecharge = true;
    if (isShow) {
      view.Bottom.active = false;
      return;
    }
    const [initiator, own] = [model.allUserData.getUserData(asker), model.getPlayerData()];
    if (!initiator || !own) return;
    view.arrow.showCompareAlert(model.getCountDown(), initiator, own);
    logic.tellOfTurn();
  }

  /** If one of the two has left, nobody will answer, and the side show ends. */
  _onLeave(): void {
    const { asked, logic } = this;
    const isHere = (seat: number) => logic.getUserDataBySeatIndex(seat)?.isPlaying === true;
    if (asked.length === 0 || (logic.model.optData.state === COMPARE && asked.every(isHere))) return;
    this.asked = [];
    tell(TeenPattiEvent.TP_CLOSE_COMPATE);
    this.end(asked);
  }

  _onConfirmCompare({ detail }: BusEvent): void {
    const { logic } = this;
    const { arrow } = logic.view;
    this.asked = [];
    // if the player didn't answer, the service has decided, and the question is still open
    tell(TeenPattiEvent.TP_CLOSE_COMPATE);
    const { res, active_uid, passive_uid } = toRecord(detail);
    const seats = [active_uid, passive_uid].map((uid) => logic.getSeatIndexByUid(toNumber(uid)));
    const target = seats[1] ?? -1;
    if (res === true) {
      arrow.playVS(() => {
        for (const seat of seats) arrow.playCompare(seat, true);
        this.end(seats, () => logic._refreshRoomOpt());
      });
      return;
    }
    const refuse = () => arrow.showStateAction(target, LanguageModel.getString('TP_REJECT'));
    for (const seat of seats) arrow.playCompare(seat, false);
    refuse();
    this.end(seats, () => {
      logic._refreshRoomOpt();
      refuse();
      logic.view.plan(() => logic.view.seats.refreshHead(), REFUSAL);
    });
  }

  private end(seats: readonly number[], done = (): void => {}): void {
    const { arrow } = this.logic.view;
    arrow.playArrowFadeOut(() => {
      for (const seat of seats) arrow.playCompare(seat, false);
      arrow.destroyArrow();
      done();
    });
  }
}
