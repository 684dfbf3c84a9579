import { Component, type Label, type Node, ports } from '#engine';
import { countDown } from '#src/Game/client/component/countDown';
import { calling } from '#src/Game/client/global/calling';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { openInTurn } from '#src/Game/client/global/openInTurn';
import { toNumber, toRecord } from '#src/Game/client/model/common/record';
import { user } from '#src/Game/client/model/user';
import { getQuietly, type Reply } from '#src/Game/client/model/wallet/service';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { single } from '#src/Game/fromework/global/single';
import { getTimeByTimeStamp } from '#src/Game/fromework/global/TDate';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';

/** How an offer comes up: as a button with a countdown, or at once as a pop-up. */
export const OfferForm = { BUTTON: 1, POP_UP: 2 } as const;
export type OfferForm = (typeof OfferForm)[keyof typeof OfferForm];

const SUCCESS = 200;
/** Over the windows of a table. */
const Z = 41;

/** A deposit offered after a game: one doubles a win, the other makes up for a loss. */
export class DoubleLoseManager extends Component {
  /** Stands on no node; the pop-ups leave their marks here. */
  static get Instance(): DoubleLoseManager {
    return single(DoubleLoseManager);
  }

  // Each button of a screen has a manager of its own, which knows one of the pairs.
  DoubleChargeButton: Node | null = null;
  DoubleChargeTime: Label | null = null;
  FreeLoseChargeButton: Node | null = null;
  FreeLoseChargeTime: Label | null = null;

  /** The offer has been ordered since its pop-up was opened last. */
  isOpenDouble = false;
  isOpenLose = false;

  private _doubleLoseData: Reply = {};
  private _LoseData: Reply = {};

  /** `refused`: there is no offer. */
  sendDoubleCharge(form: OfferForm, refused?: () => void): void {
    ask('getDoubleGiftOrderInfo', refused, (reply) => {
      if (form === OfferForm.BUTTON) this.showDoubleChargeButton(reply);
      else openInTurn({ path: UIPath.DoubleCharge, onLoaded: calling('show', reply.data), z: Z });
    });
  }
  sendFreeLoseCharge(form: OfferForm, refused?: () => void): void {
    ask('getLostGiftOrderInfo', refused, (reply) => {
      if (form === OfferForm.BUTTON) this.showFreeLoseChargeButton(reply);
      else openInTurn({ path: UIPath.FreeLoseCharge, onLoaded: calling('show', reply), z: Z });
    });
  }

  showDoubleChargeButton(reply: Reply): void {
    this._doubleLoseData = reply;
    showButton(this.DoubleChargeButton, this.DoubleChargeTime, reply, GameEvent.TIMEOUT_DOUBLE);
  }
  showFreeLoseChargeButton(reply: Reply): void {
    this._LoseData = reply;
    showButton(this.FreeLoseChargeButton, this.FreeLoseChargeTime, reply, GameEvent.TIMEOUT_FREE);
  }

  onClickDoubleCharge(): void {
    const { data } = this._doubleLoseData;
    if (toRecord(data).win_amount) openPopUp(UIPath.DoubleCharge, data);
  }
  onClickFreeLoseCharge(): void {
    const { data } = this._LoseData;
    if (toRecord(data).lose_amount) openPopUp(UIPath.FreeLoseCharge, this._LoseData);
  }
}

function ask(action: string, refused: (() => void) | undefined, take: (reply: Reply) => void): void {
  getQuietly(action, { player_index: user.uid }, (reply) => {
    if (reply.code === SUCCESS) take(reply);
    else refused?.();
  });
}

/** An offer that is over changes nothing. */
function showButton(button: Node | null, time: Label | null, reply: Reply, ended: GameEvent): void {
  if (!button?.isValid || !time) return;
  const left = toNumber(toRecord(reply.data).expire_time) - Math.floor(ports().now() / 1000);
  if (left <= 0) return;
  button.active = true;
  countDown(time, left, (seconds) => {
    time.text = getTimeByTimeStamp(seconds);
    if (seconds > 0) return;
    button.active = false;
    tell(ended);
  });
}

function openPopUp(path: UIPath, offer: unknown): void {
  UIHelper.Instance.addMaskLayer(path, calling('show', offer));
}
