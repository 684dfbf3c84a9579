import { sideButton } from '../draw/betting.mjs';
import { finished } from '../draw/finished.mjs';

const sides = [
  sideButton('traditionAb/andar', ['#2C74BC', '#0F3566']),
  sideButton('traditionAb/bahar', ['#D21F58', '#7A0F35']),
];

export default { bundle: 'TraditionAndarBahar', drawn: true, frames: [finished('traditionAb'), sides] };
