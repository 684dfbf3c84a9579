import { dozoZoduEntry } from './entries';

export default () => dozoZoduEntry();
