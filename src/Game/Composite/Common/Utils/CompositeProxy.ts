import type { PlayType } from '#src/Game/client/global/enum/game/Game';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import type { Messages, Row, Test } from '#src/Game/client/model/RoomLine';
import { BettingLine } from './BettingLine';
import type { CompositeModel } from './CompositeModel';
import { compositeMessages } from './compositeMessages';

const { ROOM_DEAL, ROOM_START_BET, ROOM_BET, ROOM_BET_BATCH, ROOM_STOP_BET, ROOM_SHOW, ROOM_RESET_ROOM } =
  S2C.GAME;
/** How a round goes on. Who comes back learns all of it at once. */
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
    /** Without one, the service may move the player to a room of any kind. */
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

/** What the parts of a scene see of the line, whichever game it is for. */
export type BettingProxy = Pick<CompositeProxy, keyof CompositeProxy>;
