import { finished } from '../draw/finished.mjs';

const boxes = {
  border: { slice: 48, margin: 6 },
  panel: { slice: 22 },
  'row-own': { slice: 18 },
  win: { slice: 42, margin: [18, 12, 18, 24] },
};

export default { bundle: 'BlashSpace', drawn: true, frames: [finished('blast', boxes)] };
