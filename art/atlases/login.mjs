import { loginNight, loginPictures } from '../draw/scenery.mjs';

// only players who are not known yet see it
export default { drawn: true, frames: [loginPictures, loginNight] };
