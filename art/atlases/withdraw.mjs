import { finished } from '../draw/finished.mjs';
import { sampleCards, withdrawPlates } from '../draw/wallet.mjs';

export default { drawn: true, frames: [finished('withdraw'), sampleCards, withdrawPlates] };
