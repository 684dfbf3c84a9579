import type { Glyph } from '#kit';

interface PayWay {
  readonly glyph: Glyph;
  /** The id of its name in the text tables. */
  readonly name: string;
}

/** The ways to pay that the client knows, by the service's code. */
export const payWays: Readonly<Record<number, PayWay>> = {
  1: { glyph: 'scan', name: 'SHOP_PAY_UPI' },
  2: { glyph: 'card', name: 'SHOP_PAY_CARD' },
  3: { glyph: 'bank', name: 'SHOP_PAY_BANK' },
  4: { glyph: 'wallet', name: 'SHOP_PAY_WALLET' },
};
