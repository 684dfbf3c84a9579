import { vi } from 'vitest';
import { assets, type Component, type Milliseconds, type Seconds, scenes } from '#engine';
import type { PlayType } from '#src/Game/client/global/enum/game/Game';
import { gameOf } from '#src/Game/client/global/games';
import { updateUser } from '#src/Game/client/model/user';
import { ResLoader } from '#src/Game/fromework/helper/ResLoader';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { NetHelper } from '#src/Game/fromework/net/NetHelper';
import { catalogue } from '../../standin/catalogue';
import { House, Visitor } from '../../standin/testing';
import type { Fields } from '../../standin/wire';
import { type EmptyLobby, emptyLobby } from './emptyLobby';
import { advance, settled } from './testing';

/** The client at the table of a game, in a room of the stand-in service; `play` lets time pass for both. */
export class Seated {
  /** `late`: how long the room takes for an answer; 0: it comes before the request returns. */
  static async at(cls: PlayType, late: Milliseconds = 1): Promise<Seated> {
    const client = await emptyLobby();
    const house = new House(5);
    const guest = house.invite('Asha', Visitor);
    updateUser({ uid: guest.player.uid, token: guest.player.token });
    vi.spyOn(NetHelper.prototype, 'send').mockImplementation(({ m, f, d }) => {
      client.sent.push([`${m}.${f}`, d]);
      const ask = () => void guest.ask(`${m}.${f}`, Object(d));
      if (late) house.clock.after(late, ask);
      else ask();
    });
    guest.join(catalogue.find((type) => type.cls === cls)?.rtype ?? '');
    const { bundle, scene, window } = gameOf(cls) ?? {};
    if (bundle) {
      const loader = ResLoader.of(bundle);
      loader.loadBundle(() => {
        if (scene) loader.loadBundleScene(scene);
        if (window) UIHelper.Instance.addMaskLayerBundle(bundle, window);
      });
    } else if (scene) assets.openScene(scene);
    else throw new Error(`game ${cls} has no table`);
    await settled();
    const seated = new Seated(client, house, guest);
    seated.play(0.1);
    // waits for what the scene itself loads
    await settled();
    client.tips.length = 0;
    return seated;
  }

  private constructor(
    readonly client: EmptyLobby,
    readonly house: House,
    readonly guest: Visitor,
  ) {}

  play(seconds: Seconds, framesPerSecond = 60): void {
    for (let n = Math.round(seconds * framesPerSecond); n > 0; n--) {
      this.house.clock.advance(1000 / framesPerSecond);
      advance(1 / framesPerSecond, framesPerSecond);
    }
  }
  playUntil(holds: () => boolean, framesPerSecond = 60): void {
    for (let n = 120 * framesPerSecond; n > 0 && !holds(); n--)
      this.play(1 / framesPerSecond, framesPerSecond);
    if (!holds()) throw new Error(`it never came to ${holds}`);
  }

  /** Gives the room a command that it knows. */
  order(command: string, order: Fields): void {
    this.house.world.rooms.find(this.guest.roomId)?.commands[command]?.(order);
  }
  /** The data of the player's requests of this kind. */
  sent(action: string): unknown[] {
    return this.client.sent.filter(([name]) => name === `Room.${action}`).map(([, data]) => data);
  }
  part<T extends Component>(type: abstract new () => T): T {
    const found = scenes.current.getBelow(type);
    if (!found) throw new Error(`no ${type.name} in the scene`);
    return found;
  }
}
