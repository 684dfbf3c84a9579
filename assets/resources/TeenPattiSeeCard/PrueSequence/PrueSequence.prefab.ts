import { color } from '#kit';
import { hand } from '../hand';

export default () => hand('hands/pure', 'TP_PURE_SEQUENCE', color.gold);
