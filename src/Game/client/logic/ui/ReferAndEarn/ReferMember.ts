import { Component, callHandlersWith, type Handler, type Label, type Node } from '#engine';
import { color } from '#kit';
import { Common } from '#src/Game/client/model/CommonModel';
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
  /** Called on a tap on `Warning`, with the friend and the button. */
  taps: readonly Handler[] = [];

  private member = new Common.TeamMember();

  onItemInitCallFunc(member: Common.TeamMember): void {
    this.member = member;
    const status = statusOf(member);
    const name = [...member.user_name];
    this.Name.text = name.length > LONGEST_NAME ? `${name.slice(0, CUT_NAME).join('')}...` : name.join('');
    this.Status.text = LanguageModel.getString(`REFER_STATUS_${status}`);
    this.Status.node.color =
      status === SUCCESS ? color.win : status === NOT_ACTIVATED ? color.money : color.loss;
    this.TeamCount.text = member.team_count;
    this.Warning.active = status === NOT_ACTIVATED;
  }

  onWarning(): void {
    callHandlersWith(this.taps, this.member, this.Warning);
  }
}

const statusOf = ({ bind_status: status = FAILED }: Common.TeamMember): number =>
  status >= SUCCESS && status <= FAILED ? status : FAILED;
