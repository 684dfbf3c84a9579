const FORMS: Readonly<Record<string, RegExp>> = {
  indiaPhone: /^\d{10}$/,
  email: /^[\w-]+(\.[\w-]+)*@[\w-]+(\.[\w-]+)+$/,
  'dd/mm/yyyy': /^\d{2}\/\d{2}\/\d{4}$/,
};

/** The token is plain text, and so is the value. */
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

/** At most so many letters as a reader counts them, then "...". */
export function ellipsisString(text: string, length: number): string {
  const ends = Array.from(letters.segment(text), ({ index }) => index);
  return ends.length > length ? `${text.slice(0, ends[length])}...` : text;
}

/** The value after the first "name=", also where the name ends a longer word; null without one. */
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
