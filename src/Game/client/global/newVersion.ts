import { LanguageModel } from '../model/LanguageModel';
import { PopHelper } from './PopHelper';
import { restartGame } from './restartGame';

/** Files of the running version are missing on the server. The restart leads back to the player's table. */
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
