// Node 20 runs no TypeScript by itself.
import { runnerImport } from 'vite';

const { module } = await runnerImport('./standin/main.ts');
await module.start(process.argv.slice(2));
