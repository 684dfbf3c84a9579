import { redBlackEntry } from './entries';

export default () => redBlackEntry();
