import { Component, callHandlersWith, type Handler, type Label, type Node } from '#engine';
import { color } from '#kit';
import { type Sent, toInteger, toNumber } from '#src/Game/client/model/common/record';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';

const LONGEST_NAME = 20;
const CUT_NAME = 17;
const [SUCCESS, NOT_ACTIVATED, FAILED] = [1, 2, 4];

/** A friend in the player's team. */
export class ReferMember extends Component {
  Name!: Label;
  Status!: Label;
  TeamCount!: Label;
  /** Tells what a friend still has to do. */
  Warning!: Node;
  /** Called with the friend and the button. */
  taps: readonly Handler[] = [];

  private member: Sent = {};

  onItemInitCallFunc(member: Sent): void {
    this.member = member;
    const status = statusOf(member);
    const name = [...String(member.user_name ?? '')];
    this.Name.text = name.length > LONGEST_NAME ? `${name.slice(0, CUT_NAME).join('')}...` : name.join('');
    this.Status.text = LanguageModel.getString(`REFER_STATUS_${status}`);
    this.Status.node.color =
      status === SUCCESS ? color.win : status === NOT_ACTIVATED ? color.money : color.loss;
    this.TeamCount.text = toNumber(member.team_count);
    this.Warning.active = status === NOT_ACTIVATED;
  }

  onWarning(): void {
    callHandlersWith(this.taps, this.member, this.Warning);
  }
}

function statusOf({ bind_status }: Sent): number {
  const status = toInteger(bind_status) ?? FAILED;
  return status >= SUCCESS && status <= FAILED ? status : FAILED;
}
