import type { PlayType } from '#src/Game/client/global/enum/game/Game';
import type { Messages } from '#src/Game/client/model/RoomLine';
import { BettingLine } from './BettingLine';
import type { CompositeModel } from './CompositeModel';
import { compositeMessages } from './compositeMessages';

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
}

/** What the parts of a scene see of the line, whichever game it is for. */
export type BettingProxy = Pick<CompositeProxy, keyof CompositeProxy>;
