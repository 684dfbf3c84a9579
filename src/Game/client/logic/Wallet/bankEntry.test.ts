import { expect, it } from 'vitest';
import { faultOf, masked } from './bankEntry';

const good = { holder: 'Asha', number: '123456789', again: '123456789', ifsc: 'abcd0123456' };

it.each([
  [{}, undefined],
  [{ holder: '', number: '1' }, 'WITHDRAW_FAIL_TIP5'],
  [{ holder: '  ' }, 'WITHDRAW_FAIL_TIP5'],
  [{ number: '12345678', again: '' }, 'WITHDRAW_FAIL_TIP2'],
  [{ again: '123456780', ifsc: '' }, 'WITHDRAW_FAIL_TIP3'],
  [{ ifsc: 'ABCD1123456' }, 'WITHDRAW_FAIL_TIP4'],
  [{ ifsc: 'ABC10123456' }, 'WITHDRAW_FAIL_TIP4'],
  [{ ifsc: 'ABCD01234567' }, 'WITHDRAW_FAIL_TIP4'],
])('finds the first mistake in the bank account with %j', (entry, fault) => {
  expect(faultOf({ ...good, ...entry })).toBe(fault);
});

it('shows only the two ends of an account number', () => {
  expect(['501004821948', '123456789', '12345678', 'AB3456789012'].map(masked)).toEqual([
    '5010*********1948',
    '1234*********6789',
    '12345678',
    'AB3456789012',
  ]);
});
