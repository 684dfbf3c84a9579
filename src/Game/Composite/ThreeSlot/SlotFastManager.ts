import { type Button, ease, type Node, tween } from '#engine';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { LobbyModel } from '#src/Game/client/model/LobbyModel';
import { WindowEntry } from '../FastRoom/WindowEntry';

/** The `Joinpath` of the lobby's button, which opens another window than the button at the table. */
export const HALL = 2;
const TABLE_WINDOW = 'res/prefab/Slot_777';

/** The button that leads to the 777 slot, in the lobby and at the rummy table. */
export class SlotFastManager extends WindowEntry {
  /** Which of the two windows opens. */
  Joinpath = 0;

  protected readonly cls = PlayType.GAME_SLOT_777;

  onSlotFastClicked({ node }: Button, path: string): void {
    if (this.isOpen) return;
    this.Joinpath = Number.parseInt(path, 10);
    this.enter(node);
  }

  protected override get window(): string {
    return this.Joinpath === HALL ? super.window : TABLE_WINDOW;
  }
  protected override sendJoin(rtype: string): void {
    LobbyModel.Instance.sendJoin777Room(rtype);
  }
  protected override opened(window: Node): void {
    const panel = this.Joinpath === HALL ? null : window.child('PanelNode');
    if (!panel) return;
    panel.opacity = 0;
    tween(panel).to(0.2, { x: -188, y: 42, opacity: 255 }, ease.linear).start();
  }
}
