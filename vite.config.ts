import { defineConfig } from 'vitest/config';
import { dataFolders } from './tools/dataFolders.ts';

export default defineConfig({
  plugins: [dataFolders()],
  build: { target: 'es2022' },
  test: {
    include: ['{src,assets,standin,tools}/**/*.test.ts'],
    exclude: ['**/*.browser.test.ts', 'node_modules'],
    environment: 'node',
    setupFiles: 'src/headless/setup.ts',
    isolate: false,
    restoreMocks: true,
    // some tests load the whole client, on machines that are busy
    testTimeout: 60_000,
  },
});
