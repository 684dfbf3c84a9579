import { color } from '#kit';
import { hand } from '../hand';

export default () => hand('hands/color', 'TP_COLOR', color.teal);
