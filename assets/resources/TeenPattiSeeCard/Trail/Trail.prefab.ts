import { color } from '#kit';
import { hand } from '../hand';

export default () => hand('hands/trail', 'TP_TRAIL', color.gold);
