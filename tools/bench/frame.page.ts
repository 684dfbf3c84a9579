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
/** Samples that don't count: the browser is still compiling the code. */
const WARM_UP = 50;
const SAMPLES = 100;
const FRAMES = 10;
/** Small: a machine without a graphics chip spends its time on pixels, which are not measured. */
const SIZE = { width: 64, height: 36 };

usePorts(
  await openPorts(
    new Screen(),
    { load: async () => SIZE, free: () => {} },
    { phone: 'none', referrer: null },
  ),
);
await loadFonts();

/** Script time of a frame through the engine, against PixiJS alone with the same scene. */
export async function frameRatio(): Promise<number> {
  const picture = paint();
  const engine = await engineScene(picture);
  const direct = await directScene(picture);
  const ratios: number[] = [];
  for (let sample = -WARM_UP; sample < SAMPLES; sample++) {
    // one right after the other, so that what else the machine does slows both
    const [first, second] = sample % 2 ? [engine, direct] : [direct, engine];
    const a = timeOf(first);
    const b = timeOf(second);
    if (sample >= 0) ratios.push(first === engine ? a / b : b / a);
    await new Promise(requestAnimationFrame);
  }
  return median(ratios);
}

/** The time of one frame, from several in a row: a single one is over in a tenth of a millisecond. */
function timeOf(frame: (n: number) => void): Milliseconds {
  const begun = performance.now();
  for (let n = 0; n < FRAMES; n++) frame(n);
  return (performance.now() - begun) / FRAMES;
}

const median = (list: readonly number[]): number => [...list].sort((a, b) => a - b)[list.length >> 1] ?? 0;
const across = (i: number) => ((i * 37) % 1200) - 600;
const up = (i: number) => ((i * 53) % 640) - 320;

async function engineScene(image: string) {
  const renderer = new Renderer();
  await renderer.start(addCanvas());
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
  await gl.init({ canvas: addCanvas(), ...SIZE });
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
    const style = { fontFamily: 'Baloo', fontSize: 20, fill: 0xffffff };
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
