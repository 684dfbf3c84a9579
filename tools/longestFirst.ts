import { BaseSequencer, type TestSpecification } from 'vitest/node';

/** These play whole games, though their files are small; Vitest begins with the largest files. */
const LONGEST = /\/(tools\/cuts|assets)\/[^/]+\.test\.ts$/;

/** Begins with the long tests, so that none is left for the end on a machine that has never run them. */
export class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const sorted = await super.sort(files);
    const isLong = ({ moduleId }: TestSpecification) => LONGEST.test(moduleId);
    return [...sorted.filter(isLong), ...sorted.filter((file) => !isLong(file))];
  }
}
