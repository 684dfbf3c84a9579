import { HandClock } from '../../standin/clock';
import { openClient, type Player } from '../client';
import { TRIAL } from '../deployment';
import { gameOf, look } from '../eyes';
import { type Hands, LOBBY, PLACES, UNLIKE, WINDOWS } from './driver';

const TICK = 10;
/** The steps in which an absence passes, in seconds. */
const PART = 0.5;

interface BrowserHands extends Hands {
  /** Plays in the browser. */
  readonly guest: Player;
}

/** A guest in the lobby, in Chromium; time passes by itself. */
export async function openHands(): Promise<BrowserHands> {
  const clock = new HandClock();
  let last = performance.now();
  const ticking = setInterval(() => {
    const now = performance.now();
    clock.advance(now - last);
    last = now;
  }, TICK);
  let uid: unknown;
  // the page asks for files before `hands` exists
  let hearer: Hands | undefined;
  const client = await openClient(TRIAL, {
    clock,
    onRequest: (name, { u }) => {
      // later requests may name somebody else
      uid ??= u;
      hearer?.onRequest(name);
    },
  });
  const { service } = client;
  const guest = await client.start();
  const pass = (seconds: number) => guest.page.waitForTimeout(seconds * 1000);

  const hands: BrowserHands = {
    guest,
    service,
    onRequest: () => {},
    get player() {
      const player = service.world.players.find(uid);
      if (!player) throw new Error('nobody has logged in');
      return player;
    },
    press: (what) => guest.press(what),
    reveal: (name) => guest.reveal(name),
    look() {
      if (guest.crashes.length > 0) throw new Error(guest.crashes.join('\n'));
      return guest.page.evaluate(
        `((game) => game ? (${look})(game, ${JSON.stringify(UNLIKE)}) : ['${LOBBY}'])(
          (${gameOf})(scenes, ${JSON.stringify(WINDOWS)})
        )`,
      );
    },
    pass,
    async until(holds) {
      while (!holds()) await pass(TICK / 1000);
    },
    async leave(seconds, until = () => false) {
      await guest.page.evaluate('showPage(false)');
      for (let passed = 0; passed < seconds && !until(); passed += PART) {
        clock.advance(PART * 1000);
        await guest.page.evaluate(`passOver(${PART * 1000})`);
      }
      await guest.page.evaluate('showPage(true)');
    },
    hold: () => clearInterval(ticking),
    async restart() {
      await guest.page.reload();
      await guest.page.waitForFunction(`${JSON.stringify(PLACES)}.includes(globalThis.scenes?.current.name)`);
    },
    async close() {
      clearInterval(ticking);
      await client.close();
    },
  };
  hearer = hands;
  await guest.press('Toggle');
  await guest.press('Play as Guest');
  await guest.scene('Lobby');
  return hands;
}
