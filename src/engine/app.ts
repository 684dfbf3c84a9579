import { EventTable } from './events';

/**
 * The app as its device treats it: 'shown', 'hidden' and, when it is closed, 'ended'; 'replaced': files of this version
 * are gone, and a restart brings the new one.
 */
export const app = new EventTable<undefined>();
