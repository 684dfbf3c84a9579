import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { ErrorCode } from '../../global/enum/game/Game';
import { S2C } from '../../global/enum/net/S2C';
import { toInteger } from '../common/record';
import { user } from '../user';

const OVER: readonly unknown[] = [
  ErrorCode.USER_NOT_LOGIN,
  ErrorCode.USER_TOKEN_EXPIRED,
  ErrorCode.USER_TOKEN_ERR,
];

/**
 * For requests that go out now: whether their answer's code says that the player's login has run out. The player is then
 * told as by the game server, and the run ends, so nobody else needs the answer.
 */
export function loginWatch(): (code: unknown) => boolean {
  const { token } = user;
  return (code) => {
    // an earlier login's answer may be late
    const isOver = token !== '' && token === user.token && OVER.includes(toInteger(code));
    if (isOver) EventHelper.Instance.Net.emit(S2C.ERROR.ERROR_CODE, { c: toInteger(code) });
    return isOver;
  };
}
