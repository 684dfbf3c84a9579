import { Component } from '../component';
import type { Seconds } from '../geometry';
import { loop } from '../loop';
import type { Node } from '../node';
import { type Motion, motionsOf } from './motion';
import type { Timeline, Timelines } from './timeline';

export interface Playing {
  readonly name: string;
  readonly timeline: Timeline;
  readonly done: (() => void) | undefined;
  /** How often it still plays, including the current round. */
  roundsLeft: number;
  at: Seconds;
}

/** Replaces a missing animation: it ends with the next frame, so that code waiting for the end goes on. */
const NOTHING: Timeline = { length: 0, tracks: {} };
/** Sums of frame times are never exact. */
const SLACK: Seconds = 1e-9;

/**
 * Animates the nodes below its own. An animation starts with everything at rest and leaves everything as it
 * is at its end; it pauses while the node is inactive.
 */
export abstract class Player extends Component {
  animations: Timelines = {};
  /** The animation that starts by itself when the node is first active. */
  autoplay = '';
  timeScale = 1;
  override bound = ['animations', 'autoplay', 'timeScale', 'motions'];

  protected playing: Playing | null = null;
  private current: readonly Motion[] = [];
  private eventHandler: (() => void) | null = null;

  get isPlaying(): boolean {
    return this.playing !== null;
  }

  /** Everything stays as it is; no end or event is reported any more. */
  stop(): void {
    this.playing = null;
    this.eventHandler = null;
  }

  /** Puts everything back to rest, as if nothing had been played. */
  toSetupPose(): void {
    for (const motion of this.current) motion.undo();
  }

  /** Calls back once, at the next event of an animation or, if none comes, when it completes. */
  onceEvent(handler: () => void): void {
    this.eventHandler = handler;
  }

  override onLoad(): void {
    if (this.autoplay && !this.playing) this.begin(this.autoplay);
  }
  override onDestroy(): void {
    this.stop();
  }

  override update(dt: Seconds): void {
    const now = this.playing;
    if (!now) return;
    const { length, events = [] } = now.timeline;
    const from = now.at;
    const to = from + dt * this.timeScale;
    const rounds = Math.floor((to + SLACK) / length);
    const over = length === 0 || rounds >= now.roundsLeft;
    now.roundsLeft -= rounds;
    now.at = over ? length : Math.max(0, to - rounds * length);
    this.show(now.at);

    if (over || events.some((e) => (e >= from && e < to) || e + length < to)) this.tellEvent();
    if (!over || this.playing !== now) return;
    this.playing = null;
    this.complete(now);
  }

  protected begin(name: string, times?: number, done?: () => void): void {
    const timeline = this.animations[name];
    if (!timeline) console.error(`no animation "${name}" on "${this.node.name}"`);
    const { tracks, times: usual = 1 } = timeline ?? NOTHING;
    this.toSetupPose();
    this.playing = { name, timeline: timeline ?? NOTHING, done, roundsLeft: times ?? usual, at: 0 };
    const parts = this.parts();
    this.current = Object.entries(tracks).flatMap(([part, track]) => {
      const node = parts.get(part);
      if (!node) console.error(`no node "${part}" on "${this.node.name}" for the animation "${name}"`);
      return node ? motionsOf(part, node, track) : [];
    });
    this.show(0);
  }

  protected complete(ended: Playing): void {
    if (ended.done) loop.guard(ended.done);
  }

  /** By name, the nodes that tracks can move. */
  protected parts(root: Node = this.node): Map<string, Node> {
    return root.names().set('.', this.node);
  }

  /** @internal set on a copy of the node, which thereby starts at rest even if the original is playing */
  get motions(): readonly Motion[] {
    return this.current;
  }
  set motions(model: readonly Motion[]) {
    const parts = this.parts();
    for (const motion of model) motion.undo(parts.get(motion.name));
  }

  private show(at: Seconds): void {
    for (const motion of this.current) motion.show(at);
  }

  private tellEvent(): void {
    const handler = this.eventHandler;
    this.eventHandler = null;
    if (handler) loop.guard(handler);
  }
}
