import type { Seconds } from '#engine';
import type { GameType, PlayType } from '../../../global/enum/game/Game';
import { LobbyModel } from '../../../model/LobbyModel';
import type { LobbyView } from './LobbyView';

/** When the service takes longer, a list opens with the rooms that are known. */
const LONGEST_WAIT: Seconds = 1;

/** Opens the room list of a family of games, once its rooms are here. */
export class RoomLists {
  /** Asked for, and not shown yet. */
  private awaited: { readonly family: GameType; readonly cls: PlayType } | null = null;

  constructor(private readonly view: LobbyView) {}

  /** With a class, its rooms are asked for first. A hidden list joins by itself. */
  openPlayList(family: GameType, cls?: PlayType, hidden = false): void {
    this.view.PlayList.node.opacity = hidden ? 0 : 255;
    this.awaited = cls === undefined ? null : { family, cls };
    if (cls === undefined) {
      this.show(family);
      return;
    }
    LobbyModel.Instance.sendGetGames(cls);
    this.view.unschedule(this.openRoomList);
    this.view.scheduleOnce(this.openRoomList, LONGEST_WAIT);
  }

  /** The rooms are here, or come late into a list that is open. */
  readonly openRoomList = (): void => {
    const { awaited } = this;
    const { PlayList } = this.view;
    this.awaited = null;
    if (awaited) this.show(awaited.family, awaited.cls);
    else if (PlayList.node.active) PlayList.refreshRooms();
  };

  private show(family: GameType, cls?: PlayType): void {
    const { PlayList } = this.view;
    PlayList.node.active = true;
    PlayList.refreshData(family, cls);
  }
}
