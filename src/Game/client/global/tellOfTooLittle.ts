import { LanguageModel } from '../model/LanguageModel';
import { PopHelper } from './PopHelper';

/** What is missing is not for sale. */
export function tellOfTooLittle(): void {
  PopHelper.Instance.showAlert({
    content: LanguageModel.getString('COMMON_TIPS_CASH'),
    leftTitle: LanguageModel.getString('SIGN_BACK'),
  });
}
