import { finished } from '../draw/finished.mjs';
import { shopCells } from '../draw/wallet.mjs';

export default { frames: [finished('shop'), shopCells] };
