import { ports } from '#engine';
import { user } from '../../../model/user';

/** Whether the player has deposited since the last call. */
export function takeRechargeMark(): boolean {
  const { store } = ports();
  const key = `isRecharge${user.uid}`;
  if (store.get(key) !== 'true') return false;
  store.set(key, 'false');
  return true;
}
