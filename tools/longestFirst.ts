import { BaseSequencer, type TestSpecification } from 'vitest/node';

/** They play whole games, however small their files are; Vitest begins with the largest. */
const LONGEST = /\/(tools\/cuts|assets)\/[^/]+\.test\.ts$/;

/** On a machine that has never run the tests, nothing long is left for the end. */
export class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const sorted = await super.sort(files);
    const isLong = ({ moduleId }: TestSpecification) => LONGEST.test(moduleId);
    return [...sorted.filter(isLong), ...sorted.filter((file) => !isLong(file))];
  }
}
