// Node 20 runs no TypeScript by itself: node tools/run.mjs tools/shots.ts
import { runnerImport } from 'vite';

await runnerImport(process.argv[2]);
