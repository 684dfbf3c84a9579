import { Label, RichText } from '#engine';

// Amounts are shown with separators, 1,00,000; their `text` stays the plain number.

/** A text in which prices may stand. */
export class Priced extends Label {
  protected override read(text: string): string {
    return withPrices(text);
  }
}
export class PricedRichText extends RichText {
  protected override read(markup: string): string {
    return super.read(withPrices(markup));
  }
}

/** A number by itself. */
export class Amount extends Label {
  protected override read(text: string): string {
    return text.replace(/\d+(\.\d+)?/g, (number) => {
      const [whole = '', ...rest] = number.split('.');
      return [whole.length < SHORTEST ? whole : grouped(whole), ...rest].join('.');
    });
  }
}

const withPrices = (text: string): string => text.replace(/(₹|Gold )\d{5,}/g, grouped);
/** Numbers with at least this many digits are grouped. */
const SHORTEST = 5;
/** Groups the last three digits, and pairs before them. */
const grouped = (digits: string): string => digits.replace(/\B(?=(\d\d)*\d{3}$)/g, ',');
