import { bettingShapes } from '../draw/betting.mjs';
import { finished } from '../draw/finished.mjs';

export default { scale: 2, drawn: true, frames: [finished('betting'), bettingShapes] };
