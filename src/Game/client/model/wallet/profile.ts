import { onRestart } from '#engine';
import { say } from '#src/Game/client/global/say';
import { toInteger, toRecord } from '../common/record';
import { updateUser } from '../user';
import { ask, player } from './service';

/** Refusals of which the player is told; undefined: no answer came. Others are ignored. */
const REFUSALS: readonly (number | undefined)[] = [undefined, 1001, 1002, 1003, 1004];

/** Unanswered changes. A name is sent until it is answered, so an earlier one could undo a later one. */
const unanswered = new Set<{ name: string }>();
onRestart(() => unanswered.clear());

/** Changes the player's name or picture: the number of a built-in one, or the data of a new one. */
export function sendUserApply(name = '', picture: string | number = ''): void {
  for (const earlier of unanswered) if (name && earlier.name) earlier.name = name;
  const change = { ...player(), name, head_pic: picture };
  unanswered.add(change);
  ask('apply', change, ({ code, data }) => {
    unanswered.delete(change);
    if (code === 1) say('PROFILE_CHANGED');
    if (REFUSALS.includes(toInteger(code))) say('SUBMIT_FAIL');
    const { header_url } = toRecord(data);
    if (header_url) updateUser({ headUrl: String(header_url) });
  });
}
