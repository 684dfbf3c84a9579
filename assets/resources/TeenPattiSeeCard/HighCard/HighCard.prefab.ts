import { color } from '#kit';
import { hand } from '../hand';

export default () => hand('hands/high', 'TP_HIGH_CARD', color.line);
