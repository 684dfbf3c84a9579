import { countDown, endCountDown } from '#src/Game/client/component/countDown';
import { DoubleLoseManager, OfferForm } from '#src/Game/client/logic/active/DoubleLoseManager';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { getTimeByTimeStamp } from '#src/Game/fromework/global/TDate';
import { UIPath } from '../../../global/enum/game/Const';
import { toInteger, toRecord } from '../../../model/common/record';
import { SingModel } from '../../../model/SingModel';
import { ClientSwitch, checkSwitch } from '../../../model/user';
import { ActiveManager } from '../../active/ActiveManager';
import { ActiveModel } from '../../active/ActiveModel';
import { ActiveProxy } from '../../active/ActiveProxy';
import { openAddCash } from '../../Wallet/opening';
import * as NewPlayerGiftModel from '../NewPlayerGift/NewPlayerGiftModel';
import type { LobbyView } from './LobbyView';
import { openScreen } from './opening';

// Buttons of deposits that are offered for a time.

const { giftTimeLeft, GIFT_STATUS } = NewPlayerGiftModel;

// ---- after a bankruptcy

/** At its end the service says whether there is another. */
export function refreshBrokeButton(this: LobbyView): void {
  const { BrokeButton, BrokeTime } = this;
  const { brokeActiveData } = ActiveModel.Instance;
  endCountDown(BrokeTime);
  BrokeButton.active = brokeActiveData.isRunning;
  if (!brokeActiveData.isRunning) return;
  countDown(BrokeTime, brokeActiveData.bankruptcyInfo?.expire_time ?? 0, (seconds) => {
    BrokeTime.text = getTimeByTimeStamp(seconds);
    if (seconds === 0) ActiveProxy.Instance.sendGetBrokeActive();
  });
}
export function onBrokeClicked(this: LobbyView): void {
  openScreen(UIPath.BrokeActive, () => ActiveManager.Instance.openBrokeAlertAndRefreshData());
}

// ---- after a win or a loss

export function refreshDoubleLoseButton(this: LobbyView): void {
  this.DoubleCharge.get(DoubleLoseManager)?.sendDoubleCharge(OfferForm.BUTTON);
  this.FreeLoseCharge.get(DoubleLoseManager)?.sendFreeLoseCharge(OfferForm.BUTTON);
}
/** It is paid. */
export function _onFinishRecharge(this: LobbyView, { detail }: BusEvent): void {
  const isDouble = toInteger(toRecord(detail).giftType) === 1;
  (isDouble ? this.DoubleCharge : this.FreeLoseCharge).active = false;
}

// ---- for a new player

/** The first answer may bring the pop-ups that follow a login. */
export function requestNewPlayerInfo(this: LobbyView, openChain: boolean, done?: () => void): void {
  const refresh = () => {
    this.switchNewPlayerGiftBtnStatus();
    this.switchNewPlayerGiftRedDotStatus();
    done?.();
    this.newPlayerCountDown();
  };
  if (NewPlayerGiftModel.state.GiftData) {
    refresh();
    return;
  }
  NewPlayerGiftModel.selectNewPlayerGift((isOpen) => {
    if (!this.isValid) return;
    if (isOpen && openChain) ActiveManager.Instance.openLoginFuncAlert();
    refresh();
  });
}

export function switchNewPlayerGiftBtnStatus(this: LobbyView): void {
  const { GiftData: gift } = NewPlayerGiftModel.state;
  const isOver = gift?.can_buy === true && giftTimeLeft() <= 0;
  this.NewPlayerGiftButton.active = gift?.status === 'open' && !isOver;
}
export function switchNewPlayerGiftRedDotStatus(this: LobbyView): void {
  const days = NewPlayerGiftModel.state.GiftData?.gift_info.details ?? [];
  this.GiftRedDot.active = days.some((day) => day.receive_status === GIFT_STATUS.CAN_RECEIVE);
}
/** The gift's page takes the record with it as it closes; the countdown then goes on. */
export function newPlayerCountDown(this: LobbyView): void {
  const { GiftTime } = this;
  const { GiftData: gift } = NewPlayerGiftModel.state;
  if (!gift) return;
  const left = gift.can_buy ? giftTimeLeft() : 0;
  GiftTime.node.active = left > 0;
  countDown(GiftTime.label, left, (seconds) => {
    GiftTime.label.text = getTimeByTimeStamp(seconds);
  });
}
/** The shop sells it. */
export function onNewPlayerGiftClick(this: LobbyView): void {
  openAddCash();
}

// ---- every day

export function refreshSigninButton(this: LobbyView): void {
  const hasDays = SingModel.Instance.signDatas.length > 0;
  this.SigninButton.active = hasDays && checkSwitch(ClientSwitch.CLIENT_FUNC_SWITCH_SIGN);
}
