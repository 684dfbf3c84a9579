import { fastShapes } from '../draw/fastRooms.mjs';
import { finished } from '../draw/finished.mjs';

const boxes = { banner: { slice: [80, 50, 80, 50], margin: [0, 2, 0, 12] } };

export default { small: true, frames: [finished('fast', boxes), fastShapes] };
