import { thrown } from './thrown';

/** A rose among its petals. */
export default () =>
  thrown({
    name: 'MeiGui',
    path: 'thrown/rose',
    lands: 'Wreath',
    burst: { path: 'white/glow', size: 190, color: 0xff9db6 },
    bits: { path: 'white/pill', size: 18, color: 0xf23d70 },
    stays: { scale: { 0: 1, 0.3: [1.3, 'backOut'], 1.2: 1.3, 1.5: 0 } },
  });
