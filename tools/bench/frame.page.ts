import { BitmapText, Container, Sprite as PixiSprite, Rectangle, Texture, WebGLRenderer } from 'pixi.js';
import { loop, type Milliseconds, Node, node, scenes, usePorts } from '#engine';
import { Renderer } from '../../src/browser/draw/renderer';
import { loadFonts } from '../../src/browser/fonts';
import { openPorts } from '../../src/browser/ports';
import { Screen } from '../../src/browser/screen';
import { Label } from '../../src/engine/ui/label';
import { Sprite } from '../../src/engine/ui/sprite';

const GROUPS = 300;
const SPRITES = 1000;
const LABELS = 200;
const MOVING = 200;
const FRAMES = 4;
const SAMPLES = 200;
/** Small: a machine without a graphics chip spends its time on pixels, which are not measured. */
const SIZE = { width: 256, height: 144 };

usePorts(
  await openPorts(
    new Screen(),
    { load: async () => SIZE, free: () => {} },
    { system: 'browser', referrer: null },
  ),
);
await loadFonts();

/** Script time of a frame through the engine and with PixiJS alone, of the same scene. */
export async function frameTimes(): Promise<{ engine: Milliseconds; direct: Milliseconds }> {
  const picture = paint();
  const scenes = { engine: await engineScene(picture), direct: await directScene(picture) };
  const times: { engine: Milliseconds[]; direct: Milliseconds[] } = { engine: [], direct: [] };
  // in turn, so that what else the machine does slows both
  for (let sample = 0; sample < SAMPLES; sample++) {
    const order = sample % 2 ? (['engine', 'direct'] as const) : (['direct', 'engine'] as const);
    for (const name of order) times[name].push(timeOf(scenes[name]));
    await new Promise(requestAnimationFrame);
  }
  return { engine: median(times.engine), direct: median(times.direct) };
}

/** Of one frame; several are taken at once, since one is over in a tenth of a millisecond. */
function timeOf(frame: (n: number) => void): Milliseconds {
  const begun = performance.now();
  for (let n = 0; n < FRAMES; n++) frame(n);
  return (performance.now() - begun) / FRAMES;
}

const median = (list: readonly number[]): number => [...list].sort((a, b) => a - b)[list.length >> 1] ?? 0;
const across = (i: number) => ((i * 37) % 1200) - 600;
const up = (i: number) => ((i * 53) % 640) - 320;

async function engineScene(image: string) {
  const renderer = await Renderer.on(addCanvas());
  await renderer.images.load(image);
  const frame = {
    path: 'chip',
    image,
    cut: { x: 0, y: 0, width: 64, height: 64 },
    width: 32,
    height: 32,
    border: null,
  };
  const groups = Array.from({ length: GROUPS }, (_, i) => node('group', { x: across(i), y: up(i) }));
  const sprites = Array.from({ length: SPRITES }, (_, i) => {
    const made = node('sprite', { x: i % 40, width: 32, height: 32 });
    made.attach(Sprite, { frame });
    groups[i % GROUPS]!.add(made);
    return made;
  });
  for (let i = 0; i < LABELS; i++) {
    const made = node('label', { y: 20 });
    made.attach(Label, { text: `₹${i * 125}`, size: 20 });
    groups[i]!.add(made);
  }
  const canvas = new Node('Canvas');
  for (const group of groups) canvas.add(group);
  scenes.run('Bench', () => canvas);
  loop.on('draw', () => renderer.draw(SIZE));
  const movers = sprites.slice(0, MOVING);
  return (n: number) => {
    movers.forEach((mover, i) => {
      mover.x += ((n + i) & 1) * 2 - 1;
      mover.angle += 1;
    });
    loop.step(1000 / 60);
  };
}

async function directScene(image: string) {
  const gl = new WebGLRenderer<HTMLCanvasElement>();
  await gl.init({ canvas: addCanvas(), ...SIZE, antialias: true });
  gl.limits.maxBatchableTextures = 4;
  const element = new Image();
  element.src = image;
  await element.decode();
  const texture = new Texture({ source: Texture.from(element).source, frame: new Rectangle(0, 0, 64, 64) });
  const stage = new Container({ x: SIZE.width / 2, y: SIZE.height / 2, scale: SIZE.height / 720 });
  const groups = Array.from({ length: GROUPS }, (_, i) =>
    stage.addChild(new Container({ x: across(i), y: -up(i) })),
  );
  const sprites = Array.from({ length: SPRITES }, (_, i) => {
    const sprite = new PixiSprite({ texture, x: i % 40, width: 32, height: 32, anchor: 0.5 });
    return groups[i % GROUPS]!.addChild(sprite);
  });
  for (let i = 0; i < LABELS; i++) {
    const style = { fontFamily: 'Baloo 2', fontSize: 20, fill: 0xffffff };
    groups[i]!.addChild(new BitmapText({ text: `₹${i * 125}`, style, y: -20, anchor: 0.5 }));
  }
  const movers = sprites.slice(0, MOVING);
  return (n: number) => {
    movers.forEach((mover, i) => {
      mover.x += ((n + i) & 1) * 2 - 1;
      mover.angle += 1;
    });
    gl.render(stage);
  };
}

function addCanvas(): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  canvas.style.width = '640px';
  document.body.append(canvas);
  return canvas;
}

function paint(): string {
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = 64;
  const context = canvas.getContext('2d');
  context?.fillRect(4, 4, 56, 56);
  return canvas.toDataURL();
}
