import type { CardCode } from '#src/Game/client/global/cards';
import { RoomState, UserResult, UserState } from '#src/Game/client/global/enum/game/Game';
import type { Seat } from '#src/Game/client/model/common/seats';
import { updateLobby } from '#src/Game/client/model/lobby';
import { Play } from '#src/Game/client/model/Play';
import type { RoomModel } from '#src/Game/client/model/RoomModel';
import { RoomModelManager } from '#src/Game/client/model/RoomModelManager';
import { updateUser } from '#src/Game/client/model/user';

/** The player of the test. */
export const ME = 1;

export interface TableOptions {
  /** Who sits there as the player, if not `ME`. */
  readonly me?: number;
  /** `PlayType` */
  readonly cls?: number;
  readonly play?: Readonly<Record<string, unknown>>;
  readonly state?: RoomState;
  /** Seconds left of the phase. */
  readonly left?: number;
  readonly room?: Readonly<Record<string, unknown>>;
  /** By player; fields that are left out are those of somebody who plays. */
  readonly seats?: Readonly<Record<number, Seat>>;
  readonly kicked?: Readonly<Record<string, number>>;
  readonly declared?: Readonly<Record<number, readonly (readonly CardCode[])[]>>;
}

/** The room model of a table between two deals. */
export function rummyTable(options: TableOptions = {}): RoomModel {
  const {
    me = ME,
    cls = 1,
    play,
    state = RoomState.ROOM_BASE_STATE_MATCH,
    left = 20,
    room,
    seats = {},
  } = options;
  const rtype = `${cls}_1`;
  updateUser({ uid: me, name: 'Me' });
  updateLobby({
    roomID: 77,
    plays: new Map([
      [cls, [new Play({ cls, rtype, currency: 1, name: 'Rummy', rate: 80, base: 100, ...play })]],
    ]),
  });
  RoomModelManager.Instance.clearModel();
  const model = RoomModelManager.Instance.getModel();
  model.roomData.refresh({ rid: 77, rtype, mcard: 13, xcard: 7, round: 3, order: [me], ...room });
  model.sTime = 1000;
  model.optData.refresh({ state, dl: 1000 + left });
  const all = Object.entries({ [me]: {}, ...seats }).map(([uid, seat]) => [
    uid,
    {
      uid: Number(uid),
      name: `P${uid}`,
      state: UserState.ROOM_USER_STATE_PLAY,
      res: UserResult.ROOM_USER_RESULT_LOSE,
      split: 0,
      ...seat,
    },
  ]);
  model.allUserData.refresh(Object.fromEntries(all));
  model.allUserData.kickList = options.kicked ?? null;
  model.declearData.refresh({ user_card_data: options.declared });
  return model;
}
