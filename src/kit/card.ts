import { frameAt, type Node, SpriteFrame } from '#engine';
import { picture } from './picture';
import { type At, group } from './place';
import { color } from './tokens';

/** A large suit is drawn in the middle of a larger frame, so that it can replace a court picture. */
const LARGE_SUIT = { box: 130, drawn: 79 };
const SMALL_SUIT = 29;
const JOKER = 0.78;

const SIZE = { width: 138, height: 192 };

/**
 * A playing card, 138 x 192 unless its width is given, with its parts under the names that card components bind:
 * `script(card.root, CardFace, { ...card.parts, ...cardFrames() })`. The component puts the frames in and tints them.
 * Of the `marks`, which are inactive at first, each kind of card binds those that it needs.
 */
export function cardShape({ width = SIZE.width, ...at }: At = {}) {
  const scale = width / SIZE.width;
  const size = { width, height: at.height ?? SIZE.height * scale };
  const sign = (SMALL_SUIT / LARGE_SUIT.drawn) * LARGE_SUIT.box;
  const Pattern = picture('', { name: 'Pattern', x: -46, y: 29, width: sign, height: sign });
  const Figure = picture('', { name: 'Figure', x: -46, y: 90, anchorY: 1, color: color.rubyMid });
  const Face = picture('', { name: 'Face', x: 22, y: -89, anchorY: 0 });
  const wild = { x: -46, y: -9, width: 32, height: 32, active: false };
  const WildCard = picture('card/wild', { name: 'WildCard', ...wild });
  const drawn = group('Drawn', { scale }, Pattern, Figure, Face, WildCard);
  const { node: Front } = picture('card/face', { name: 'Front', ...size }, drawn);
  const Back = picture('card/back', { name: 'Back', ...size });
  const veil = (name: string, tint: number, opacity: number): Node =>
    picture('card/veil', { name, ...size, color: tint, opacity, active: false }).node;
  const SelectMask = veil('SelectMask', color.gold, 70);
  const TranslucentMask = veil('TranslucentMask', 0, 115);
  const { node: LightBorder } = picture('card/lit', { name: 'LightBorder', ...size, active: false });
  const layers = [LightBorder, Front, Back, SelectMask, TranslucentMask];
  const root = group('Card', { ...size, ...at }, ...layers);
  const parts = { Front, Pattern, Figure, Face, Back };
  const marks = { WildCard, SelectMask, LightBorder, TranslucentMask };
  return { root, parts, marks };
}

/**
 * The pictures of a card, in the order of the suits and figures. Patterns: diamond, club, heart, spade; with four
 * colours diamond and club once more; then the joker.
 */
export function cardFrames(fourColours = true) {
  const suits = ['D', 'C', 'H', 'S'].map((suit) => suitFrame(`card/suit-${suit}`));
  const joker = frame('card/joker');
  const ranks = 'A 2 3 4 5 6 7 8 9 10 J Q K'.split(' ').map((rank) => frame(`card/rank-${rank}`));
  return {
    Frame_Patterns: [...suits, ...(fourColours ? suits.slice(0, 2) : []), scaled(joker, JOKER)],
    Frame_Figures: [...ranks, frame('card/joker-name')],
    Frame_Faces: ['J', 'Q', 'K'].map((court) => frame(`card/court-${court}`)),
  };
}

/** For lists of frames that a component picks from; a missing one is logged and shows nothing. */
export function frame(path: string): SpriteFrame {
  const { image, cut, width, height, border, margin } = frameAt(path) ?? NOTHING;
  return new SpriteFrame(path, image, cut, width, height, border, margin);
}
const NOTHING = new SpriteFrame('', '', { x: 0, y: 0, width: 0, height: 0 }, 0, 0, null);

function suitFrame(path: string): SpriteFrame {
  const { image, cut } = frame(path);
  const { box, drawn } = LARGE_SUIT;
  return new SpriteFrame(path, image, cut, box, box, null, (drawn - box) / 2);
}

const scaled = ({ path, image, cut, width, height }: SpriteFrame, by: number): SpriteFrame =>
  new SpriteFrame(path, image, cut, width * by, height * by, null);
