import { assets } from '#engine';
import { GlobalValue } from '../../Script/global/GlobalValue';
import { LanguageModel } from './LanguageModel';

const CASH_MODE = 2;

/** Takes the function level and the money mode from the service, and the texts and coins that go with them. */
export function setArriagn(state: number): void {
  const settings = GlobalValue.getInstance();
  settings.func_level = state;
  settings.isCashGame = state === CASH_MODE;
  assets.edition = settings.isCashGame ? '' : 'gold';
  LanguageModel.Instance.Init();
}
