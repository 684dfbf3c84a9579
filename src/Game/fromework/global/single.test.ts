import { expect, it } from 'vitest';
import { endRun } from '#src/engine/restart';
import { reported } from '#src/headless/testing';
import { clearSingles, forget, single } from './single';

it('keeps one object of each class until a restart, and clears all even if one fails', () => {
  class Kept {
    rows = ['a'];
    constructor(readonly name: string) {}
    clear() {
      this.rows = [];
    }
  }
  class Broken {
    clear() {
      throw new Error('broken');
    }
  }
  single(Broken);
  const first = single(Kept, 'x');
  expect([single(Kept, 'y'), first.name]).toEqual([first, 'x']);
  clearSingles();
  expect([single(Kept, 'y').rows, reported().length]).toEqual([[], 1]);
  endRun();
  const second = single(Kept, 'y');
  expect(second.rows).toEqual(['a']);
  forget(first);
  expect(single(Kept, 'z')).toBe(second);
  forget(second);
  expect(single(Kept, 'z').name).toBe('z');
});
