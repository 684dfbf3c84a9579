import { color } from '#kit';
import { hand } from '../hand';

export default () => hand('hands/pair', 'TP_PAIR', color.teal);
