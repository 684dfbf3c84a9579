import { handler, type Label, Layout, type Node, type Part, type Sprite, script } from '#engine';
import {
  type AreaTone,
  type At,
  areaFoot,
  color,
  group,
  picture,
  pressable,
  shine,
  type Text,
  type TextOptions,
  text,
} from '#kit';
import { CompositeOdds } from '#src/Game/Composite/Common/Component/CompositeOdds';
import {
  ODDS_TEXTURE_PATH,
  OddsComponentData,
  OddsPosition,
  type PlayMethod,
} from '#src/Game/Composite/Common/Utils/CompositeConst';

/** How an area looks; places count from its middle. */
interface AreaLook {
  /** The name of the area: a text, or a picture. */
  readonly title: Part;
  /** `size` is that of the letters. */
  readonly stakes: At & { readonly size: number };
  readonly odds?: At & { readonly size: number };
  /** Where the stars of the room's leaders begin; they line up to the right. */
  readonly stars: At;
  /** The path of a picture in place of the usual ground. */
  readonly ground?: string;
  /** Woven into the ground. */
  readonly sign?: Part;
}

/** The coins lie on the ground and under the texts. */
export interface AreaParts {
  readonly ground: Node;
  /** Darkens the area and its coins while another area wins. */
  readonly veil: Node;
  readonly texts: Node;
}

/** Keeps the labels off a pill's round ends, which are half as wide as it is high. */
const padding = (height: number) => ({ left: height * 0.42, right: height * 0.42 });

export function bettingArea(method: PlayMethod, Index: number, look: AreaLook): AreaParts {
  const place = OddsPosition[method][Index] ?? { x: 0, y: 0 };
  const shape = OddsComponentData[method][Index];
  if (!shape) throw new Error(`game ${method} has no area ${Index}`);
  const odds = new CompositeOdds();
  const { with: width, height, bg_img, odds_value } = shape;

  const light = { width: Math.min(width, 2 * height), height: height * 1.3, opacity: 46 };
  const WinLight = picture('betting/area-lit', { name: 'WinLight', width, height, active: false }).node;
  const ClickLight = picture('white/round', { width: width - 12, height: height - 12, active: false }).node;
  const ground = picture(
    look.ground ?? `${ODDS_TEXTURE_PATH}${bg_img}`,
    { name: `Area${Index}`, ...place, width, height },
    picture('white/glow', light),
    ...(look.sign ? [look.sign] : []),
    group('Flash', { opacity: 60 }, ClickLight),
    WinLight,
  );
  pressable(ground, handler(odds, 'onClick'), {}).isNotPlaySound = true;

  const { size, ...at } = look.stakes;
  const SelfBet = text('number', '', { size, color: color.money });
  const Slash = text('number', '/', { size });
  const AllBet = text('amount', '', { size, weight: 700 });
  const stakes = amounts({ height: size * 1.5, ...at }, SelfBet, Slash, AllBet);
  const Star1 = picture('betting/star-winner', { name: 'Star1' }).node;
  const Star2 = picture('betting/star-lucky', { name: 'Star2' }).node;
  const stars = group('Stars', { ...look.stars, anchorX: 0 }, Star1, Star2);
  stars.attach(Layout, { spacingX: 2 });
  const printed = look.odds && odds_value > 0 ? [oddsPill(odds_value, look.odds)] : [];
  const texts = group(`Texts${Index}`, place, look.title, ...printed, stakes, stars);

  script(ground, odds, { SelfBet, Slash, AllBet, Star1, Star2, WinLight, ClickLight, Index });
  return { ground: ground.node, veil: veilOver(ground), texts };
}

/** A dark layer in the shape of an area's ground. */
export const veilOver = ({ path, node: { x, y, width, height } }: Sprite): Node =>
  picture(path, { name: 'Veil', x, y, width, height, color: color.night, opacity: 115, active: false }).node;

/** Labels side by side on a pill that is always just as wide as they need. */
export function amounts(at: At & { readonly height: number }, ...labels: readonly Label[]): Node {
  const back = picture('betting/pill', { name: 'Amounts', width: at.height, ...at }, ...labels);
  back.node.attach(Layout, { spacingX: 5, padding: padding(at.height) }).updateLayout();
  return back.node;
}

function oddsPill(value: number, { size, ...at }: At & { readonly size: number }): Node {
  const label = text('number', `×${value}`, { size, weight: 800, color: color.money });
  return amounts({ height: size * 1.25, ...at }, label);
}

/** The name of an area, outlined in its colour so that it stays readable over coins. */
export const areaName = (name: Text, size: number, tone: AreaTone, options: TextOptions = {}): Label =>
  areaTitle(name, size, { outline: { color: areaFoot(tone), width: 2.5 }, ...options });

/** A text in the large letters of area names. */
export const areaTitle = (title: Text, size: number, options: TextOptions = {}): Label => {
  const shadow = { color: color.night, x: 0, y: -1.5 };
  const label = text('heading', title, { size, shadow, color: color.main, ...options });
  label.letterSpacing = size / 18;
  label.gradient = shine.ivory;
  return label;
};
