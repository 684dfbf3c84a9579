import { thrown } from './thrown';

/** A tomato. */
export default () =>
  thrown({
    name: 'XiHongShi',
    path: 'thrown/tomato',
    lands: 'broken',
    burst: { path: 'thrown/splat', size: 120, color: 0xe0222f },
    bits: { path: 'thrown/splat', size: 24, color: 0xff6a5e },
  });
