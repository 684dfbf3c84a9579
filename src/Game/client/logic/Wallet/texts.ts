import { MoneySymbol } from '../../global/enum/game/Const';
import { MoneyType } from '../../global/enum/game/Game';
import { LanguageModel } from '../../model/LanguageModel';

/** An amount as players read it: "₹100", or "Gold 100". */
export const money = (amount: number | string): string => LanguageModel.getString('COMMON_RUPEE') + amount;

/** For offers and prizes: with the symbol of the money mode, in Hindi too. */
export const withSymbol = (amount: number): string => LanguageModel.getString('MoneySymbol') + amount;

/** An amount that is paid in or out, in rupees whatever the game's own money is called. */
export const rupees = (amount: number | string): string => MoneySymbol + amount;

/** Cash or bonus, as the money mode calls them. */
export const kindOf = (type: number | string | undefined): string =>
  LanguageModel.getString(isCash(type) ? 'ADD_CASH' : 'ADD_BON');

/** An amount with its kind: "Gold 25", or "Extra Gold 25". */
export const ofKind = (type: number | string | undefined, num: number): string =>
  LanguageModel.getString(isCash(type) ? 'SHOP_CASH' : 'SHOP_BONUS', { num });

const isCash = (type: number | string | undefined) => Number(type) === MoneyType.CASH;

/** Whether a name already contains the symbol: in gold mode, "Extra Gold" needs no second "Gold". */
export const isNamedBySymbol = (name: string): boolean =>
  [LanguageModel.getString('MoneySymbol').trim(), LanguageModel.getString('REWARD_GOLD')].some(
    (money) => money !== '' && name.includes(money),
  );
