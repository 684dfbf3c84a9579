import { picture } from '#kit';
import { rummyTable } from './rummyTable';

export default () => rummyTable(picture('shell/table-green'));
