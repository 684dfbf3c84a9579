import type { Reporter, TestModule } from 'vitest/node';

/** Ends the output with the outcome in one line, for people and for machines. */
export default class ClosingLine implements Reporter {
  onTestRunEnd(modules: readonly TestModule[], errors: readonly unknown[]): void {
    const count = { passed: 0, failed: errors.length, skipped: 0, pending: 0 };
    for (const module of modules) {
      const tests = [...module.children.allTests()];
      for (const test of tests) count[test.result().state]++;
      if (module.state() === 'failed' && tests.every((test) => test.result().state !== 'failed'))
        count.failed++;
    }
    // after the summary of the default reporter
    process.once('exit', () => console.log(`${count.passed} passed, ${count.failed} failed`));
  }
}
