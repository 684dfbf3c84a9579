import { assets } from '#engine';
import { GlobalValue } from '../../Script/global/GlobalValue';
import { LanguageModel } from './LanguageModel';

const CASH_MODE = 2;

/** Sets the function level, and the money mode with its texts and coins. */
export function setArriagn(state: number): void {
  const settings = GlobalValue.getInstance();
  settings.func_level = state;
  settings.isCashGame = state === CASH_MODE;
  assets.edition = settings.isCashGame ? '' : 'gold';
  LanguageModel.Instance.Init();
}
