import { ClipPlayer, Prefab, type Timelines } from '#engine';
import { color, frame, group, picture, text } from '#kit';
import { Flights } from '#src/Game/fromework/component/Flights';
import chip from '../../../component/Chip.prefab';

/** The most chips that are drawn: players couldn't tell more of them apart. */
const MOST_CHIPS = 160;

const dealing: Timelines = {
  left: { length: 0.1, tracks: { LeftArm: { angle: { 0: 0, 0.05: -8, 0.1: 0 } } } },
  right: { length: 0.1, tracks: { RightArm: { angle: { 0: 0, 0.05: 8, 0.1: 0 } } } },
};

/** Sits at the head of the table, and comes only to deal. */
export function dealer() {
  const arm = { anchorX: 1 / 72, anchorY: 1 - 40 / 56 };
  const figure = group(
    'Figure',
    { y: 228, scale: 0.65 },
    picture('teenPatti/dealer', { anchorY: 0 }),
    picture('teenPatti/dealer-arm', { name: 'LeftArm', x: 15 - 88, y: 194 - 142, ...arm }),
    picture('teenPatti/dealer-arm', { name: 'RightArm', x: 88 - 15, y: 194 - 142, ...arm, scaleX: -1 }),
    picture('teenPatti/dealer-deck', { x: 65 - 88 + 23, y: 194 - 130 - 25 }),
  );
  const DealerFigure = figure.attach(ClipPlayer, { animations: dealing });
  return { Dealer: group('Dealer', { active: false }, figure), DealerFigure };
}

export function banner() {
  const Frame_Tie = ['teenPatti/banner', 'teenPatti/banner-joker'].map(frame);
  const TableTie = picture('', { name: 'Banner', y: 215, scale: 0.86 });
  return { TableTie, Frame_Tie };
}

/** The chips that lie on the table, and what they are worth. */
export function pot() {
  const layer = group('ChipLayer');
  const ChipLayer = layer.attach(Flights, { piece: new Prefab('Chip', chip), most: MOST_CHIPS });
  const BonusLabel = text('money', '0', { x: 40, width: 130, lines: 1, size: 38, weight: 800 });
  const Bonus = group(
    'Bonus',
    { y: 88, width: 246, height: 60 },
    picture('ui/purse', { x: 15, width: 215, height: 56 }),
    picture('teenPatti/pot', { name: 'Pot', x: -78, y: 8, scale: 0.9 }),
    BonusLabel,
  );
  return { ChipLayer, Bonus, BonusLabel };
}

/** What the player has won, and below it what a VIP gets on top. */
export function winnings() {
  const label = (name: string, size: number) =>
    text('money', '', {
      name,
      size,
      anchorX: 0,
      weight: 800,
      outline: { color: color.onGold, width: 6 },
      active: false,
    });
  return { GetMoney: label('GetMoney', 46), VipMoney: label('VipMoney', 32) };
}
