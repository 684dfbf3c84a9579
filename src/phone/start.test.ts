import { expect, test } from 'vitest';
import { useHeadless } from '#src/headless/testing';
import { startPhone } from './start';

test.each([
  ['{"version":"1.0.1"}', true],
  ['{"version":"0.9.12"}', false],
  ['{"version":', false],
])('uses a downloaded update only if it is newer than the app: %s, %s', (manifest, isUsed) => {
  const device = useHeadless();
  device.files.makeFolder('remoteAssets/data/resources');
  device.files.write('remoteAssets/project.manifest', manifest);
  device.files.write('remoteAssets/data/resources/index.json', '{}');
  device.store.set('HotUpdateSearchPaths', '["files/remoteAssets/"]');
  const { content } = startPhone({ ...device, system: 'android', referrer: null });
  const folder = /remoteAssets/.exec(content.address('resources', 'index.json', ''))?.[0];
  expect(folder).toBe(isUsed ? 'remoteAssets' : undefined);
});
