import type { CardCode } from '#src/Game/client/global/cards';
import type { RoomModel } from '#src/Game/client/model/RoomModel';
import { Listener } from '#src/Game/fromework/component/Listener';

/** What each window of the rummy table shows. */
export interface GameWindows {
  readonly ScoreWindow: readonly [type: number, model?: RoomModel, animate?: boolean];
  readonly BestDeclare: readonly [
    declared: readonly (readonly CardCode[])[],
    wild: CardCode,
    maxScore: number,
    maxCards: number,
  ];
  readonly CardRecorder: readonly [model: RoomModel];
  readonly ScoreBoard: readonly [model: RoomModel, onClose?: () => void];
  readonly TotalResult: readonly [
    model: RoomModel,
    isSplit: boolean,
    onClose?: () => void,
    onContinue?: () => void,
  ];
  readonly SplitPrize: readonly [model: RoomModel, onClose?: () => void];
}

/** A window of the rummy table. PopHelper knows only this class: the windows load with the game. */
export abstract class GameWindow<Name extends keyof GameWindows> extends Listener {
  abstract show(...shown: GameWindows[Name]): void;
  abstract close(): void;
}
