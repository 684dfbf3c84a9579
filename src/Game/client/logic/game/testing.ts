import build from '#assets/resources/prefab/game/TableBoard.prefab';
import { type Node, type Point, touches, view } from '#engine';
import type { CardCode } from '#src/Game/client/global/cards';
import { RoomState, UserResult } from '#src/Game/client/global/enum/game/Game';
import { GameModel } from '#src/Game/client/model/GameModel';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { type EmptyLobby, emptyLobby } from '#src/headless/emptyLobby';
import { advance, settled } from '#src/headless/testing';
import { ME, rummyTable, type TableOptions } from '#src/screens/rummyTable';
import type { TableBoard } from './TableBoard';

export interface SeatedTable extends EmptyLobby {
  readonly board: TableBoard;
  /** Sends the table a message, as the service does. */
  say(action: string, data?: object): void;
}

/** Thirteen cards that could be declared. */
export const HAND: CardCode[][] = [
  [52, 53, 54, 55],
  [40, 41, 42],
  [61, 29, 13],
  [2, 3, 4],
];

interface SeatOptions extends TableOptions {
  readonly hand?: CardCode[][];
  /** Width of the screen. */
  readonly width?: number;
}

/** A rummy table with the player at it, whose turn it is; nobody answers requests but the test. */
export async function sitDown(options: SeatOptions = {}): Promise<SeatedTable> {
  const { hand = [], width = 1280, state = RoomState.ROOM_BASE_STATE_START, seats, ...rest } = options;
  const lobby = await emptyLobby();
  lobby.device.http.answer = () => ({ code: 404 });
  view.fit({ width, height: 720 });
  const plays = { res: UserResult.ROOM_USER_RESULT_PLAY };
  const room = rummyTable({ state, seats: { [ME]: plays, 2: plays, ...seats }, ...rest });
  room.roomData.max = 6;
  room.optData.refresh({ ...room.optData, cstate: 0, order: [ME, 2], curr: 0, circle: 1, last: [33, 20] });
  room.syncCard = hand;
  GameModel.Instance.Init();
  const board = build();
  lobby.ui.add(board.node);
  advance(0.1);
  const say = (action: string, data: object = {}) => {
    const news = { rid: room.roomData.rid, stime: room.sTime, ...data };
    EventHelper.Instance.Net.emit(`S2C_Room_${action}`, news);
  };
  say('enter_room', { uid: ME });
  await settled();
  advance(0.3);
  return { ...lobby, board, say };
}

/** The finger goes from one place to the other in steps, and stays there unless it is lifted. */
export function drag(from: Point, to: Point, lift = true): void {
  const steps = 12;
  touches.begin(from);
  for (let i = 1; i <= steps; i++) {
    const part = i / steps;
    touches.move({ x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part });
    advance(1 / 60);
  }
  if (lift) touches.end(to);
}

/** Where a card can be touched that others cover on its right. */
export function gripOf(node: Node): Point {
  const { x, y, height } = node.worldBox;
  return { x: x + 20, y: y + height - 30 };
}
