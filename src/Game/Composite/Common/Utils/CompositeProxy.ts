import type { PlayType } from '#src/Game/client/global/enum/game/Game';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import type { Messages, Row, Test } from '#src/Game/client/model/RoomLine';
import { BettingLine } from './BettingLine';
import type { CompositeModel } from './CompositeModel';
import { compositeMessages } from './compositeMessages';

const { ROOM_DEAL, ROOM_START_BET, ROOM_BET, ROOM_BET_BATCH, ROOM_STOP_BET, ROOM_SHOW, ROOM_RESET_ROOM } =
  S2C.GAME;
/** The messages about a round. While the player is away they are ignored: the next entry tells everything. */
const ROUND: readonly string[] = [
  ROOM_DEAL,
  ROOM_START_BET,
  ROOM_BET,
  ROOM_BET_BATCH,
  ROOM_STOP_BET,
  ROOM_SHOW,
  ROOM_RESET_ROOM,
];

/** The line to a betting room. */
export class CompositeProxy<
  Model extends CompositeModel<unknown> = CompositeModel<unknown>,
> extends BettingLine<Model> {
  protected readonly messages: Messages<Model> = compositeMessages;

  constructor(
    /** undefined: the service may move the player to a room of any type. */
    override readonly cls: PlayType | undefined,
    private readonly room: { readonly Instance: Model },
  ) {
    super();
  }

  get model(): Model {
    return this.room.Instance;
  }

  protected override test(name: string, row: Row<Model>): Test {
    const counts = super.test(name, row);
    return ROUND.includes(name) ? (data) => !this.model.isAway && counts(data) : counts;
  }
}

/** The line as the parts of a scene see it, whichever game it is for. */
export type BettingProxy = Pick<CompositeProxy, keyof CompositeProxy>;
