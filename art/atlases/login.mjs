import { loginNight, loginPictures } from '../draw/scenery.mjs';

export default { frames: [loginPictures, loginNight] };
