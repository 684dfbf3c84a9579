import {
  assets,
  changes,
  loop,
  Node,
  onRestart,
  type Point,
  type Seconds,
  scenes,
  touches,
  usePorts,
} from '#engine';
import { allDelivered } from '../engine/assets/pending';
import { netTo } from './net';
import { type HeadlessOptions, HeadlessPorts } from './ports';

export { seeded } from './ports';

export interface StartOptions extends HeadlessOptions {
  /** The address of a running service; without it the test answers requests and sockets itself. */
  readonly server?: string;
  readonly scene?: string;
}

let endNet = (): void => {};

/** Gives the engine new ports, and returns them for the test to play with. No scene is opened. */
export function useHeadless(options: StartOptions = {}): HeadlessPorts {
  const made = new HeadlessPorts(options);
  const net = options.server === undefined ? undefined : netTo(options.server);
  usePorts(net ? { ...made, http: net.http, sockets: net.sockets } : made);
  endNet = () => {
    made.http.end();
    made.sockets.end();
    net?.end();
  };
  return made;
}

/** Starts the client at its first scene, or at the one named. */
export async function startClient(options: StartOptions = {}): Promise<HeadlessPorts> {
  const made = useHeadless(options);
  assets.use((await import('#assets/index')).packaged);
  assets.openScene(options.scene ?? 'Entry');
  await settled();
  return made;
}

/** Lets the client run, frame by frame. */
export function advance(seconds: Seconds, framesPerSecond = 60): void {
  for (let n = Math.round(seconds * framesPerSecond); n > 0; n--) {
    loop.step(1000 / framesPerSecond);
    changes.clear();
  }
}

/** Resolves when everything that is being loaded has arrived; the client's clock stands still meanwhile. */
export const settled = (): Promise<void> => allDelivered();

/** Lets the client run, with answers of a real service coming in between, until the condition holds. */
export async function until(holds: () => boolean): Promise<void> {
  for (let frame = 0; frame < 3000; frame++) {
    if (holds()) return;
    advance(1 / 60);
    await settled();
    await new Promise((resolve) => setTimeout(resolve, 1));
  }
  throw new Error(`it never came to ${holds}`);
}

/** A short touch on the middle of the node, or at a point of the world. */
export function tap(target: Node | Point): void {
  const at = target instanceof Node ? middleOf(target) : target;
  touches.begin(at);
  touches.end(at);
}

/** Runs a scene with these nodes on its canvas. */
export function show(...nodes: Node[]): Node {
  const canvas = new Node('Canvas');
  for (const node of nodes) canvas.add(node);
  scenes.run('Test', () => canvas);
  return canvas;
}

function middleOf(node: Node): Point {
  const { x, y, width, height } = node.worldBox;
  return { x: x + width / 2, y: y + height / 2 };
}

const errors: unknown[] = [];
/** The errors that handlers threw since the last call. An error that a test doesn't ask for makes it fail. */
export const reported = (): unknown[] => errors.splice(0);
/** @internal */
export const report = (error: unknown): void => void errors.push(error);

// ends what reloading the page ends in a browser
onRestart(() => endNet());
