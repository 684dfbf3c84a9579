import { finished } from '../draw/finished.mjs';
import { smallPictures } from '../draw/tiles.mjs';

// the lobby and many windows show them at half their size and less
export default { small: true, frames: [finished('props'), smallPictures] };
