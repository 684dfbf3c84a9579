import { Component, type Label, type Node, type Sprite } from '#engine';
import type { RankUserData } from '../Utils/CompositeStruct';
import { showMember, showNobody } from './memberParts';

/** A member in the list of everybody in the room. */
export class CompositeRankHead extends Component {
  Icon_Empty!: Node;
  Icon_Image!: Sprite;
  Icon_Frame!: Node;
  Name_Text!: Label;
  Money_Value!: Label;

  refreshHead(member?: RankUserData): void {
    if (member) showMember(this, member, member.name, member.fee);
    else showNobody(this);
  }
}
