import { Mesh, MeshGeometry, type Texture } from 'pixi.js';
import type { Point } from '#engine';
import type { Triangles } from './quads';

/** Any number of triangles cut from one texture, drawn together with the sprites around them. */
export class Triangulated extends Mesh<MeshGeometry> {
  constructor() {
    const geometry = new MeshGeometry({ shrinkBuffersToFit: true });
    geometry.batchMode = 'batch';
    super({ geometry });
  }

  /** `from`: where the origin of the triangles lies. */
  cut(texture: Texture, { positions, uvs, indices }: Triangles, from: Point = { x: 0, y: 0 }): void {
    this.texture = texture;
    for (let i = 0; i < positions.length; i += 2) {
      positions[i]! += from.x;
      positions[i + 1]! += from.y;
    }
    const { geometry } = this;
    geometry.positions = positions;
    geometry.uvs = uvs;
    geometry.indices = indices;
    this.onViewUpdate();
  }

  override destroy(): void {
    const { geometry } = this;
    super.destroy();
    geometry.destroy(true);
  }
}
