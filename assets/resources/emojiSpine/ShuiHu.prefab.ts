import { thrown } from './thrown';

/** A pot that pours tea. */
export default () =>
  thrown({
    name: 'ShuiHu',
    path: 'thrown/pot',
    lands: 'PourTea',
    bits: { path: 'white/circle', size: 10, color: 0xf29a1c, reach: 40 },
    stays: { angle: { 0: 0, 0.25: [32, 'quadOut'], 1.1: 32, 1.3: 0 }, opacity: { 1.3: 255, 1.5: 0 } },
  });
