import { type Label, type Part, Prefab, script } from '#engine';
import { type At, color, defaultHeads, everywhere, group, picture, scorePlate, seatShape, text } from '#kit';
import { GameHead } from '#src/Game/client/component/GameHead';
import { HeadManager } from '#src/Game/client/component/HeadManager';

function seat(at: At, isSelfHead: boolean) {
  const { root, taken, empty, ...shape } = seatShape(at);
  const orderCardPos = group('OrderCardPos', isSelfHead ? { x: 50, y: 150 } : { y: -135 });
  taken.active = false;
  const drawCardPos = group('DrawCardPos', { y: 8 });
  root.add(orderCardPos);
  root.add(drawCardPos);
  const made = script(root, GameHead, {
    isSelfHead,
    userName: shape.name,
    userHead: shape.head,
    userHeadFrame: shape.frame,
    timeProgress: shape.turn,
    TurnLight: shape.light,
    lCountDown: shape.seconds,
    gCountDown: shape.extra,
    state: shape.state,
    PTSScore: shape.points,
    ReadyIcon: shape.ready,
    dSeat: shape.dealer,
    WinBorder: shape.win,
    hasUser: taken,
    empty,
    orderCardPos,
    drawCardPos,
    Frame_CurHead: defaultHeads(),
  });
  return made;
}

const otherSeat = (): Part => seat({}, false);

/** The player's seat in the corner; beside the head, what the hand costs and the points of a tournament. */
function ownSeat() {
  const head = seat({ left: -7, bottom: -20 }, true);
  const score = scorePlate(head.userName);
  const gold = { lines: 1, weight: 700, color: color.money } as const;
  const points = text('amount', '', { ...gold, width: 100, size: 17 });
  head.dSeat.x += 8;
  head.hasUser.add(
    picture('ui/pill', { name: 'OwnPoints', x: 108, y: 48, width: 112, height: 24 }, points).node,
  );
  return { head, score, points };
}

/** Who sits round the table. */
export function seats(): { heads: HeadManager; score: Label; points: Label } {
  const { head, score, points } = ownSeat();
  const heads = script(group('Heads', everywhere(), head), HeadManager, {
    selfHead: head,
    Prefab_OtherHead: new Prefab('OtherHead', otherSeat),
  });
  return { heads, score, points };
}
