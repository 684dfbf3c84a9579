import { finished } from '../draw/finished.mjs';
import { smallPictures } from '../draw/tiles.mjs';

// the lobby and many windows show these pictures at half their size or less
export default { small: true, frames: [finished('props'), smallPictures] };
