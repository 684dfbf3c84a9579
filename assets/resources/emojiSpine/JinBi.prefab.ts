import { thrown } from './thrown';

/** A coin that becomes many. */
export default () =>
  thrown({
    name: 'JinBi',
    path: 'chip/rupee',
    lands: 'Explode',
    burst: { path: 'white/glow', size: 170, color: 0xffe08a },
    bits: { path: 'chip/rupee', size: 34, reach: 110 },
  });
