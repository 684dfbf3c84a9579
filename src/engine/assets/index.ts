export { assets } from './assets';
export type { Bundle, Progress } from './bundle';
export type { Chunk, CodeSource } from './code';
export * from './kinds';
export { later } from './later';
export type { Done } from './pending';
export { showRemote } from './remote';
