import { expect, test } from 'vitest';
import { number, parse, unwrap, wrap } from './wire';

// Made with base64 and md5sum on the command line.
const wrapped = {
  '51aba778fa3318eb':
    'ZXlKdElqb2lTR0lpTENKbUlqb2lhR0lpTENKa0lqcDdJblVpT2pkOWZRPT0wNWExMGNlNTQ0MDUzZDIzYzdmM2E5OTlhNDczNDJmOQ==',
};
const heartbeat = { m: 'Hb', f: 'hb', d: { u: 7 } };

test('messages are wrapped and unwrapped as the client does it', () => {
  expect(wrap(heartbeat)).toEqual(wrapped);
  expect(unwrap(wrapped)).toEqual({ content: heartbeat, wrapped: true });
  expect(unwrap(heartbeat)).toEqual({ content: heartbeat, wrapped: false });
  expect(unwrap(wrap({ name: 'नमस्ते ₹' })).content).toEqual({ name: 'नमस्ते ₹' });
});

test('what cannot be read counts as an empty record', () => {
  for (const text of ['', 'null', '7', '"text"', '{', '\0']) expect(parse(text)).toEqual({});
  expect(unwrap({ ...wrapped, '51aba778fa3318eb': 'not wrapped at all' }).content).toEqual({});
  expect([undefined, null, {}, 'x', NaN].map(number)).toEqual([0, 0, 0, 0, 0]);
});
