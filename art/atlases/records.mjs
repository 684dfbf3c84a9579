import { finished } from '../draw/finished.mjs';
import { calendarLeaves } from '../draw/wallet.mjs';

export default { frames: [finished('records'), calendarLeaves] };
