import { loginNight, loginPictures } from '../draw/scenery.mjs';

// every start waits for it
export default { webp: { quality: 76 }, frames: [loginPictures, loginNight] };
