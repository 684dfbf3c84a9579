import { slotWindow } from '../../parts/slotWindow';

export default () => slotWindow('Hall_Slot_777', -188);
