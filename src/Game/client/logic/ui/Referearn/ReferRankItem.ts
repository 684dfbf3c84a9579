import type { Label, Sprite } from '#engine';
import { color, rowLooks } from '#kit';
import { showHead } from '#src/Game/client/component/headPicture';
import type { Common } from '#src/Game/client/model/CommonModel';
import { ReferearnProxy } from '#src/Game/client/model/ReferearnProxy';
import { user } from '#src/Game/client/model/user';
import { FadingRow } from '#src/Game/fromework/component/listView/FadingRow';

const HEAD = 52;
const MEDALS = 3;
const OWN = 0xe28f4d;

/** A place in the ranking of players by what they earn with friends. The first row is the player's own. */
export class ReferRankItem extends FadingRow {
  Back!: Sprite;
  Medal!: Sprite;
  Rank!: Label;
  Head!: Sprite;
  Name!: Label;
  Prize!: Label;
  Referrals!: Label;

  onItemInitCallFunc(
    { uid, head_url, user_name, total_amounts, total_referrals }: Common.ReferRank,
    index: number,
  ): void {
    const { selfRank } = ReferearnProxy.Instance;
    const isOwn = uid === user.uid;
    const hasMedal = index > 0 && index <= MEDALS;
    this.Back.path = rowLooks[index % 2 ? 'other' : 'plain'];
    this.Medal.node.active = hasMedal;
    if (hasMedal) this.Medal.path = `contest/rank${index}`;
    this.Rank.text = isOwn && selfRank > 0 ? selfRank : isOwn ? '-' : index;
    this.Rank.node.color = hasMedal ? color.onGold : color.main;
    this.Name.text = user_name;
    this.Prize.text = total_amounts ?? 0;
    this.Referrals.text = total_referrals ?? 0;
    for (const { node } of [this.Name, this.Prize, this.Referrals]) node.color = isOwn ? OWN : color.main;
    showHead(this.Head, head_url, HEAD);
  }
}
