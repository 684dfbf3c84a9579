import {
  Component,
  clone,
  type Degrees,
  ease,
  type Node,
  type Point,
  Prefab,
  type Seconds,
  SkeletonPlayer,
  tween,
} from '#engine';
import { ResLoader } from '#src/Game/fromework/helper/ResLoader';

/** A table at which players throw things at each other. */
export interface EmojiHost {
  getEmojiParent(): Node;
  setEmojiUI(panel: EmojiPanel): void;
  sendEmoji(seat: number, index: number): void;
}
/** Where the player chooses what to throw. */
export abstract class EmojiPanel extends Component {
  abstract init(host: EmojiHost): void;
  /** Opens for throwing something at the player in `seat`. */
  abstract showLayer(position: Point, seat: number): void;
  abstract getEndIndex(): number;
}

/** Opens the panel for that seat and hands it to the table, which keeps it. */
export function addEmojiUI(host: EmojiHost, position: Point, seat: number): void {
  const path = 'prefab/game/Emoji';
  ResLoader.Instance.loadRes(path, Prefab, (_, prefab) => {
    if (!prefab) return;
    ResLoader.Instance.releaseRes(path, Prefab);
    const parent = host.getEmojiParent();
    if (!parent.isValid) return;
    const { width, height } = parent;
    const node = Object.assign(prefab.instantiate(), { width, height });
    parent.add(node, -1);
    const panel = node.get(EmojiPanel);
    if (!panel) return;
    panel.init(host);
    panel.showLayer(position, seat);
    host.setEmojiUI(panel);
  });
}

interface Prop {
  readonly name: string;
  /** The animation in the air. */
  readonly flies: string;
  readonly lands: string;
  /** The animation that follows `flies` until the thing lands. */
  readonly idles?: string;
  /** The animation of a second figure, which stays with the thrower. */
  readonly hand?: string;
  readonly spin?: Degrees;
  /** Moves the place where it starts. */
  readonly shift?: Point;
  readonly speed?: number;
  /** Its size once it has landed. */
  readonly scale?: number;
  /** The thing flies right to its target, not to a place short of it. */
  readonly isExact?: boolean;
  /** Moves the place where it ends. Mirrored with the side of the table. */
  readonly beside?: Point;
}

const PROPS: readonly Prop[] = [
  { name: 'JiDan', flies: 'Appear', lands: 'Broken', spin: 1080 },
  { name: 'XiHongShi', flies: 'Appear', lands: 'broken', spin: 720 },
  { name: 'RengZhaDan', flies: 'Appear', idles: 'Appear_idle', lands: 'explode', spin: 1080 },
  { name: 'RengTuoXie', flies: 'Appear', lands: 'click', spin: 720, shift: { x: 20, y: 10 } },
  { name: 'MeiGui', flies: 'Appear', lands: 'Wreath', speed: 1800, isExact: true },
  { name: 'RengZhuangTou', flies: 'Appear', lands: 'Explode', spin: 1080 },
  { name: 'JinBi', flies: 'Appear', lands: 'Explode', shift: { x: 0, y: -20 }, scale: 0.7 },
  { name: 'ShuiHu', flies: 'Appear', lands: 'PourTea', isExact: true, beside: { x: -170, y: -10 } },
  { name: 'BiXin', flies: 'Heart', hand: 'Hand', lands: 'Explode', shift: { x: 0, y: 55 }, isExact: true },
];
const DELAY: Seconds = 0.8;
const SPEED = 2400;
const NEAR = { within: 600, speed: 1100 };

/** Throws a thing from one place in the parent to another; `mirror` is 1 or -1, by the side of the table. */
export function playEmoji(from: Point, to: Point, parent: Node, index: number, mirror: number): void {
  const prop = PROPS[index % 10];
  if (!prop) return;
  const path = `emojiSpine/${prop.name}`;
  ResLoader.Instance.loadRes(path, Prefab, (_, prefab) => {
    if (!prefab) return;
    ResLoader.Instance.releaseRes(path, Prefab);
    const thing = prefab.instantiate();
    const player = thing.get(SkeletonPlayer);
    if (!player || !parent.isValid) return;
    parent.add(thing);
    if (prop.beside) thing.scaleX = mirror;
    fly(player, prop, from, wayOf(prop, from, to, mirror));
  });
}

interface Way {
  readonly start: Point;
  readonly bends: readonly [Point, Point];
  readonly landing: Point;
  readonly end: Point;
}

function wayOf({ shift, beside, isExact }: Prop, from: Point, to: Point, mirror: number): Way {
  const start = { x: from.x + (shift?.x ?? 0), y: from.y + (shift?.y ?? 0) };
  const end = { x: to.x + (beside?.x ?? 0) * mirror, y: to.y + (beside?.y ?? 0) };
  const short = to.x < from.x ? -40 : 40;
  const landing = isExact ? end : { x: end.x - short, y: end.y + 30 };
  const isUpright = Math.abs(to.x - from.x) < 10;
  const isLevel = Math.abs(to.y - from.y) < 10;
  const across = isUpright ? -150 * mirror : landing.x - from.x;
  const top = from.y + (isUpright ? 0.6 : 0.92) * (isLevel ? 200 : Math.abs(landing.y - from.y));
  const bends = [
    { x: from.x + 0.2 * across, y: top },
    { x: from.x + 0.8 * across, y: top },
  ] as const;
  return { start, bends, landing, end };
}

function fly(player: SkeletonPlayer, prop: Prop, from: Point, { start, bends, landing, end }: Way): void {
  const thing = player.node;
  const hand = prop.hand ? showHand(player, prop.hand, prop.flies, from) : null;
  if (!hand) player.play(prop.flies);
  if (prop.idles) player.queue(prop.idles);

  const length = distance(start, bends[0]) + distance(bends[0], bends[1]) + distance(bends[1], end);
  const duration = length / (length > NEAR.within ? (prop.speed ?? SPEED) : NEAR.speed);
  const spin = prop.spin ? (prop.spin - 18) * (bends[1].x < bends[0].x ? -1 : 1) : 0;
  Object.assign(thing, start);
  tween(thing)
    .delay(DELAY)
    .parallel(
      tween(thing).curveTo(duration, bends, landing, ease.quadInOut),
      tween(thing).to(duration, { angle: spin }, ease.quadInOut),
    )
    .call(() => {
      Object.assign(thing, { ...end, angle: 0 }, prop.scale && { scale: prop.scale });
      player.play(prop.lands, false, () => {
        thing.destroy();
        hand?.destroy();
      });
    })
    .start();
}

/** Shows a second figure that throws the first one. */
function showHand(player: SkeletonPlayer, name: string, flies: string, from: Point): Node {
  const hand = Object.assign(clone(player.node), { x: from.x + 10, y: from.y - 20, angle: 45 });
  player.node.parent?.add(hand);
  hand.get(SkeletonPlayer)?.play(name);
  tween(player.node)
    .delay(0.2)
    .call(() => player.play(flies))
    .start();
  return hand;
}

export const distance = (a: Point, b: Point): number => Math.hypot(a.x - b.x, a.y - b.y);
