import { type At, head, seatShape } from '#kit';
import { VMLabel } from '#src/Game/fromework/mvvm/VMLabel';

/** Somebody at a table of the shell, with one of the built-in heads. */
export function seatOf(at: At, look: number) {
  const shape = seatShape(at);
  shape.empty.active = false;
  shape.head.frame = head(128, {}, look).frame;
  return shape;
}

/** `name`: of the offline profile. */
export function profileSeat(at: At, name: string, look: number) {
  const shape = seatOf(at, look);
  shape.name.node.attach(VMLabel, { watchPath: `SingleUser.${name}` });
  return shape;
}
