import { finished } from '../draw/finished.mjs';
import { calendarLeaves, orderSigns, recordRows } from '../draw/wallet.mjs';

export default { frames: [finished('records'), calendarLeaves, orderSigns, recordRows] };
