import { finished } from '../draw/finished.mjs';

/** What the three betting areas have in common. */
const area = { margin: 8, slice: 36 };
const areas = {
  'area-dragon': area,
  'area-tie': area,
  'area-tiger': area,
  'count-dragon': { slice: 14 },
  'count-tiger': { slice: 14 },
};

export default { bundle: 'DTGame', drawn: true, frames: [finished('dragonTiger', areas)] };
