import { LanguageModel } from '../model/LanguageModel';
import { PopHelper } from './PopHelper';

/** Tells the player that the balance is too small. No deposit is offered, since gold isn't for sale. */
export function tellOfTooLittle(): void {
  PopHelper.Instance.showAlert({
    content: LanguageModel.getString('COMMON_TIPS_CASH'),
    leftTitle: LanguageModel.getString('SIGN_BACK'),
  });
}
