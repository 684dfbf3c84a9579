import { color } from '#kit';
import { hand } from '../hand';

export default () => hand('TP_SEQUENCE', color.gold);
