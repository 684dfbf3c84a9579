import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { ErrorCode } from '#src/Game/client/global/enum/game/Game';
import { MoveGate } from '#src/Game/client/global/MoveGate';
import { say } from '#src/Game/client/global/say';
import { WalletHelper } from '#src/Game/client/logic/Wallet/WalletHelper';
import { user } from '#src/Game/client/model/user';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import { DepositReason } from '../Utils/CompositeConst';
import { BetChipEvent, CompositeGameEvent, OddsEvent } from '../Utils/CompositeEvent';
import { Phase } from '../Utils/CompositeStruct';
import { CompositeUtil } from '../Utils/CompositeUtil';

/** The deposit that is offered to players who haven't made one yet, in units. */
const FIRST_DEPOSIT = 100;

/** Error codes for which `ErrorModel` shows no message. */
const SILENT: readonly number[] = [ErrorCode.ROOM_USER_PLAY_ERROR, ErrorCode.DATA_INVALID];

/** Turns taps on the areas into bets, or says why not. */
export class OddsManager extends Listener {
  /** The value of the chosen chip in units; 0 until one is chosen. */
  private chip = 0;
  /** How many bets the room has not answered yet. */
  private asked = 0;
  /** For games with a single bet in each betting time: lets only the first one pass. */
  private readonly gate = new MoveGate(Number.POSITIVE_INFINITY);

  protected override readonly events = {
    [OddsEvent.ODDS_CLICK]: this.onOddsClick,
    [BetChipEvent.BET_CHIP_CLICK]: this.onSelectedChip,
    [GameEvent.S2C_AB_BET]: this.onBet,
    [OddsEvent.ODDS_REFUSED]: this.onRefused,
    [CompositeGameEvent.GAME_RECONNECT]: () => {
      this.asked = 0;
      this.gate.reset();
    },
  };

  private onSelectedChip({ detail = 0 }: BusEvent<number>): void {
    this.chip = detail;
  }

  private onOddsClick({ detail }: BusEvent<{ index: number }>): void {
    const { chip } = this;
    const { Model, game } = CompositeUtil.Game;
    const isChip = Number.isFinite(chip) && chip > 0;
    // without chips the room hasn't let the player in yet
    if (!detail || !isChip || Model.chips.length === 0) return;
    if (game.hasBet?.()) return;
    const isFree = Model.roomData.isFree && !game.depositFirst;
    const mayBet = isFree ? admitFreeBet(chip) : admitBet(chip);
    if (!mayBet || (game.hasBet && !this.gate.pass(Model.roomData.dl))) return;
    this.asked++;
    game.proxy.Instance.sendBet(chip, detail.index);
  }

  private onBet({ detail }: BusEvent<{ uid: unknown }>): void {
    if (String(detail?.uid) === String(user.uid)) this.asked = Math.max(0, this.asked - 1);
  }
  private onRefused({ detail: code = 0 }: BusEvent<number>): void {
    if (this.asked === 0) return;
    this.asked--;
    if (SILENT.includes(code)) say('COMPOSITE_BET_REFUSED');
  }
}

function admitBet(chip: number): boolean {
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

function admitFreeBet(chip: number): boolean {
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
