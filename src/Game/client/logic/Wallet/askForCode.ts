import type { BindAlert } from '#src/Game/client/component/pop/BindAlert';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { say } from '#src/Game/client/global/say';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { PhoneProxy } from '#src/Game/client/model/PhoneProxy';
import { walletData } from '#src/Game/client/model/wallet';
import { calling } from '../../global/calling';
import { UIPath } from '../../global/enum/game/Const';
import { VerificationType } from '../../global/enum/game/Game';
import { openPanel } from '../ui/Lobby/opening';

/** Asks for the one-time code sent to the phone, then goes on with it. `tip` is shown if none is typed. */
export function askForCode(
  phone: string,
  purpose: VerificationType,
  goOn: (code: string) => void,
  tip = 'KYC_OPT_FAILED',
): void {
  const done = (code?: string) => (code ? goOn(code) : say(tip));
  openPanel(UIPath.BindAlert, calling<BindAlert>('show', phone, purpose, done));
}

const { SMS_TYPE_CHANGE_PHONE } = VerificationType;

/** Before another number is bound, the player has to enter a code sent to the old one. */
export function askForOldPhone(): void {
  const phone = String(walletData.userPhone);
  askForCode(phone, SMS_TYPE_CHANGE_PHONE, (code) =>
    PhoneProxy.Instance.sendCheckVerificationCode(SMS_TYPE_CHANGE_PHONE, phone, code),
  );
}

/** Tells the player that the service has not bound the number or the address. */
export function tellNotBound(): void {
  PopHelper.Instance.showAlert({
    title: LanguageModel.getString('PROMPT_NOTICE'),
    content: LanguageModel.getString('KYC_OPT_FAILED'),
    rightTitle: LanguageModel.getString('COMMON_TRY_AGAIN'),
  });
}
