import { Component, type Node } from '#engine';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { TeenPattiModel } from '../../model/TeenPattiModel';

/** The rules of the game at this table, with or without jokers. */
export class HelpView_tp extends Component {
  Title!: Node;
  Content!: Node;
  Title_joker!: Node;
  Content_joker!: Node;

  override onLoad(): void {
    const { hasJokers } = TeenPattiModel.Instance.roomData;
    for (const part of [this.Title, this.Content]) part.active = !hasJokers;
    for (const part of [this.Title_joker, this.Content_joker]) part.active = hasJokers;
  }

  onCloseClicked(): void {
    UIHelper.Instance.removeMaskLayer(this.node);
  }
}
