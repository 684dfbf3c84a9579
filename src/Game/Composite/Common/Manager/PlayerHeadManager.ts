import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { user } from '#src/Game/client/model/user';
import { Listener } from '#src/Game/fromework/component/Listener';
import { hear, tell } from '#src/Game/fromework/global/event/EventHelper';
import { PLAYER_INDEX_SELF } from '../Utils/CompositeConst';
import { CompositeGameEvent, type HeadRecord, UserEvent } from '../Utils/CompositeEvent';
import type { UserData } from '../Utils/CompositeStruct';
import { CompositeUtil } from '../Utils/CompositeUtil';

const CHANGES = [
  GameEvent.S2C_ENTER_ROOM,
  GameEvent.S2C_RESET,
  GameEvent.S2C_AB_DEAL,
  GameEvent.S2C_AB_BET,
  GameEvent.S2C_SEND_AVAILABLE_BALANCE,
  CompositeGameEvent.UI_EFFECT_START_BET,
  CompositeGameEvent.UI_EFFECT_STOP_BET,
];

/** Tells the seats who sits there, whenever the members or their balances may have changed. */
export class PlayerHeadManager extends Listener {
  /** The number of seats besides the player's own. */
  seats = 7;
  /** Further fields for the seats of a game that shows more there than others. */
  more: (member: UserData) => object = () => ({});

  /** Events of a single game after which the seats are told again. */
  also: readonly string[] = [];

  protected override readonly events = Object.fromEntries(CHANGES.map((name) => [name, this.refresh]));

  override onEnable(): void {
    super.onEnable();
    for (const name of this.also) hear(this, { [name]: this.refresh });
  }

  private refresh(): void {
    for (let seat = 0; seat < this.seats; seat++) {
      const member = CompositeUtil.getGeneratorUserData(seat);
      if (member) this.tellSeat(member, member.seat, member.label);
    }
    const own = CompositeUtil.Game.Model.getUserData(user.uid);
    if (own) this.tellSeat(own, PLAYER_INDEX_SELF, 0);
  }

  private tellSeat(member: UserData, index: number, type: number): void {
    const { uid: id, head_url: icon_url, name, total_fee } = member;
    const money = CompositeUtil.Game.Model.shownOf(id, total_fee);
    const { vip_status, vip_avatar_frame_status, vip_level_val } = member;
    const vip = { vip_status, vip_avatar_frame_status, vip_level_val };
    const record: HeadRecord = {
      type,
      index,
      head: { id, icon_url, name, money, ...vip, ...this.more(member) },
    };
    tell(UserEvent.USER_REFRESH_DATA, record);
  }
}
