import { finished } from '../draw/finished.mjs';

const place = { margin: 12, slice: 22 };

export default {
  frames: [finished('contest', { alcove: { margin: 14 }, row1: place, row2: place, board: { slice: 24 } })],
};
