import { defineConfig } from 'vitest/config';

export default defineConfig({
  build: { target: 'es2022' },
  test: {
    include: ['{src,assets,standin,tools}/**/*.test.ts'],
    exclude: ['**/*.browser.test.ts', 'node_modules'],
    environment: 'node',
    setupFiles: 'src/headless/setup.ts',
    isolate: false,
  },
});
