import { bettingTable, cardTable } from '../draw/tables.mjs';

export default { frames: [cardTable, bettingTable] };
