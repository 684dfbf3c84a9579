import { slotWindow } from '../../parts/slotWindow';

/** The stage comes in from the left. */
export default () => slotWindow('Slot_777', -460);
