import { color } from '#kit';
import { hand } from '../hand';

export default () => hand('hands/sequence', 'TP_SEQUENCE', color.gold);
