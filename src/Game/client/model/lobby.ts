import { bindings, onRestart } from '#engine';
import type { RoomField } from '../global/games';
import type { Play } from './Play';

/** The rooms in which the player sits (0: none), and the catalogue. Screens watch them under "lobby". */
export interface Lobby {
  /** The table: rummy, Teen Patti, a betting room or Blast. */
  readonly roomID: number;
  readonly roomID_ludo: number;
  /** The fast room that is open over the lobby or a table. */
  readonly roomIDFast: number;
  readonly roomID_slot777: number;
  readonly total: unknown;
  /** The catalogue: kinds of room by class of play, in the service's order. */
  readonly plays: ReadonlyMap<number, readonly Play[]>;
}

const start: Lobby = {
  roomID: 0,
  roomID_ludo: 0,
  roomIDFast: 0,
  roomID_slot777: 0,
  total: 0,
  plays: new Map(),
};
export const lobby: Lobby = { ...start };
bindings.add('lobby', lobby);
onRestart(() => updateLobby(start));

export function updateLobby(changes: Partial<Lobby>): void {
  for (const [field, value] of Object.entries(changes)) bindings.set(`lobby.${field}`, value);
}

/** An id may be sent as a text. */
export const isSameRoom = (sent: unknown, room: number): boolean => String(sent) === String(room);

const rooms: readonly RoomField[] = ['roomID', 'roomID_ludo', 'roomIDFast', 'roomID_slot777'];
export const isInRoom = (): boolean => rooms.some((field) => lobby[field] !== 0);
/** Which of the player's rooms this is. */
export const ownRoom = (sent: unknown): RoomField | undefined =>
  rooms.find((field) => lobby[field] !== 0 && isSameRoom(sent, lobby[field]));

/** The catalogue's entry for this room type; the last one if there are several. */
export function getGamePlay(rtype: string | undefined): Play | undefined {
  let found: Play | undefined;
  for (const plays of lobby.plays.values()) found = plays.findLast((play) => play.rtype === rtype) ?? found;
  return found;
}
