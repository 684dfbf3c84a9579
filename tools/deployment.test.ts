import { readFileSync } from 'node:fs';
import { expect, it } from 'vitest';
import { standard } from '#src/deployment';
import { readDeployment } from './deployment';

const example = Object.fromEntries(
  [...readFileSync('.env.example', 'utf8').matchAll(/^(?:# )?(MORVELLE_\w+)=(.*)$/gm)].map(
    ([, name, value]) => [name ?? '', value ?? ''],
  ),
);

it('knows a variable for each setting, and the example has them all', () => {
  expect(Object.keys(readDeployment(example) ?? {}).sort()).toEqual(Object.keys(standard).sort());
  expect(readDeployment({ PATH: '/bin' })).toBeNull();
});

it.each([
  ['/', 'https://cards.com/a.html'],
  ['/own/site/', 'https://cards.com/own/site/a.html'],
  ['https://example.com/', 'https://example.com/a.html'],
])('finds the pages of a website whose address is %s', (address, page) => {
  const { website, kycService } =
    readDeployment({ ...example, MORVELLE_WEBSITE: address, MORVELLE_KYC_SERVICE: address }) ?? {};
  expect(kycService).not.toBe('');
  for (const folder of [website, kycService])
    expect(new URL(`${folder}/a.html`, 'https://cards.com').href).toBe(page);
});

it.each([
  ['MORVELLE_WEBSITE', undefined, 'MORVELLE_WEBSITE is missing'],
  ['MORVELLE_WEBSITE', 'example.com', 'MORVELLE_WEBSITE is malformed'],
  ['MORVELLE_KYC_SERVICE', 'ftp://example.com', 'MORVELLE_KYC_SERVICE is malformed'],
  ['MORVELLE_WEBSIGHT', '/site', 'MORVELLE_WEBSIGHT is no setting'],
])('names what is wrong: %s=%s', (name, value, problem) => {
  expect(() => readDeployment({ ...example, [name]: value })).toThrow(problem);
});
