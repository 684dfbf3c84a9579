import { ports } from '../ports';
import { type Chunk, code } from './code';
import { type DataIndex, readIndex } from './dataIndex';
import { loadImage, prepare } from './images';
import {
  type Asset,
  type AssetKind,
  JsonTable,
  PlainFile,
  Prefab,
  SceneAsset,
  Sound,
  SpriteFrame,
} from './kinds';

/** The largest bundle: its builders lie in several chunks, each loaded when first needed. */
export const mainBundle = 'resources';

/** An open bundle: the index of its data, its code, and how assets are made from both. */
export class Contents {
  private constructor(
    private readonly bundle: string,
    private readonly base: string,
    readonly index: DataIndex,
    private readonly chunk: Chunk | null,
  ) {}

  static async open(bundle: string, base: string, isAhead = false): Promise<Contents> {
    const { content } = ports();
    const inChunks = bundle === mainBundle;
    const [text, chunk = null] = await Promise.all([
      content.read(bundle, 'index.json', base, isAhead),
      inChunks ? undefined : code().bundle(bundle, isAhead),
    ]);
    if (!chunk && !inChunks) throw new Error('the build has no such bundle');
    const index = readIndex(text, (file) => content.address(bundle, file, base));
    return new Contents(bundle, base, index, chunk);
  }

  /** Resolves once everything that the asset needs is loaded too. */
  async make(path: string, kind: AssetKind): Promise<Asset | null> {
    const { content, sound } = ports();
    const { frames, sounds, tables, files } = this.index;

    const frame = wants(kind, SpriteFrame) && frames.get(path);
    if (frame) {
      await loadImage(frame.image);
      return frame;
    }
    const clip = wants(kind, Sound) && sounds.get(path);
    if (clip) {
      const address = content.address(this.bundle, clip.file, this.base);
      await sound.preload(address);
      return new Sound(path, address, clip.length);
    }
    const table = wants(kind, JsonTable) && tables.get(path);
    if (table) return new JsonTable(path, JSON.parse(await content.read(this.bundle, table, this.base)));
    const file = wants(kind, PlainFile) && files.get(path);
    if (file) return new PlainFile(path, content.address(this.bundle, file, this.base));

    const prefab = wants(kind, Prefab) ? await this.prefab(path) : null;
    return prefab ?? (wants(kind, SceneAsset) ? this.scene(path) : null);
  }

  /** Every prefab and scene of the bundle; none for the main bundle, whose code comes in chunks. */
  get screens(): (readonly [path: string, kind: AssetKind])[] {
    const { prefabs = [], scenes = [] } = this.chunk ?? {};
    return [
      ...[...prefabs].map(([path]) => [path, Prefab] as const),
      ...[...scenes].map(([name]) => [name, SceneAsset] as const),
    ];
  }

  /** The addresses of all its files. */
  get addresses(): string[] {
    const { frames, sounds, tables, files } = this.index;
    const named = [...[...sounds.values()].map(({ file }) => file), ...tables.values(), ...files.values()];
    return [
      ...new Set([...frames.values()].map(({ image }) => image)),
      ...named.map((file) => ports().content.address(this.bundle, file, this.base)),
    ];
  }

  pathsBelow(folder: string, kind: AssetKind): string[] {
    const sources: [AssetKind, ReadonlyMap<string, unknown>][] = [
      [SpriteFrame, this.index.frames],
      [Sound, this.index.sounds],
      [JsonTable, this.index.tables],
      [PlainFile, this.index.files],
      [Prefab, this.chunk?.prefabs ?? new Map()],
    ];
    const paths = sources.flatMap(([made, source]) => (wants(kind, made) ? [...source.keys()] : []));
    return [...new Set(paths)].filter((path) => path.startsWith(`${folder}/`));
  }

  private async prefab(path: string): Promise<Prefab | null> {
    const build = this.chunk ? this.chunk.prefabs.get(path) : await code().prefab(path);
    return build ? new Prefab(path, await prepare(build)) : null;
  }

  private async scene(name: string): Promise<SceneAsset | null> {
    const build = this.chunk ? this.chunk.scenes.get(name) : await code().scene(name);
    return build ? new SceneAsset(name, await prepare(build)) : null;
  }
}

/** Whether an asset of the class `made` is one of the kind asked for. */
const wants = (kind: AssetKind, made: AssetKind): boolean => made === kind || made.prototype instanceof kind;
