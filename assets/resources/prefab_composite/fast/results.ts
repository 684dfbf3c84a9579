import { Layout, Prefab, script } from '#engine';
import { group, picture, type TextOptions, text } from '#kit';
import { ResultItem } from '#src/Game/Composite/Common/Component/ResultItem';

export interface BeadLook {
  readonly width: number;
  readonly height: number;
  readonly points: TextOptions;
  /** The size of the suit's picture. */
  readonly suit?: number;
}

/** The result of a round. */
export const bead = ({ width, height, points, suit }: BeadLook): Prefab =>
  new Prefab('Result', () => {
    const Points = text('number', '', points);
    const Suit = suit ? picture('card/suit-S', { width: suit, height: suit }) : null;
    const sign = group('Sign', {}, Points, ...(Suit ? [Suit] : []));
    sign.attach(Layout, { spacingX: 1 });
    const GoldBorder = picture('betting/cell-new', {
      width: width + 4,
      height: height + 4,
      active: false,
    }).node;
    const Background = picture('fast/bead-blue', { width, height }, sign, GoldBorder);
    return script(Background, ResultItem, { Background, Points, Suit, GoldBorder }).node;
  });
