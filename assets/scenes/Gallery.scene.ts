import { gallery } from '#src/kit/gallery/gallery';

/** For developers: every piece of the kit in every state. */
export default gallery;
