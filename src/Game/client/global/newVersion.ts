import { LanguageModel } from '../model/LanguageModel';
import { PopHelper } from './PopHelper';
import { restartGame } from './restartGame';

/** Files of the running version are gone. The restart leads back to a table that is held. */
export function tellOfNewVersion(): void {
  PopHelper.Instance.showAlert({
    title: LanguageModel.getString('PROMPT_NOTICE'),
    content: LanguageModel.getString('UPDATE_READY'),
    rightTitle: LanguageModel.getString('UPDATE_RESTART'),
    rightCallFunc: restartGame,
    isBanCancel: true,
    isLast: true,
  });
}
