import { Label } from '#engine';

/** Shows every title in the same way, "Bonus Details", however its text is written. */
export class TitleText extends Label {
  protected override read(text: string): string {
    return text.replace(/[a-z]['’\w]*/gi, (word, at: number) => {
      if (at > 0 && SMALL.has(word.toLowerCase())) return word.toLowerCase();
      const isLoud = word === word.toUpperCase() && !SIGNS.has(word) && !/\d/.test(word);
      return word.charAt(0).toUpperCase() + (isLoud ? word.slice(1).toLowerCase() : word.slice(1));
    });
  }
}

const SIGNS: ReadonlySet<string> = new Set(['AB', 'OTP', 'KYC', 'VIP', 'FAQ', 'ID']);
const SMALL: ReadonlySet<string> = new Set(['a', 'an', 'and', 'in', 'of', 'on', 'or', 'the', 'to']);
