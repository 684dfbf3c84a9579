import type { EditBox, Label, Node } from '#engine';
import { say } from '#src/Game/client/global/say';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { GameConfig } from '#src/GameConfig';
import type { NumericLabel } from '../../component/NumericLabel';
import { WalletEvent } from '../../global/enum/game/Event';
import { ErrorCode, VerificationType } from '../../global/enum/game/Game';
import { openAddress } from '../../global/openAddress';
import { onceAnswered } from '../../global/overLobby';
import { WalletProxy } from '../../model/WalletProxy';
import { walletData } from '../../model/wallet';
import { BUSY_PAUSE, isNoAnswer } from '../../model/wallet/service';
import { askForCode } from './askForCode';
import { askForPhone } from './askForPhone';
import { faultOf, isAccountNumber, isIFSC, masked } from './bankEntry';

export const BankState = { NONE: 0, BOUND: 1, FORM: 2 } as const;
export type BankState = (typeof BankState)[keyof typeof BankState];

/** Ids of the texts that say why the service refused an account, by error code. Others share one text. */
const REFUSALS: Readonly<Record<string, string>> = {
  [ErrorCode.SERVER_BUSY]: 'ERROR_CODE_TIP_507',
  3002: 'KYC_OPT_FAILED',
  4006: 'WITHDRAW_NAME_TIPS',
  1025: 'WITHDRAW_FAIL_TIP4',
  4008: 'WITHDRAW_FAIL_TIP13',
};

/** The account to which money goes, and the form that binds one. */
export class WithdrawBank extends Listener {
  AccountAdd!: Node;
  Bank!: Node;
  BankNumber!: Label;
  BankName!: Label;
  InputBank!: Node;
  /** Leads from the form back to the bound account. */
  BackButton!: Node;
  NameInput!: EditBox;
  AccountInput!: NumericLabel;
  RetyoeInput!: NumericLabel;
  IFSCInput!: EditBox;
  /** What takes the form's place: a note that no account is bound, or all that needs one. */
  WithdrawNotBind!: Node;
  Amounts!: Node;

  private _bankState: BankState = BankState.NONE;
  private isBound = false;
  /** Counts the confirmed entries: only the latest is sent. */
  private confirmed = 0;

  protected override readonly events = {
    [WalletEvent.WITHDRAW_CHECK_BANK]: this.onCheckBank,
    [WalletEvent.WITHDRAW_SET_BANK]: this.onSetBank,
  };

  get state(): BankState {
    return this._bankState;
  }

  private onCheckBank({ detail: code }: BusEvent): void {
    if (isNoAnswer(code)) {
      this.scheduleOnce(this.askAgain, BUSY_PAUSE);
      return;
    }
    this.isBound = code === 1;
    this.go(this.isBound ? BankState.BOUND : BankState.NONE);
  }
  /** The service could not say whether an account is bound. */
  private readonly askAgain = (): void => WalletProxy.Instance.sendCheckBankAccount();

  private onSetBank({ detail: code }: BusEvent): void {
    if (code === undefined) {
      // without an answer, the account may be bound all the same
      say('NETWORK_CHECK');
      this.askAgain();
      return;
    }
    if (code !== 1) {
      say(REFUSALS[String(code)] ?? 'WITHDRAW_FAIL_TIP7');
      return;
    }
    this.isBound = true;
    this.go(BankState.BOUND);
  }

  onAddBankClicked(): void {
    this.go(BankState.FORM);
  }
  onChangeAccountClicked(): void {
    this.go(BankState.FORM);
  }
  onBackClicked(): void {
    this.go(BankState.BOUND);
  }
  onIFSCButtonClicked(): void {
    openAddress(GameConfig.IFSCUrl);
  }

  // ---- as the entries are typed

  onAccountInputEnd(): void {
    if (!isAccountNumber(this.AccountInput.string)) say('WITHDRAW_FAIL_TIP2');
  }
  onRetypeInputEnd(): void {
    if (this.RetyoeInput.string !== this.AccountInput.string) say('WITHDRAW_FAIL_TIP3');
  }
  onIFSCInputEnd(): void {
    this.checkIFSC(this.IFSCInput.text);
  }

  // ---- confirming: the entries are checked, and sent exactly as checked

  onConfirmClicked(): void {
    const { userPhone } = walletData;
    if (!userPhone) {
      askForPhone();
      return;
    }
    const entry = {
      holder: this.NameInput.text,
      number: this.AccountInput.string,
      again: this.RetyoeInput.string,
      ifsc: this.IFSCInput.text,
    };
    const fault = faultOf(entry);
    if (fault) {
      say(fault);
      return;
    }
    const current = ++this.confirmed;
    this.checkIFSC(entry.ifsc, () => {
      if (this.confirmed !== current) return;
      askForCode(String(userPhone), VerificationType.SMS_TYPE_BANK_CARD, (code) =>
        WalletProxy.Instance.sendSetBankAccount(entry.holder, entry.number, entry.ifsc, code),
      );
    });
  }

  /** The service knows the banks' codes. If it can't answer, the code passes. */
  private checkIFSC(ifsc: string, passed?: () => void): void {
    if (!isIFSC(ifsc)) {
      say('WITHDRAW_FAIL_TIP4');
      return;
    }
    const take = (found: number) => {
      if (!this.isValid) return;
      if (found === 0) say('WITHDRAW_FAIL_TIP4');
      else passed?.();
    };
    // only a player who has confirmed waits for the check, and is told if no answer comes
    WalletProxy.Instance.sendCheckIFSC(ifsc, passed ? onceAnswered(take) : take);
  }

  private go(state: BankState): void {
    this._bankState = state;
    this.AccountAdd.active = state === BankState.NONE;
    this.InputBank.active = state === BankState.FORM;
    this.BackButton.active = this.isBound;
    this.Amounts.active = this.isBound && state !== BankState.FORM;
    this.WithdrawNotBind.active = !this.isBound && state !== BankState.FORM;
    this.Bank.active = state === BankState.BOUND;
    const { bankData } = WalletProxy.Instance;
    if (state !== BankState.BOUND || !bankData) return;
    this.BankNumber.text = LanguageModel.getString('WITHDRAW_AC_NO', { num: masked(bankData.account ?? '') });
    this.BankName.text = LanguageModel.getString('WITHDRAW_ACCOUNT_NAME', { name: bankData.name ?? '' });
  }
}
