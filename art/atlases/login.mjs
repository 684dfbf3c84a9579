import { loginSeal } from '../draw/marks.mjs';
import { loginNight, loginPictures } from '../draw/scenery.mjs';

// drawn, because only players who have to log in see these pictures
export default { drawn: true, frames: [loginPictures, loginSeal, loginNight] };
