import { Component, type Label, type Node } from '#engine';
import { countDown } from '#src/Game/client/component/countDown';
import { calling } from '#src/Game/client/global/calling';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { openInTurn, takeBack } from '#src/Game/client/global/openInTurn';
import { unlessGone } from '#src/Game/client/global/overLobby';
import type { DoubleCharge } from '#src/Game/client/logic/active/doubleCharge/DoubleCharge';
import type { FreeLoseCharge } from '#src/Game/client/logic/active/FreeLoseCharge/FreeLoseCharge';
import { user } from '#src/Game/client/model/user';
import { ask } from '#src/Game/client/model/wallet/service';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { single } from '#src/Game/fromework/global/single';
import { getTimeByTimeStamp } from '#src/Game/fromework/global/TDate';
import { ConfigHelper } from '#src/Game/fromework/helper/ConfigHelper';
import type { QuestionAction } from '../../model/wallet/questions';
import { openPanel } from '../ui/Lobby/opening';
import { GameOffer } from './ActiveModel';

/** How an offer comes up: as a button with a countdown, or at once as a pop-up. */
export const OfferForm = { BUTTON: 1, POP_UP: 2 } as const;
export type OfferForm = (typeof OfferForm)[keyof typeof OfferForm];

type Refused = (code: number | undefined) => void;

/** Over the windows of a table. */
const Z = 41;

/** The events that tell a pop-up that the time of its offer is up. */
const TIMEOUTS = {
  [UIPath.DoubleCharge]: GameEvent.TIMEOUT_DOUBLE,
  [UIPath.FreeLoseCharge]: GameEvent.TIMEOUT_FREE,
} as const;

/** A deposit offered after a game: one doubles a win, the other makes up for a loss. */
export class DoubleLoseManager extends Component {
  /** Has no node: the pop-ups note here which offers were ordered. */
  static get Instance(): DoubleLoseManager {
    return single(DoubleLoseManager);
  }

  // Each offer button has a manager of its own, which knows only that button and its time.
  DoubleChargeButton: Node | null = null;
  DoubleChargeTime: Label | null = null;
  FreeLoseChargeButton: Node | null = null;
  FreeLoseChargeTime: Label | null = null;

  /** The offer has been ordered since its pop-up was opened last. */
  isOpenDouble = false;
  isOpenLose = false;

  /** Counts how often the scores have closed. The pop-ups close with them. */
  private results = 0;
  private _doubleLoseData = new GameOffer();
  private _LoseData = new GameOffer();

  /** `refused`: there is no offer, or the service could not say. */
  sendDoubleCharge(form: OfferForm, refused?: Refused): void {
    const popUp = this.popUp(UIPath.DoubleCharge);
    askFor('getDoubleGiftOrderInfo', refused, (offer) => {
      if (form === OfferForm.BUTTON) this.showDoubleChargeButton(offer);
      else popUp(calling<DoubleCharge>('show', offer));
    });
  }
  sendFreeLoseCharge(form: OfferForm, refused?: Refused): void {
    const popUp = this.popUp(UIPath.FreeLoseCharge);
    askFor('getLostGiftOrderInfo', refused, (offer) => {
      if (form === OfferForm.BUTTON) this.showFreeLoseChargeButton(offer);
      else popUp(calling<FreeLoseCharge>('show', offer));
    });
  }

  /** Opens the pop-up once the offer is here, unless the scores have closed by then. */
  private popUp(path: UIPath): (onLoaded: (panel: Node) => void) => void {
    const { results } = this;
    return unlessGone((onLoaded) => {
      if (results === this.results) openInTurn({ path, onLoaded, z: Z });
    });
  }
  /** Closes the pop-ups of a result, and drops those that still wait for a window or for the service. */
  endPopUps(): void {
    this.results++;
    takeBack(UIPath.DoubleCharge, UIPath.FreeLoseCharge);
    tell(GameEvent.CLOSE_DOUBEL_FREE);
  }

  showDoubleChargeButton(offer: GameOffer): void {
    this._doubleLoseData = offer;
    showButton(this.DoubleChargeButton, this.DoubleChargeTime, offer, UIPath.DoubleCharge);
  }
  showFreeLoseChargeButton(offer: GameOffer): void {
    this._LoseData = offer;
    showButton(this.FreeLoseChargeButton, this.FreeLoseChargeTime, offer, UIPath.FreeLoseCharge);
  }

  onClickDoubleCharge(): void {
    if (this._doubleLoseData.win_amount) openPopUp(UIPath.DoubleCharge, this._doubleLoseData);
  }
  onClickFreeLoseCharge(): void {
    if (this._LoseData.lose_amount) openPopUp(UIPath.FreeLoseCharge, this._LoseData);
  }
}

function askFor(
  action: QuestionAction,
  refused: Refused | undefined,
  take: (offer: GameOffer) => void,
): void {
  ask(action, { player_index: user.uid }, ({ data }) => take(new GameOffer(data)), refused);
}

/** Does nothing if the offer is over. */
function showButton(
  button: Node | null,
  time: Label | null,
  offer: GameOffer,
  path: keyof typeof TIMEOUTS,
): void {
  if (!button?.isValid || !time) return;
  const left = offer.expire_time - Math.floor(ConfigHelper.Instance.serviceTime / 1000);
  if (left <= 0) return;
  button.active = true;
  countDown(time, left, (seconds) => {
    time.text = getTimeByTimeStamp(seconds);
    if (seconds > 0) return;
    button.active = false;
    takeBack(path);
    tell(TIMEOUTS[path]);
  });
}

function openPopUp(path: UIPath, offer: GameOffer): void {
  openPanel(path, calling<DoubleCharge | FreeLoseCharge>('show', offer));
}
