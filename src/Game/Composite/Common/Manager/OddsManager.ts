import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { say } from '#src/Game/client/global/say';
import { WalletHelper } from '#src/Game/client/logic/Wallet/WalletHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import { TablePart } from '../Component/TablePart';
import { DepositReason } from '../Utils/CompositeConst';
import { BetChipEvent, OddsEvent } from '../Utils/CompositeEvent';
import { Phase } from '../Utils/CompositeStruct';
import { CompositeUtil } from '../Utils/CompositeUtil';

/** What a player who has not deposited yet is offered, in units. */
const FIRST_DEPOSIT = 100;

/** Turns taps on the areas into bets, or says why not. */
export class OddsManager extends TablePart {
  /** Units; 0: none is chosen yet. */
  private chip = 0;

  protected readonly events = {
    [OddsEvent.ODDS_CLICK]: this.onOddsClick,
    [BetChipEvent.BET_CHIP_CLICK]: this.onSelectedChip,
  };

  private onSelectedChip({ detail = 0 }: BusEvent<number>): void {
    this.chip = detail;
  }

  private onOddsClick({ detail }: BusEvent<{ index: number }>): void {
    const { chip } = this;
    const isChip = Number.isFinite(chip) && chip > 0;
    if (!detail || !isChip) return;
    const { Model, game } = CompositeUtil.Game;
    const isFree = Model.roomData.isFree && !game.depositFirst;
    const mayBet = isFree ? mayBetFreely(chip) : mayBetHere(chip);
    if (mayBet) game.proxy.sendBet(chip, detail.index);
  }
}

function mayBetHere(chip: number): boolean {
  const { Model: model, game } = CompositeUtil.Game;
  const isOpen = model.roomData.state === Phase.BETTING;
  if ((isOpen || game.depositFirst) && !model.checkRecharge()) {
    WalletHelper.Instance.openRechargeAlert(FIRST_DEPOSIT, 0, false);
  } else if (!isOpen) {
    AudioHelper.Instance.playEffect(SoundPath.composite_odds_stop);
    say('COMPOSITE_TIPS_WAIT');
  } else if (model.total_fee < chip) {
    WalletHelper.Instance.openRechargeAlert(chip, 0);
  } else if (model.getBetAmount() + chip > model.bet_limit) {
    say('COMPOSITE_BET_MAX', { num: model.bet_limit });
  } else {
    return true;
  }
  return false;
}

function mayBetFreely(chip: number): boolean {
  const { roomData, total_fee, bet_disable_fee_currency, freeAccountRechargeNum } = CompositeUtil.Game.Model;
  if (roomData.state !== Phase.BETTING) return false;
  if (total_fee >= chip) return true;
  if (bet_disable_fee_currency.length) {
    WalletHelper.Instance.openFreeRechargeAmount(freeAccountRechargeNum, DepositReason.TOO_LITTLE);
  } else {
    WalletHelper.Instance.openRechargeAlert(FIRST_DEPOSIT, 0, false);
  }
  return false;
}
