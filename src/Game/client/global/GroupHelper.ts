import { view } from '#engine';
import { GlobalValue } from '../../Script/global/GlobalValue';
import { AutoSort } from '../logic/game/sort/AutoSort';
import type { CardCode } from './cards';
import * as Const from './enum/game/Const';
import { ShieldType } from './enum/game/Game';
import { getTotalScore } from './melds';

export * from './cards';
export * from './melds';

/** Whether a feature of this function level is on. */
export function checkArraign(level: number): boolean {
  const current = GlobalValue.getInstance().func_level;
  return current !== ShieldType.SHIELD_ARRAIGN && current >= level;
}

/** Whether the automatic sorter finds no grouping of these cards that costs fewer points. */
export function isBestDeclare(
  groups: readonly (readonly CardCode[])[],
  wild: CardCode,
  maxScore: number,
  handSize: number,
): boolean {
  const cost = (hand: typeof groups) => getTotalScore(hand, wild, maxScore, handSize);
  return cost(groups) <= cost(AutoSort.Instance.getHands(groups, wild));
}

let showWildCard = false;

/** Whether wild cards carry their mark: not before the cut card lies on the table. */
export function isShowWildCard(): boolean {
  return showWildCard;
}

export function setIsShowWildCard(show: boolean): void {
  showWildCard = show;
}

const narrowFrom = 0.462;
const isNarrow = () => view.height / view.width > narrowFrom;

export function CardWidth(): number {
  return isNarrow() ? Const.CARD_WIDTH_NARROW : Const.CARD_WIDTH;
}

export function CardShowWidth(): number {
  return isNarrow() ? Const.CARD_SHOW_WIDTH_NARROW : Const.CARD_SHOW_WIDTH;
}

export function GroupDefaultWidth(): number {
  return isNarrow() ? Const.GROUP_DEFAULT_WIDTH_NARROW : Const.GROUP_DEFAULT_WIDTH;
}
