import { afterAll, afterEach, beforeAll } from 'vitest';
import { bindings, changes, loop } from '#engine';
import { endRun } from '../engine/restart';
import { serveBase } from '../Game/client/global/serveBase';
import { lobby } from '../Game/client/model/lobby';
import { user } from '../Game/client/model/user';
import { walletData } from '../Game/client/model/wallet';
import { GlobalValue } from '../Game/Script/global/GlobalValue';
import { report, reported, settled, useHeadless } from './testing';

// test files share the engine: each begins with nothing running, fresh ports and settings, the client's records and
// no texts
beforeAll(() => {
  endRun();
  GlobalValue.forget();
  changes.clear();
  reported();
  useHeadless();
  serveBase();
  for (const [tag, record] of Object.entries({ lobby, user, wallet: walletData })) bindings.add(tag, record);
  bindings.remove('Language');
});

afterEach(() => {
  const [first] = reported();
  if (first !== undefined) throw first;
});

// waits for all that is still being loaded: once the tests are over, modules can't be loaded
afterAll(() => settled());

loop.report = report;
