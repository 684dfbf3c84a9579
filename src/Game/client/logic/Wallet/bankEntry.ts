/** A bank account as the player types it. */
interface BankEntry {
  readonly holder: string;
  readonly number: string;
  readonly again: string;
  readonly ifsc: string;
}

const IFSC = /^[A-Z]{4}0[A-Z0-9]{6}$/i;
const SHORTEST = 9;

export const isIFSC = (code: string): boolean => IFSC.test(code);
export const isAccountNumber = (number: string): boolean => number.length >= SHORTEST;

/** The id of the text that tells the first mistake. */
export function faultOf({ holder, number, again, ifsc }: BankEntry): string | undefined {
  if (!holder.trim()) return 'WITHDRAW_FAIL_TIP5';
  if (!isAccountNumber(number)) return 'WITHDRAW_FAIL_TIP2';
  if (again !== number) return 'WITHDRAW_FAIL_TIP3';
  return isIFSC(ifsc) ? undefined : 'WITHDRAW_FAIL_TIP4';
}

/** Shows only the first and the last four digits. */
export const masked = (number: string): string =>
  number.replace(/^(\d{4})\d+(\d{4})$/, `$1${'*'.repeat(9)}$2`);
