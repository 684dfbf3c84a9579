import { thrown } from './thrown';

/** A brick, which falls down. */
export default () =>
  thrown({
    name: 'RengZhuangTou',
    path: 'thrown/brick',
    lands: 'Explode',
    burst: { path: 'thrown/blast', size: 110 },
    bits: { path: 'white/round', size: 16, color: 0xb9472a },
    stays: { y: { 0: 0, 0.2: [24, 'quadOut'], 0.7: [-110, 'quadIn'] }, opacity: { 0.4: 255, 0.7: 0 } },
  });
