import { EventTable } from './events';
import { Node } from './node';
import { view } from './view';

/** Builds the scene's "Canvas" with everything below it. */
export type SceneBuilder = () => Node;

/** Never replaced: holds the running scene and the nodes that outlive scenes. */
const stage = new Node('stage');
stage.anchorX = stage.anchorY = 0;
stage.running = true;
let current = sceneNode('');

export const scenes = {
  stage,
  /** 'ending': the running scene is about to end; what is taken out of it now lives on. */
  events: new EventTable<undefined>(),
  /** The running scene: its child "Canvas" fills the visible area. */
  get current(): Node {
    return current;
  },

  /** The old scene is destroyed before the new one is built. */
  run(name: string, build: SceneBuilder, launched?: () => void): void {
    const next = sceneNode(name);
    scenes.events.emit('ending', undefined);
    current.destroy();
    current = next;
    const canvas = build();
    place(canvas);
    next.add(canvas);
    stage.add(next, -1);
    launched?.();
  },

  /** The node, with its listeners, lives on through every change of scene. */
  keep(node: Node): void {
    stage.add(node);
  },
  isKept(node: Node): boolean {
    return node.parent === stage && node !== current;
  },
};

/** Finds a node by its path from the running scene, or else among the kept nodes: 'Canvas/TopLayer'. */
export const find = (path: string): Node | null => current.find(path) ?? stage.find(path);

function sceneNode(name: string): Node {
  const node = new Node(name);
  node.anchorX = node.anchorY = 0;
  return node;
}

function place(canvas: Node): void {
  canvas.x = view.width / 2;
  canvas.y = view.height / 2;
  canvas.width = view.width;
  canvas.height = view.height;
}

view.events.add('resize', () => current.children.forEach(place));
