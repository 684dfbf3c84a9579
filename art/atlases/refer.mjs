import { finished } from '../draw/finished.mjs';

export default { bundle: 'ReferAndEarn', frames: [finished('refer', { alcove: { margin: 14 } })] };
