import { PopHelper } from '../global/PopHelper';
import { LanguageModel } from '../model/LanguageModel';

/** On the lower edge of the login page's panel, clear of its buttons. */
const FREE = { x: 330, y: -248 };

/** Tells on the login page what is still missing, or that something has failed. */
export const advise = (id: string): void =>
  PopHelper.Instance.showTips(LanguageModel.getString(id), undefined, FREE);
