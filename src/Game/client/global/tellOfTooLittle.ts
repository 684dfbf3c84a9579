import { LanguageModel } from '../model/LanguageModel';
import { PopHelper } from './PopHelper';

/** The balance doesn't reach, and no deposit is offered: gold isn't for sale. */
export function tellOfTooLittle(): void {
  PopHelper.Instance.showAlert({
    content: LanguageModel.getString('COMMON_TIPS_CASH'),
    leftTitle: LanguageModel.getString('SIGN_BACK'),
  });
}
