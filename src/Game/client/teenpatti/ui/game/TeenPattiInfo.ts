import { Component, type Label, type Node } from '#engine';
import { slideIn, slideOut } from '#src/Game/client/component/pop/slide';
import { getGamePlay } from '#src/Game/client/model/lobby';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { TeenPattiModel } from '../../model/TeenPattiModel';

/** The limits of the table. */
export class TeenPattiInfo extends Component {
  Panel!: Node;
  TableId!: Label;
  BootValue!: Label;
  MaximunBlinds!: Label;
  ChaalLimit!: Label;
  PotLimit!: Label;
  GameType!: Label;

  /** If the catalogue doesn't know the room, only its number shows. */
  InitView(room: number): void {
    const { roomData, title } = TeenPattiModel.Instance;
    const play = getGamePlay(roomData.rtype);
    this.TableId.text = room;
    this.BootValue.text = play?.base ?? '';
    this.MaximunBlinds.text = play?.max_blind ?? '';
    this.ChaalLimit.text = play?.chaal_limit ?? '';
    this.PotLimit.text = play?.pot_limit ?? '';
    this.GameType.text = play ? title : '';
    slideIn(this.node, this.Panel);
  }

  onCloseClicked(): void {
    slideOut(this.node, this.Panel, () => UIHelper.Instance.removeMaskLayer(this.node));
  }
}
