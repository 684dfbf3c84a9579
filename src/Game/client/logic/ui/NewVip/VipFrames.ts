import { type Button, Component, type ScrollView, type Toggle } from '#engine';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { LobbyEvent } from '../../../global/enum/game/Event';
import { setHeadFrame, setHeadFrameStatus, setUserJoinShowStatus, state } from './NewVipModel';
import { ownLevel } from './standing';
import type { VipFrame } from './VipFrame';

/** The frame that the player wears: the one chosen, or else that of the level. */
export const wornFrame = (): number => state.VipInfo.avatar_frame_id || ownLevel();

/** The player chooses a frame here, whether it is shown, and whether tables announce the player. */
export class VipFrames extends Component {
  List!: ScrollView;
  /** By level. */
  Frames!: readonly VipFrame[];
  FrameSwitch!: Toggle;
  EntrySwitch!: Toggle;

  private shown = 0;

  refresh(): void {
    const worn = wornFrame();
    if (worn !== this.shown) this.List.scrollToRow(Math.max(0, worn - 2), this.shown ? 0.3 : 0);
    this.shown = worn;
    for (const [index, frame] of this.Frames.entries()) frame.show(index < ownLevel(), index + 1 === worn);
    this.FrameSwitch.checked = state.VipInfo.avatar_frame_status;
    this.EntrySwitch.checked = state.VipInfo.join_show_status;
  }

  onFrameClicked(_: Button, level: string): void {
    if (Number(level) <= ownLevel() && Number(level) !== wornFrame()) setHeadFrame(level, redraw);
  }

  // A switch moves only once the service has agreed.

  onFrameSwitched(toggle: Toggle): void {
    setHeadFrameStatus(takeBack(toggle));
  }
  onEntrySwitched(toggle: Toggle): void {
    setUserJoinShowStatus(takeBack(toggle), redraw);
  }
}

const redraw = () => tell(LobbyEvent.LOBBY_UPDATE_FRAME);

/** Moves the switch back, until the service agrees, and returns what the player wants. */
function takeBack(toggle: Toggle): '0' | '1' {
  const wanted = toggle.checked ? '1' : '0';
  toggle.checked = !toggle.checked;
  return wanted;
}
