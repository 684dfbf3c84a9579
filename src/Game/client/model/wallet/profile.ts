import { say } from '#src/Game/client/global/say';
import { toInteger, toRecord } from '../common/record';
import { updateUser } from '../user';
import { ask, player } from './service';

/** Of these the player hears, and of no answer; others pass in silence. */
const REFUSALS: readonly (number | undefined)[] = [undefined, 1001, 1002, 1003, 1004];

/** Changes the player's name or picture, which is a built-in one's number or the data of a new one. */
export function sendUserApply(name = '', picture: string | number = ''): void {
  ask('apply', { ...player(), name, head_pic: picture }, ({ code, data }) => {
    if (code === 1) say('PROFILE_CHANGED');
    if (REFUSALS.includes(toInteger(code))) say('SUBMIT_FAIL');
    const { header_url } = toRecord(data);
    if (header_url) updateUser({ headUrl: String(header_url) });
  });
}
