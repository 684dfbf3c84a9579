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
 * To be called when a request is sent. The function that it returns says whether the answer's code means
 * that the login has run out. The player is then told, and the client starts anew, so nobody else needs the
 * answer.
 */
export function loginWatch(): (code: unknown) => boolean {
  const { token } = user;
  return (code) => {
    // a late answer may belong to an earlier login
    const isOver = token !== '' && token === user.token && OVER.includes(toInteger(code));
    if (isOver) EventHelper.Instance.Net.emit(S2C.ERROR.ERROR_CODE, { c: toInteger(code) });
    return isOver;
  };
}
