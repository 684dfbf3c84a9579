import { afterEach, expect, it, vi } from 'vitest';
import { loadFonts, loadHindi } from './fonts';

afterEach(() => vi.unstubAllGlobals());

it('gives fonts only names that every browser takes', async () => {
  const names = new Set<string>();
  const FontFace = class {
    constructor(name: string) {
      names.add(name);
    }
    async load() {}
  };
  vi.stubGlobal('FontFace', FontFace);
  vi.stubGlobal('document', { fonts: { add() {} } });
  vi.stubGlobal('fetch', async () => new Response('file'));
  await Promise.all([loadFonts(), loadHindi()]);
  expect([...names].join()).toMatch(/^[a-z]+( [a-z]+)*(,[a-z]+( [a-z]+)*)*$/i);
});
