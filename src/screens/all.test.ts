import { expect, it } from 'vitest';
import { allScreens } from './all';

it('gives every screen a unique name, since its picture is named after it', () => {
  const names = Object.values(allScreens).flatMap(Object.keys);
  expect(names.filter((name, i) => names.indexOf(name) !== i)).toEqual([]);
});
