import { Component, type Node, type Prefab, view } from '#engine';
import { BlastSpaceMeteor, BlastSpaceMeteorite, BlastSpaceStar } from './skyItems';

const STARS = 30;
const METEORS = 5;
const METEORITES = 5;

/** Speeds in units a frame. They grow with the multiple, up to a limit. */
const SPEEDS = {
  sky: { start: 0.5, growth: 0.05, most: 2.5 },
  star: { start: 1, growth: 0.1, most: 5 },
  meteorite: { start: 7, growth: 1, most: 47 },
} as const;

/** The sky behind the rocket. It passes faster as the multiple rises. All items are created at the start. */
export class BlastSpaceBG extends Component {
  SkyNodes!: Node[];
  BlastStar!: Prefab;
  BlastMeteor!: Prefab;
  BlastMeteorite!: Prefab;
  StarParent!: Node;
  MeteorParent!: Node;
  MeteoriteParent!: Node;

  skySpeed: number = SPEEDS.sky.start;
  starSpeed: number = SPEEDS.star.start;
  meteoriteSpeed: number = SPEEDS.meteorite.start;

  private stars: readonly BlastSpaceStar[] = [];
  private meteors: readonly BlastSpaceMeteor[] = [];
  private meteorites: readonly BlastSpaceMeteorite[] = [];

  override onLoad(): void {
    const { width, height } = view;
    for (const [index, tile] of this.SkyNodes.entries()) {
      Object.assign(tile, { width, height, y: height * (index - 1) });
    }
    this.SkyNodes.sort((a, b) => b.y - a.y);
    this.stars = fill(this.StarParent, this.BlastStar, BlastSpaceStar, STARS);
    this.meteors = fill(this.MeteorParent, this.BlastMeteor, BlastSpaceMeteor, METEORS);
    this.meteorites = fill(this.MeteoriteParent, this.BlastMeteorite, BlastSpaceMeteorite, METEORITES);
  }

  reset(): void {
    for (const rock of this.meteorites) rock.doRandom();
    this.skySpeed = SPEEDS.sky.start;
    this.starSpeed = SPEEDS.star.start;
    this.meteoriteSpeed = SPEEDS.meteorite.start;
  }

  /** Moves on by a frame, in which the multiple has risen by this much. */
  move(rise: number): void {
    this.skySpeed += SPEEDS.sky.growth * rise;
    this.starSpeed += SPEEDS.star.growth * rise;
    this.meteoriteSpeed += SPEEDS.meteorite.growth * rise;
    this.moveSky(Math.min(this.skySpeed, SPEEDS.sky.most));
    for (const star of this.stars) star.changePos(Math.min(this.starSpeed, SPEEDS.star.most));
    for (const rock of this.meteorites) rock.changePos(Math.min(this.meteoriteSpeed, SPEEDS.meteorite.most));
  }

  override update(): void {
    for (const meteor of this.meteors) meteor.changePos();
  }

  /** Moves the lowest tile to the top once it is out of sight. The highest tile is the first in the list. */
  private moveSky(way: number): void {
    for (const tile of this.SkyNodes) tile.y -= way;
    const lowest = this.SkyNodes.at(-1);
    const highest = this.SkyNodes[0];
    if (!lowest || !highest || lowest.y > -view.height) return;
    lowest.y = highest.y + highest.height;
    this.SkyNodes.unshift(...this.SkyNodes.splice(-1));
  }
}

function fill<T extends BlastSpaceStar | BlastSpaceMeteor | BlastSpaceMeteorite>(
  parent: Node,
  prefab: Prefab,
  type: new () => T,
  count: number,
): T[] {
  return Array.from({ length: count }, () => {
    const item = parent.add(prefab.instantiate()).get(type);
    if (!item) throw new Error(`"${prefab.path}" is no ${type.name}`);
    item.doRandom();
    return item;
  });
}
