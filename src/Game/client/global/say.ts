import { type Gaps, LanguageModel } from '../model/LanguageModel';
import { PopHelper } from './PopHelper';

/** Shows the player a text for a moment. `gaps` are the values for its placeholders. */
export const say = (id: string, gaps: Gaps = {}): void =>
  PopHelper.Instance.showTips(LanguageModel.getString(id, gaps));
