import { EventTable } from './events';

/**
 * Events of the app on its device: 'shown', 'hidden', 'ended' when it is closed, and 'replaced' when files of
 * this version are gone, so that only a restart helps.
 */
export const app = new EventTable<undefined>();
