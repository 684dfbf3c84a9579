import { afterEach, expect, it } from 'vitest';
import { scenes } from '#engine';
import { endRun } from '#src/engine/restart';
import { CardFace } from '#src/Game/client/component/CardFace';
import { advance, settled, startClient, tap } from '#src/headless/testing';
import { First } from './First';
import { games } from './testing';

afterEach(() => endRun());

const cardsIn = (name: string) => scenes.current.names().get(name)?.getAll(CardFace) ?? [];
const hand = () => cardsIn('PlayerCard0');

/** A game of three hands, until the menu is back. */
async function play(): Promise<void> {
  for (let round = 0; round < 3; round++) {
    advance(2, 4);
    tap(hand()[0]?.node ?? { x: 0, y: 0 });
    advance(3, 4);
    const dealt = [0, 1, 2, 3].flatMap((seat) => cardsIn(`PlayerCard${seat}`).map(({ idx16 }) => idx16));
    expect([dealt.length, new Set(dealt).size, hand().every(({ open }) => open)]).toEqual([52, 52, true]);
    for (let left = 13; left > 0; left--) {
      const [card] = hand();
      // the middle of a card lies under the next one
      for (let taps = 0; taps < 5; taps++) tap({ x: card!.box.x + 10, y: card!.box.y + 60 });
      advance(0.15);
      expect(hand()).toHaveLength(left - 1);
      advance(18, 4);
      expect(cardsIn('PutCard')).toEqual([]);
    }
  }
  await settled();
  expect(scenes.current.name).toBe('First');
}

it('deals every card once, and plays thirteen tricks a hand until the menu comes back', async () => {
  await startClient({ seed: 5, scene: 'First' });
  for (let game = games(2); game > 0; game--) {
    scenes.current.getBelow(First)?.on3Click();
    await settled();
    await play();
  }
}, 600_000);
