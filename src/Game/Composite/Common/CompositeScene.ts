import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { prepareTable } from '#src/Game/client/logic/tableScene';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { RoomScene } from './RoomScene';
import { BetChipEvent, UserEvent } from './Utils/CompositeEvent';
import { CompositeUtil } from './Utils/CompositeUtil';
import { savedChip } from './Utils/chosenChip';

/** More than any table has. */
const SEATS = 10;

/** The scene of a betting room. */
export class CompositeScene extends RoomScene {
  /** null: the scene starts no music, and doesn't stop what plays. */
  music: SoundPath | null = SoundPath.bgm_game_composite;

  protected override readonly events = {
    [GameEvent.S2C_ENTER_ROOM]: this.restoreChip,
    [GameEvent.S2C_SWITCH_ROOM]: this.enterOther,
    [GameEvent.S2C_LEAVE_SINGLE]: this.leave,
    [GameEvent.S2C_DISMISS_ROOM]: this.loseRoom,
    [GameEvent.TABLE_REFRESH_TABLE]: this.enter,
  };
  protected get line() {
    return CompositeUtil.Game.Proxy;
  }

  override onLoad(): void {
    super.onLoad();
    const music = this.music ? { music: this.music } : {};
    const effects = ['composite/composite_', ...CompositeUtil.Game.game.effects];
    prepareTable(this, { ...music, effects, jackpot: true, delay: 'slow' });
  }
  override start(): void {
    for (let index = 0; index < SEATS; index++) {
      tell(UserEvent.USER_REFRESH_DATA, { type: 0, index, head: null });
    }
    super.start();
  }

  private restoreChip(): void {
    this.scheduleOnce(tellSavedChip);
  }
}

function tellSavedChip(): void {
  const chip = savedChip();
  if (chip !== undefined) tell(BetChipEvent.BET_CHIP_CLICK, chip);
}
