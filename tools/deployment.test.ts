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
  ['/', ''],
  ['/own/site/', '/own/site'],
  ['https://example.com/', 'https://example.com'],
])('pages of a website at %s lie at %s/…', (MORVELLE_WEBSITE, website) => {
  expect(readDeployment({ ...example, MORVELLE_WEBSITE })).toMatchObject({ website });
});

it.each([
  ['MORVELLE_WEBSITE', undefined, 'MORVELLE_WEBSITE is missing'],
  ['MORVELLE_WEBSITE', 'example.com', 'MORVELLE_WEBSITE is malformed'],
  ['MORVELLE_KYC_SERVICE', 'ftp://example.com', 'MORVELLE_KYC_SERVICE is malformed'],
  ['MORVELLE_WEBSIGHT', '/site', 'MORVELLE_WEBSIGHT is no setting'],
])('names what is wrong: %s=%s', (name, value, problem) => {
  expect(() => readDeployment({ ...example, [name]: value })).toThrow(problem);
});
