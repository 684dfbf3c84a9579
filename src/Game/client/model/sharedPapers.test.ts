import { expect, test } from 'vitest';
import { useHeadless } from '#src/headless/testing';
import { dropSharedPapers } from './sharedPapers';

test('drops papers that all players of a phone could read, and nothing else', () => {
  const { store, vault } = useHeadless();
  for (const place of [store, vault])
    for (const key of ['TurnAddressSaveKey', 'TurnAddressSaveKey100001', 'kyc5']) place.set(key, 'Asha');
  dropSharedPapers();
  for (const { values } of [store, vault]) expect([...values.keys()]).toEqual(['TurnAddressSaveKey100001']);
});
