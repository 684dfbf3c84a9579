import { bindings } from '#engine';

const GOLD = 'Gold ';

/** The picture beside amounts of the money that is played for: a rupee, or a gold coin. */
export const moneyCoin = (): string =>
  bindings.text('Language.MoneySymbol') === GOLD ? 'chip/coin' : 'chip/rupee';
