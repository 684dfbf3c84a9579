import { type Gaps, LanguageModel } from '../model/LanguageModel';
import { PopHelper } from './PopHelper';

/** Tells the player in passing; `gaps` fill the places that the text leaves open. */
export const say = (id: string, gaps: Gaps = {}): void =>
  PopHelper.Instance.showTips(LanguageModel.getString(id, gaps));
