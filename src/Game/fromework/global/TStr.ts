const FORMS: Readonly<Record<string, RegExp>> = {
  indiaPhone: /^\d{10}$/,
  email: /^[\w-]+(\.[\w-]+)*@[\w-]+(\.[\w-]+)+$/,
  'dd/mm/yyyy': /^\d{2}\/\d{2}\/\d{4}$/,
};

/** Takes `token` and `value` literally: neither has special characters. */
export function replaceAll(text: string, token: string, value: unknown): string {
  return text.replaceAll(token, () => String(value));
}

/** Fills "%{name}" with the value under that name. */
export function replaceString(text: string, params: object): string {
  return Object.entries(params).reduce(
    (filled, [name, value]) => replaceAll(filled, `%{${name}}`, value),
    text,
  );
}

/** Tests the form only; a kind that is not known lets everything pass. */
export function checkType(text: string, kind: string): boolean {
  const form = Object.hasOwn(FORMS, kind) ? FORMS[kind] : undefined;
  return form?.test(text) ?? true;
}

const letters = new Intl.Segmenter();
/** The most characters that one letter can have: emojis of families are the longest. */
const LONGEST_LETTER = 20;
/** All marks on a letter after the third: they would only cover its neighbours. */
const NEEDLESS_MARKS = /(?<=\p{M}{3})\p{M}+/gu;

/** Cuts a longer text after `length` letters, as a reader counts them, and adds "...". */
export function ellipsisString(text: string, length: number): string {
  // splitting a very long text into letters would take seconds
  const most = (length + 1) * LONGEST_LETTER;
  const start = text.slice(0, most).replace(NEEDLESS_MARKS, '');
  const ends = Array.from(letters.segment(start), ({ index }) => index);
  const isWhole = ends.length <= length && text.length <= most;
  return isWhole ? start : `${start.slice(0, ends[length])}...`;
}

/** The value after the first "name=", even if a longer word ends with that name; null without one. */
export function getQueryString(name: string, text: string): string | null {
  const plain = name.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&');
  const value = new RegExp(`${plain}=([^&]*)`, 'i').exec(text)?.[1];
  if (value === undefined) return null;
  try {
    return decodeURI(value);
  } catch {
    return value;
  }
}
