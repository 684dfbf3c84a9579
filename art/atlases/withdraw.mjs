import { finished } from '../draw/finished.mjs';
import { withdrawPlates } from '../draw/wallet.mjs';

export default { frames: [finished('withdraw'), withdrawPlates] };
