import { expect, it } from 'vitest';
import { allScreens } from './all';

it('gives every screen a name of its own, by which its picture is called', () => {
  const names = Object.values(allScreens).flatMap(Object.keys);
  expect(names.filter((name, i) => names.indexOf(name) !== i)).toEqual([]);
});
