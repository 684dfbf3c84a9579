import { loginNight, loginPictures } from '../draw/scenery.mjs';

// every start waits for it
export default { webp: { quality: 80 }, frames: [loginPictures, loginNight] };
