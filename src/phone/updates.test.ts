import { expect, it } from 'vitest';
import type { UpdateEvent } from '#engine';
import { until, useHeadless } from '#src/headless/testing';
import { Updates } from './updates';

const SERVER = 'https://update/';
type Files = Record<string, string>;

/** The digest of a file is its text. */
const manifest = (version: string, files: Files) =>
  JSON.stringify({
    version,
    packageUrl: SERVER,
    remoteManifestUrl: `${SERVER}project.manifest`,
    remoteVersionUrl: `${SERVER}version.manifest`,
    files: Object.fromEntries(
      Object.entries(files).map(([path, text]) => [path, { digest: text, size: 10 }]),
    ),
  });

/** A phone with version 1, and a server that has `files` in the version named. */
function begin(version: string, files: Files, served: Files = files) {
  const device = useHeadless();
  const answers: Files = {
    ...served,
    'version.manifest': JSON.stringify({ version }),
    'project.manifest': manifest(version, files),
  };
  device.http.answer = ({ url }) => answers[url.slice(SERVER.length)] ?? null;
  device.files.makeFolder('new');
  device.files.write('new/project.manifest', manifest('1', { 'data/same.json': 'same' }));
  const events: UpdateEvent['code'][] = [];
  const manager = new Updates(device.files, device.http).create({
    folder: 'files/new',
    concurrent: 2,
    compare: (local, remote) => Number(local) - Number(remote),
    verify: (_, content, digest) => new TextDecoder().decode(content) === digest,
    event: ({ code }) => events.push(code),
  });
  return { manager, events, answers, ...device };
}

const same = { 'data/same.json': 'same' };

it('loads what has changed, and uses it only when all has come', async () => {
  const { manager, events, files, http, answers } = begin('2', {
    ...same,
    'data/a.json': 'a',
    'data/b.json': 'b',
  });
  manager.load('new/project.manifest');
  manager.check();
  await until(() => events.length === 1);
  expect([events.pop(), manager.totalBytes, manager.localVersion]).toEqual(['new-version', 20, '1']);

  answers['data/b.json'] = 'spoilt';
  manager.update();
  await until(() => events.includes('failed'));
  expect(events.splice(0).sort()).toEqual(['asset-updated', 'error-updating', 'failed', 'progress']);
  expect([files.exists('new/data/a.json'), manager.localVersion]).toEqual([false, '1']);

  answers['data/b.json'] = 'b';
  manager.downloadFailed();
  await until(() => events.includes('finished'));
  expect([files.readText('new/data/a.json'), files.readText('new/data/b.json')]).toEqual(['a', 'b']);
  expect([manager.localVersion, manager.searchPaths]).toEqual(['2', ['files/new/']]);
  expect(
    http.sent.filter(({ url }) => url.includes('data/')).map(({ url }) => url.slice(SERVER.length)),
  ).toEqual(['data/b.json', 'data/a.json', 'data/b.json']);
});

it.each<[UpdateEvent['code'], string, Files]>([
  ['up-to-date', '1', {}],
  ['manifest-parse-failed', '2', { '../escape.json': 'x' }],
  ['manifest-parse-failed', '2', { 'data/code.js': 'x' }],
  ['manifest-parse-failed', '2', { '/etc/hosts.txt': 'x' }],
])('reports %s of version %s with %o', async (code, version, files) => {
  const { manager, events, http } = begin(version, files);
  manager.load('new/project.manifest');
  manager.update();
  await until(() => events.length > 0);
  expect(events).toEqual([code]);
  expect(http.sent.filter(({ url }) => /escape|code|hosts/.test(url))).toEqual([]);
});

it('reports a missing manifest, on the phone or on the server', async () => {
  const { manager, events, http } = begin('2', {});
  manager.load('nowhere');
  manager.check();
  expect(events.splice(0)).toEqual(['no-local-manifest']);
  http.answer = () => null;
  manager.load('new/project.manifest');
  manager.check();
  http.last('version').fail();
  await until(() => events.length > 0);
  expect(events).toEqual(['manifest-download-failed']);
});
