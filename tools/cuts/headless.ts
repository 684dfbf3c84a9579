import { scenes } from '#engine';
import { MemoryFiles } from '#src/engine/memoryFiles';
import { endRun } from '#src/engine/restart';
import { restartGame } from '#src/Game/client/global/restartGame';
import { user } from '#src/Game/client/model/user';
import { startWithService } from '#src/headless/service';
import { advance, settled, tap, until } from '#src/headless/testing';
import { Phone } from '#src/phone/phone';
import { find, gameOf, look, reveal } from '../eyes';
import { type Hands, LOBBY, PLACES, UNLIKE, WINDOWS } from './driver';

/** A guest in the lobby, without a browser. */
export async function openHands(): Promise<Hands> {
  const native = new Phone({ system: 'android', files: new MemoryFiles(), id: 'phone', referrer: 'organic' });
  const served = await startWithService({
    system: 'android',
    native,
    onRequest: (name) => hands.onRequest(name),
  });
  const { service } = served;
  const press = async (what: string) => {
    await until(() => find(scenes.stage, what) !== null);
    advance(0.2);
    const at = find(scenes.stage, what);
    if (at) tap(at);
    advance(0.2);
  };
  const hands: Hands = {
    service,
    onRequest: () => {},
    get player() {
      const player = service.world.players.find(user.uid);
      if (!player) throw new Error('nobody has logged in');
      return player;
    },
    press,
    reveal: (name) => until(() => reveal(scenes.stage, name)),
    async look() {
      const game = gameOf(scenes, WINDOWS);
      return game ? look(game, UNLIKE) : [LOBBY];
    },
    async pass(seconds) {
      for (let part = 0; part < seconds; part += 0.1) {
        advance(0.1);
        await settled();
        await new Promise((resolve) => setTimeout(resolve, 1));
      }
    },
    until,
    leave: served.leave,
    hold: served.hold,
    async restart() {
      restartGame();
      await until(() => scenes.current.name === 'Entry');
      await until(() => PLACES.includes(scenes.current.name));
    },
    async close() {
      endRun();
      await served.close();
    },
  };
  await press('Toggle');
  await press('Play as Guest');
  await until(() => scenes.current.name === 'Lobby');
  return hands;
}
