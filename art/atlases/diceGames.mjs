import { finished } from '../draw/finished.mjs';

export default { bundle: 'LuckGame', frames: [finished('diceGames')] };
