import { PopHelper } from '../global/PopHelper';
import { LanguageModel } from '../model/LanguageModel';

/** The place of tips on the login page: at the lower edge of its panel, where they cover no button. */
const FREE = { x: 330, y: -248 };

/** Tells on the login page what is still missing, or that something has failed. */
export const advise = (id: string): void =>
  PopHelper.Instance.showTips(LanguageModel.getString(id), undefined, FREE);
