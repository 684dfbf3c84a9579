import type { Button } from '#engine';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { PopZindex } from '#src/Game/client/global/PopUps';
import { hear } from '#src/Game/fromework/global/event/EventHelper';
import { FastEntry } from '../FastRoom/FastEntry';
import { DozoZoduGameEvent } from './DozoZoduEvent';
import { DozoZoduModel } from './DozoZoduModel';
import { DozoZoduProxy } from './DozoZoduProxy';

/** The button that leads into the room with the jackpot. A tap on the banner of its winners does the same. */
export class DozoZoduManager extends FastEntry {
  protected readonly cls = PlayType.GAME_LOTO_FAST;
  protected readonly animation = 'animation_run';
  protected override readonly zIndex = PopZindex.DozoZodu;

  override onEnable(): void {
    super.onEnable();
    hear(this, { [DozoZoduGameEvent.GAME_JOIN_MARQUEE]: this.onDozoZoduJoin });
  }

  protected get proxy(): DozoZoduProxy {
    return DozoZoduProxy.Instance;
  }
  protected get model(): DozoZoduModel {
    return DozoZoduModel.Instance;
  }

  onDozoZoduClicked({ node }: Button): void {
    this.enter(node);
  }
  /** Called when the banner is tapped. Joins even if the bundle has to be downloaded first. */
  private onDozoZoduJoin(): void {
    if (!this.isOpen) this.joinRoom();
  }
}
