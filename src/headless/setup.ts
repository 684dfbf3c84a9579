import { afterEach, beforeAll } from 'vitest';
import { changes, loop } from '#engine';
import { endRun } from '../engine/restart';
import { GlobalValue } from '../Game/Script/global/GlobalValue';
import { report, reported, useHeadless } from './testing';

// test files share the engine: each begins with nothing running, fresh ports and fresh settings
beforeAll(() => {
  endRun();
  GlobalValue.forget();
  changes.clear();
  reported();
  useHeadless();
});

afterEach(() => {
  const [first] = reported();
  if (first !== undefined) throw first;
});

loop.report = report;
