import { MoneySymbol } from '../../global/enum/game/Const';
import { MoneyType } from '../../global/enum/game/Game';
import { LanguageModel } from '../../model/LanguageModel';

/** An amount as players read it: "₹100", or "Gold 100". */
export const money = (amount: number | string): string => LanguageModel.getString('COMMON_RUPEE') + amount;

/** With the symbol of the money mode in Hindi too: offers and prizes. */
export const withSymbol = (amount: number): string => LanguageModel.getString('MoneySymbol') + amount;

/** What players pay and are paid out, whatever the money of the game is called. */
export const rupees = (amount: number | string): string => MoneySymbol + amount;

/** Cash or bonus, as the money mode calls them. */
export const kindOf = (type: number | string | undefined): string =>
  LanguageModel.getString(isCash(type) ? 'ADD_CASH' : 'ADD_BON');

/** With its kind: "Gold 25", or "Extra Gold 25". */
export const ofKind = (type: number | string | undefined, num: number): string =>
  LanguageModel.getString(isCash(type) ? 'SHOP_CASH' : 'SHOP_BONUS', { num });

const isCash = (type: number | string | undefined) => Number(type) === MoneyType.CASH;

/** In gold mode the symbol is the money's name, which need not be said twice: "Extra Gold 25". */
export const isNamedBySymbol = (name: string): boolean =>
  [LanguageModel.getString('MoneySymbol').trim(), LanguageModel.getString('REWARD_GOLD')].some(
    (money) => money !== '' && name.includes(money),
  );
