import { EventTable } from './events';

/** The app as its device treats it: 'shown', 'hidden' and, when it is closed, 'ended'. */
export const app = new EventTable<undefined>();
