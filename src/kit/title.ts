import { Label } from '#engine';

/** Words that keep their capitals, and those that take none within a title. */
const CAPITALS = ['AB', 'FAQ', 'ID', 'KYC', 'OTP', 'UPI', 'VIP'];
const SMALL = ['a', 'and', 'at', 'for', 'in', 'of', 'on', 'the', 'to'];

/** Draws its text like "How to Play", however it is written. */
export class Title extends Label {
  protected override read(text: string): string {
    return text.replace(/\b[A-Za-z]+\b/g, (word, at: number) => {
      const small = word.toLowerCase();
      if (CAPITALS.includes(word)) return word;
      if (at > 0 && SMALL.includes(small)) return small;
      const isName = word !== small && word !== word.toUpperCase();
      return isName ? word : word.charAt(0).toUpperCase() + small.slice(1);
    });
  }
}
