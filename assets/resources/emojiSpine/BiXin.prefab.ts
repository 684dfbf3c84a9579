import { appear, thrown } from './thrown';

/** A heart; a second one beats where it came from. */
export default () =>
  thrown({
    name: 'BiXin',
    path: 'thrown/heart',
    lands: 'Explode',
    burst: { path: 'white/glow', size: 180, color: 0xff9db6 },
    bits: { path: 'thrown/heart', size: 32 },
    more: {
      Heart: appear,
      Hand: {
        length: 0.8,
        times: 3,
        tracks: { thing: { scale: { 0: 0.5, 0.2: 0.65, 0.4: 0.5, 0.8: 0.5 } } },
      },
    },
  });
