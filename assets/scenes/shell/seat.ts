import { type At, head, seatShape } from '#kit';

/** Somebody at a table of the shell, with one of the built-in heads. */
export function seatOf(at: At, look: number) {
  const shape = seatShape(at);
  shape.empty.active = false;
  shape.head.frame = head(128, {}, look).frame;
  return shape;
}
