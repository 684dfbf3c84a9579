import type { Label, Sprite } from '#engine';
import { showHead } from '#src/Game/client/component/headPicture';
import { FadingRow } from '#src/Game/fromework/component/listView/FadingRow';
import * as TStr from '#src/Game/fromework/global/TStr';
import type { HeadLevel } from './HeadLevel';
import type { RankRow } from './records';

const LONGEST_NAME = 12;
export const HEAD = 47;

/** A row with a player of the ranking and the player's points. */
export abstract class RankedPlayer extends FadingRow {
  Name!: Label;
  Head!: Sprite;
  Border!: HeadLevel;
  Points!: Label;
  PointsIcon!: Sprite;

  protected showPlayer({ name, head_url, vip_level, wp }: RankRow, type: number): void {
    if (name) this.Name.text = TStr.ellipsisString(name, LONGEST_NAME);
    if (vip_level !== undefined) this.Border.show(vip_level);
    showHead(this.Head, head_url, HEAD);
    if (wp !== undefined) this.Points.text = wp;
    this.PointsIcon.path = pointsIcon(type);
  }
}

const ACTIVE = 4;
/** The "Active" list counts points of its own. */
const pointsIcon = (type: number): string => (type === ACTIVE ? 'contest/active' : 'contest/points');
