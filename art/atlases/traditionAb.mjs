import { finished } from '../draw/finished.mjs';

export default { bundle: 'TraditionAndarBahar', frames: [finished('traditionAb')] };
