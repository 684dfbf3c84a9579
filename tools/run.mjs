// Node 20 runs no TypeScript by itself: node tools/run.mjs tools/shots.ts
import { runnerImport } from 'vite';

const { module } = await runnerImport('./tools/prefabChunks.ts');
await runnerImport(process.argv[2], { plugins: [module.prefabChunks()] });
