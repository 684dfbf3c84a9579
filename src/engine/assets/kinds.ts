import type { Seconds } from '../geometry';
import type { Node } from '../node';
import { nodeOf, type Part } from '../prefab';
import type { Border, SpriteFrame as Frame } from '../ui/pictures';

/** Something loaded by its path in a bundle. */
export abstract class Asset {
  /** What error messages call an asset of this kind. */
  static readonly what: string = 'asset';
  constructor(readonly path: string) {}
}
/** A class of assets, as an argument: `Prefab`, `SpriteFrame`, `Sound`, or `Asset` for any. */
export type AssetKind<T extends Asset = Asset> = (abstract new (
  ...args: never[]
) => T) & {
  readonly what: string;
};

/** What the file of a prefab or a scene exports. */
export type PrefabBuilder = () => Part;

export class Prefab extends Asset {
  static override readonly what = 'prefab';
  constructor(
    path: string,
    private readonly build: PrefabBuilder,
  ) {
    super(path);
  }
  /** A fresh build each time. */
  instantiate(): Node {
    return nodeOf(this.build());
  }
}

export class SpriteFrame extends Asset implements Frame {
  static override readonly what = 'picture';
  constructor(
    path: string,
    readonly image: string,
    readonly cut: Frame['cut'],
    readonly width: number,
    readonly height: number,
    readonly border: Border | null,
    readonly margin = 0,
  ) {
    super(path);
  }
}

export class Sound extends Asset {
  static override readonly what = 'sound';
  constructor(
    path: string,
    readonly address: string,
    readonly length: Seconds,
  ) {
    super(path);
  }
}

export class JsonTable extends Asset {
  static override readonly what = 'table';
  constructor(
    path: string,
    readonly data: unknown,
  ) {
    super(path);
  }
  /** The last part of the path. */
  get name(): string {
    return this.path.slice(this.path.lastIndexOf('/') + 1);
  }
}

/** A file that the engine hands on without reading it. */
export class PlainFile extends Asset {
  static override readonly what = 'file';
  constructor(
    path: string,
    /** Where the file lies: a URL, on a phone a path. */
    readonly address: string,
  ) {
    super(path);
  }
}

/** A scene that can be run at once; its path is its name. */
export class SceneAsset extends Asset {
  static override readonly what = 'scene';
  readonly build: () => Node;
  constructor(name: string, build: PrefabBuilder) {
    super(name);
    this.build = () => nodeOf(build());
  }
}
