import { LanguageModel } from '../../model/LanguageModel';

/** An amount as players read it: "₹100", or "Gold 100". */
export const money = (amount: number | string): string => LanguageModel.getString('COMMON_RUPEE') + amount;

/** With the symbol of the money mode in Hindi too: offers and prizes. */
export const withSymbol = (amount: number): string => LanguageModel.getString('MoneySymbol') + amount;

/** In gold mode the symbol is the money's name, which need not be said twice: "Extra Gold 25". */
export const isNamedBySymbol = (name: string): boolean =>
  [LanguageModel.getString('MoneySymbol').trim(), LanguageModel.getString('REWARD_GOLD')].some(
    (money) => money !== '' && name.includes(money),
  );
