import { finished } from '../draw/finished.mjs';
import { plainPanel } from '../draw/panels.mjs';
import { tokens } from '../draw/tokens.mjs';

const byDay = { ...tokens.shadow.panel, alpha: 0.25 };

export default { small: true, frames: [finished('shell'), plainPanel('shell/panel', byDay)] };
