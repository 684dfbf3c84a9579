import { head, headFrame, picture, text } from '#kit';
import { HeadLevel } from '#src/Game/client/logic/ui/TheCharits/HeadLevel';
import { HEAD } from '#src/Game/client/logic/ui/TheCharits/RankedPlayer';

/** What each row shows of a player; the arguments say where the head, the name and the points stand. */
export function player(at: number, name: number, points: number) {
  const Head = head(HEAD, { x: at });
  const frame = headFrame(HEAD, { x: at, scale: 1, width: 53, height: 53 });
  const Border = frame.node.attach(HeadLevel);
  const Name = text('row', '', { x: name, width: 214, lines: 1, align: 'left', weight: 700 });
  const PointsIcon = picture('contest/points', { x: points, width: 32, height: 35 });
  const Points = text('amount', '', { x: points + 24, width: 130, lines: 1, align: 'left', weight: 700 });
  const parts = [Head, frame, Name, PointsIcon, Points];
  return { parts, bindings: { Head, Border, Name, PointsIcon, Points } };
}

/** A coin and an amount. */
export function reward(x: number, width: number, coin = 38) {
  const Amount = text('money', '', {
    x: coin / 2 + 8,
    y: 1,
    size: 18 + coin / 4,
    width,
    lines: 1,
    align: 'left',
  });
  return { Amount, parts: [picture('chip/rupee', { scale: coin / 46 }), Amount], at: { x } };
}
