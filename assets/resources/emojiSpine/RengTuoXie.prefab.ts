import { thrown } from './thrown';

/** A slipper, which bounces off. */
export default () =>
  thrown({
    name: 'RengTuoXie',
    path: 'thrown/slipper',
    lands: 'click',
    bits: { path: 'white/sparkle', size: 28, color: 0xffe08a, reach: 80 },
    stays: {
      y: { 0: 0, 0.25: [46, 'quadOut'], 0.8: [-120, 'quadIn'] },
      angle: { 0: 0, 0.8: 300 },
      opacity: { 0.5: 255, 0.8: 0 },
    },
  });
