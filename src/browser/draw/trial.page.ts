import { Node, node, type Picture, type Place, type Size, scenes } from '#engine';
import { loadFonts } from '../fonts';
import { Renderer } from './renderer';

/** A node as plain data, so that a test outside the page can describe it. */
export interface Sketch extends Place {
  readonly name?: string;
  readonly picture?: Picture;
  readonly children?: readonly Sketch[];
}

const SIZE = { width: 1280, height: 720 };
const canvas = document.body.appendChild(document.createElement('canvas'));
const renderer = new Renderer();
const { images } = renderer;
await renderer.start(canvas);
await loadFonts();

export const load = (address: string): Promise<Size> => images.load(address);
export const free = (address: string): void => images.free(address);

/** Runs a scene of these nodes. */
export function show(sketches: readonly Sketch[]): void {
  const root = new Node('Canvas');
  for (const sketch of sketches) root.add(build(sketch));
  scenes.run('Trial', () => root);
}

/** The colours at these points, from the middle of the screen. */
export function colours(points: readonly (readonly [x: number, y: number])[]): string[] {
  renderer.draw(SIZE);
  const copy = document.createElement('canvas');
  Object.assign(copy, SIZE);
  const context = copy.getContext('2d')!;
  context.drawImage(canvas, 0, 0);
  return points.map(([x, y]) => {
    const [red = 0, green = 0, blue = 0] = context.getImageData(640 + x, 360 - y, 1, 1).data;
    return nameOf(red, green, blue);
  });
}

// the clock stands still within a frame, so that all is there in the first one, however busy the machine is
let delay = 0;
let time = 0;
performance.now = () => (time += delay);
/** Imitates a slow phone: each look at the clock takes longer than a frame may. */
export function slowDown(isSlow: boolean): void {
  delay = isSlow ? 1000 : 0;
}

/** Changes a node of the running scene. */
export function change(path: string, place: Place): void {
  Object.assign(scenes.current.find(`Canvas/${path}`)!, place);
}
export function destroy(path: string): void {
  scenes.current.find(`Canvas/${path}`)!.destroy();
}

/** Makes the graphics chip forget everything, as phones do to apps in the background. */
export async function loseContext(): Promise<void> {
  const context = canvas.getContext('webgl2')!.getExtension('WEBGL_lose_context')!;
  context.loseContext();
  await new Promise((resolve) => setTimeout(resolve));
  const restored = new Promise((resolve) => canvas.addEventListener('webglcontextrestored', resolve));
  context.restoreContext();
  await restored;
}

function build({ name = 'node', picture, children = [], ...place }: Sketch): Node {
  const made = node(name, place, ...children.map(build));
  if (picture) made.picture = picture;
  return made;
}

const PALETTE: Readonly<Record<string, readonly [number, number, number]>> = {
  nothing: [4, 16, 29],
  red: [255, 0, 0],
  green: [0, 255, 0],
  blue: [0, 0, 255],
  white: [255, 255, 255],
  gray: [76, 76, 76],
  black: [0, 0, 0],
  'half red': [130, 8, 14],
  'dark red': [128, 0, 0],
  'dim red': [143, 0, 0],
  'dim blue': [0, 0, 143],
};

/** The name of the colour, or of one that is very near. */
function nameOf(...colour: readonly [number, number, number]): string {
  const found = Object.entries(PALETTE).find(([, known]) =>
    known.every((part, i) => Math.abs(part - colour[i]!) < 8),
  );
  return found?.[0] ?? colour.join(' ');
}
