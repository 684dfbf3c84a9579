import { afterEach, beforeAll } from 'vitest';
import { changes, loop } from '#engine';
import { endRun } from '../engine/restart';
import { report, reported, useHeadless } from './testing';

// test files share the engine: each begins with nothing running and fresh ports
beforeAll(() => {
  endRun();
  changes.clear();
  reported();
  useHeadless();
});

afterEach(() => {
  const [first] = reported();
  if (first !== undefined) throw first;
});

loop.report = report;
