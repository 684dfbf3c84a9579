import { loginSeal } from '../draw/marks.mjs';
import { loginNight, loginPictures } from '../draw/scenery.mjs';

// only players who are not known yet see it
export default { drawn: true, frames: [loginPictures, loginSeal, loginNight] };
