import { finished } from '../draw/finished.mjs';

export default { bundle: 'LuckGame', drawn: true, frames: [finished('diceGames')] };
