import { finished } from '../draw/finished.mjs';

export default { bundle: 'BlashSpace', frames: [finished('blast')] };
