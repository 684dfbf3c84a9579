import { replaceString } from '#src/Game/fromework/global/TStr';
import { PopHelper } from '../../global/PopHelper';
import { LanguageModel } from '../../model/LanguageModel';

/** An amount as players read it: "₹100", or "Gold 100". */
export const money = (amount: number | string): string => LanguageModel.getString('COMMON_RUPEE') + amount;

/** The text of this id, with its gaps filled. */
export const filled = (id: string, gaps: object): string => replaceString(LanguageModel.getString(id), gaps);

/** Tells the player in passing. */
export const say = (id: string, gaps: object = {}): void => PopHelper.Instance.showTips(filled(id, gaps));
