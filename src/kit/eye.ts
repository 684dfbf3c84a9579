import { Component, type Node, type Part, type Seconds } from '#engine';
import { picture } from './picture';
import { type At, group } from './place';
import { type Text, text } from './text';
import { color } from './tokens';

/** What a list shows while it has no rows; a button that leads on may follow. */
export const emptyList = (message: Text, at: At = {}, ...parts: readonly Part[]): Node =>
  group(
    'Empty',
    at,
    picture('ui/eye', { y: 50, width: 83, height: 120, opacity: 41 }),
    text('body', message, { y: -50, width: 480, color: color.mute }),
    ...parts,
  );

/** The eye with an arc that turns round it. */
export function waitingEye(at: At = {}): Node {
  const arc = picture('ui/arc');
  arc.node.attach(Turning);
  return group('Waiting', at, picture('ui/eye', { width: 48, height: 69 }), arc);
}

/** Turns its node for as long as it is seen. */
export class Turning extends Component {
  override bound: readonly string[] = ['round'];
  /** for a whole turn */
  round: Seconds = 1.2;

  override update(dt: Seconds): void {
    this.node.angle = (this.node.angle - (360 * dt) / this.round) % 360;
  }
}
