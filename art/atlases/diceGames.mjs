import { finished } from '../draw/finished.mjs';

export default { bundle: 'LuckGame', drawn: true, small: true, frames: [finished('diceGames')] };
