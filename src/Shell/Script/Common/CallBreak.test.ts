import { afterEach, expect, it } from 'vitest';
import { scenes } from '#engine';
import { endRun } from '#src/engine/restart';
import { CardFace } from '#src/Game/client/component/CardFace';
import { advance, settled, startClient, tap } from '#src/headless/testing';
import { CallBreak } from './CallBreak';

afterEach(() => endRun());

const cardsIn = (name: string) => scenes.current.names().get(name)?.getAll(CardFace) ?? [];
const hand = () => cardsIn('PlayerCard0');

it('deals every card once, and plays thirteen tricks a hand until the menu comes back', async () => {
  CallBreak.hands = 3;
  await startClient({ scene: 'CallBreak', seed: 5 });
  for (let round = 0; round < CallBreak.hands; round++) {
    advance(2);
    tap(hand()[0]?.node ?? { x: 0, y: 0 });
    advance(3);
    const dealt = [0, 1, 2, 3].flatMap((seat) => cardsIn(`PlayerCard${seat}`).map(({ idx16 }) => idx16));
    expect([dealt.length, new Set(dealt).size, hand().every(({ open }) => open)]).toEqual([52, 52, true]);
    for (let left = 13; left > 0; left--) {
      const [card] = hand();
      // the middle of a card lies under the next one
      for (let taps = 0; taps < 5; taps++) tap({ x: card!.box.x + 10, y: card!.box.y + 60 });
      advance(0.15);
      expect([hand().length, cardsIn('PutCard').length]).toEqual([left - 1, 1]);
      advance(16);
      expect(cardsIn('PutCard')).toEqual([]);
    }
  }
  await settled();
  expect(scenes.current.name).toBe('First');
});
