import { finished } from '../draw/finished.mjs';

export default {
  bundle: 'ReferAndEarn',
  drawn: true,
  frames: [finished('refer', { alcove: { margin: 14 } })],
};
