import { thrown } from './thrown';

/** A bomb, which trembles on its way. */
export default () =>
  thrown({
    name: 'RengZhaDan',
    path: 'thrown/bomb',
    lands: 'explode',
    burst: { path: 'thrown/blast', size: 170 },
    bits: { path: 'white/sparkle', size: 30, color: 0xffc247, reach: 130 },
    more: {
      Appear_idle: { length: 0.3, tracks: { thing: { scale: { 0: 1, 0.15: 1.1, 0.3: 1 } } } },
    },
  });
