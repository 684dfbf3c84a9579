import { thrown } from './thrown';

/** An egg. */
export default () =>
  thrown({
    name: 'JiDan',
    path: 'thrown/egg',
    lands: 'Broken',
    burst: { path: 'thrown/splat', size: 120, color: 0xffc247 },
    bits: { path: 'thrown/splat', size: 22, color: 0xfffdf5 },
  });
