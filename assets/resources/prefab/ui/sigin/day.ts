import { script } from '#engine';
import { type At, color, group, picture, text } from '#kit';
import { SigninItem } from '#src/Game/client/logic/ui/Signin/SigninItem';

/** Where the jars stand. */
const LEDGE = -67;

/** A niche with a jar in it. */
export function day(at: At): SigninItem {
  const Back = picture('signIn/niche');
  const SmallJar = picture('signIn/jar-small-dim', { y: LEDGE, anchorY: 0 });
  const BigJar = picture('signIn/jar-big-dim', { y: LEDGE, anchorY: 0, active: false });
  const Day = text('label', '', {
    y: 109,
    width: 130,
    lines: 1,
    size: 24,
    weight: 800,
    shadow: { color: color.night, x: 0, y: -2 },
  });
  const Money = text('number', '', { y: -108, width: 132, lines: 1, size: 34, weight: 800 });
  const Kind = text('label', '', { y: -141, width: 132, lines: 1, size: 20, color: color.soft });
  const Tick = picture('props/tick', { y: -177, active: false }).node;
  return script(group('Day', at, Back, SmallJar, BigJar, Day, Money, Kind, Tick), SigninItem, {
    Back,
    SmallJar,
    BigJar,
    Tick,
    Day,
    Money,
    Kind,
    Backs: ['signIn/niche-due', 'signIn/niche'],
    SmallJars: ['signIn/jar-small-dim', 'signIn/jar-small'],
    BigJars: ['signIn/jar-big-dim', 'signIn/jar-big'],
  });
}
