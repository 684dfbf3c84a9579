import type { Label, Sprite } from '#engine';
import { showHead } from '#src/Game/client/component/headPicture';
import { type Sent, toInteger } from '#src/Game/client/model/common/record';
import { FadingRow } from '#src/Game/fromework/component/listView/FadingRow';
import * as TStr from '#src/Game/fromework/global/TStr';
import type { HeadLevel } from './HeadLevel';

const LONGEST_NAME = 12;
export const HEAD = 47;

/** A row that shows a player of the ranking with the points. */
export abstract class RankedPlayer extends FadingRow {
  Name!: Label;
  Head!: Sprite;
  Border!: HeadLevel;
  Points!: Label;
  PointsIcon!: Sprite;

  protected showPlayer({ name, head_url, vip_level, wp }: Sent, type: number): void {
    if (name) this.Name.text = TStr.ellipsisString(String(name), LONGEST_NAME);
    const level = toInteger(vip_level);
    if (level !== undefined) this.Border.show(level);
    showHead(this.Head, String(head_url ?? ''), HEAD);
    if (wp !== undefined) this.Points.text = String(wp);
    this.PointsIcon.path = pointsIcon(type);
  }
}

const ACTIVE = 4;
/** The active list counts points of its own. */
const pointsIcon = (type: number): string => (type === ACTIVE ? 'contest/active' : 'contest/points');
