import { ClipPlayer, Component, type Node, type Seconds } from '#engine';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { TeenPattiCardType } from '../model/TeenPattiCheckTools';

export const HAND_SIGN: Seconds = 1.5;

/** Celebrates the two best hands. */
export class TP_Eff_Win extends Component {
  /** Shown for three of a kind, and for a pure sequence. */
  Tiger!: Node;
  Flower!: Node;

  play(type: TeenPattiCardType): void {
    const isTrail = type === TeenPattiCardType.Trail;
    this.Tiger.active = isTrail;
    this.Flower.active = !isTrail;
    (isTrail ? this.Tiger : this.Flower).get(ClipPlayer)?.play(isTrail ? 'tp_tiger' : 'tp_flower');
    this.scheduleOnce(() => UIHelper.Instance.removeMaskLayer(this.node), HAND_SIGN);
  }
}
