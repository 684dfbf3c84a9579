import { Label } from '#engine';

/** Draws an amount so that it can be read at a glance, 1,00,000; its text stays the plain number. */
export class Amount extends Label {
  protected override read(text: string): string {
    return text.replace(/\d+(\.\d+)?/g, (number) => {
      const [whole = '', ...rest] = number.split('.');
      return [whole.length < SHORTEST ? whole : grouped(whole), ...rest].join('.');
    });
  }
}

/** So many digits are grouped. */
const SHORTEST = 5;
/** The last three digits, and pairs before them. */
const grouped = (digits: string): string => digits.replace(/\B(?=(\d\d)*\d{3}$)/g, ',');
