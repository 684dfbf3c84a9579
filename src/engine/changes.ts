import type { Node } from './node';

/** Bits that say what has changed on a node. */
export const Dirty = { Transform: 1, Picture: 2, Children: 4, Look: 8, All: 15 } as const;

/** The nodes that changed since the last drawn frame, so that the renderer needn't search the tree. */
export const changes = {
  nodes: [] as Node[],
  removed: [] as Node[],
  clear(): void {
    for (const node of changes.nodes) node.dirty = 0;
    changes.nodes.length = 0;
    changes.removed.length = 0;
  },
};
