import { handler, type Node, script } from '#engine';
import { color, everywhere, group, picture, pressable, Turning, text } from '#kit';
import { GreatWin } from '#src/Game/Composite/Common/Component/GreatWin';
import { FallingPetals } from '#src/Game/client/component/FallingPetals';

const COINS = 36;
/** How much faster coins fall than petals. */
const DROP = 4;
/** The size of the amount: twice that of any other win. */
const SIZE = 116;

/** Celebrates a win of many times the stake, over everything else. */
export function greatWin(): GreatWin {
  const ui = new GreatWin();
  const coins = Array.from({ length: COINS }, (_, i) =>
    picture('chip/rupee', { scale: 0.5 + (i % 4) * 0.2 }),
  );
  const rain = group('Coins', {}, ...coins);
  rain.attach(FallingPetals, { pace: DROP });
  const dark = picture('white/glow', { width: 1100, height: 460, color: color.night, opacity: 235 });
  const burst = picture('betting/win-burst', { scale: 3.4 });
  burst.node.attach(Turning, { round: 16 });
  const outline = { color: color.rubyDark, width: 12 };
  const Title = text('money', '', { y: 104, size: 84, weight: 800, maxWidth: 640, outline });
  const Amount = text('money', '', { size: SIZE, weight: 800, maxWidth: 900, outline });
  const Sign = group('Sign', {}, dark, burst, Title, Amount);
  const Feast: Node = group('Feast', everywhere(), rain, Sign);
  pressable(Feast, handler(ui, 'end'), {}).isNotPlaySound = true;
  return script(group('GreatWin', everywhere(), Feast), ui, { Feast, Sign, Title, Amount });
}
