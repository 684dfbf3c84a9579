import { type ArmatureDisplay, FOREVER } from '#engine';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { PopZindex } from '#src/Game/client/global/PopUps';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { hear } from '#src/Game/fromework/global/event/EventHelper';
import { inHundredths } from '#src/Game/fromework/global/TNumber';
import { RBFastEvent } from '../RedAndBlack/RBFastEvent';
import { WindowEntry } from './WindowEntry';

/** Events after which "Auto" may have been switched on or off. Both fast rooms use the same names. */
const NEWS = [
  RBFastEvent.S2C_ENTER_ROOM_FAST,
  RBFastEvent.S2C_BET_FAST,
  RBFastEvent.S2C_RESET_FAST,
  RBFastEvent.S2C_DISMISS_ROOM_FAST,
  RBFastEvent.S2C_LEAVE_SINGLE_FAST,
  RBFastEvent.S2C_AUTO_PLAY_FAST,
];

/** The button that leads into a fast room, in the lobby and at tables. */
export abstract class FastEntry extends WindowEntry {
  /** The animation that shows the state of the room, where there is one. */
  Bones: ArmatureDisplay | null = null;
  private _anamationName = '';

  protected override readonly zIndex: number = PopZindex.RBFast;
  protected abstract readonly animation: string;
  protected abstract readonly proxy: { isOpenWindow: boolean };
  protected abstract readonly model: { missedWin: number | undefined };

  override onLoad(): void {
    this.refreshEffect();
    this.tellMissedWin();
    super.onLoad();
  }
  override onEnable(): void {
    super.onEnable();
    for (const name of NEWS) hear(this, { [name]: this.refreshEffect });
    hear(this, { [RBFastEvent.S2C_ENTER_ROOM_FAST]: this.tellMissedWin });
  }

  protected override sendJoin(rtype: string): void {
    this.proxy.isOpenWindow = true;
    super.sendJoin(rtype);
  }

  private tellMissedWin(): void {
    const { missedWin } = this.model;
    if (missedWin === undefined) return;
    this.model.missedWin = undefined;
    PopHelper.Instance.showAlert({
      title: LanguageModel.getString('FAST_AUTO'),
      content: LanguageModel.getString(missedWin < 0 ? 'FAST_AUTO_LOST' : 'FAST_AUTO_WON', {
        num: inHundredths(Math.abs(missedWin)),
      }),
      rightTitle: LanguageModel.getString('GENGXIN_QUEDING'),
    });
  }

  private refreshEffect(): void {
    const { Bones, animation } = this;
    if (!Bones || animation === this._anamationName) return;
    this._anamationName = animation;
    Bones.armature = 'Armature';
    Bones.play(animation, FOREVER);
  }
}
