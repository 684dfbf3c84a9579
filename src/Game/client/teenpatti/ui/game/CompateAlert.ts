import type { Label, Node, Prefab, Seconds } from '#engine';
import { countDown, endCountDown } from '#src/Game/client/component/countDown';
import { slideIn, slideOut } from '#src/Game/client/component/pop/slide';
import { TeenPattiEvent } from '#src/Game/client/global/enum/game/Event';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { user } from '#src/Game/client/model/user';
import { Listener } from '#src/Game/fromework/component/Listener';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { PlayerHead_tp, shortName } from '../../component/PlayerHead_tp';
import type { UserData } from '../../model/TeenPattiStruct';

/** The `y` at which the panel stops: the player has to see their cards to decide. */
const OVER_CARDS = 122;

type Answer = (accepts: boolean) => void;

/** Asks the player for a side show. If they don't answer in time, the service decides. */
export class CompateAlert extends Listener {
  Panel!: Node;
  Title!: Label;
  Content!: Label;
  Time!: Label;
  PlayerHead!: Prefab;
  LeftHeadParent!: Node;
  RightHeadParent!: Node;

  private answer: Answer | undefined;

  protected override readonly events = {
    [TeenPattiEvent.TP_CLOSE_COMPATE]: this.close,
  };

  InitView(seconds: Seconds, asker: UserData, own: UserData, answer: Answer): void {
    this.answer = answer;
    this.showPlayer(this.LeftHeadParent, asker);
    this.showPlayer(this.RightHeadParent, own);
    this.Title.text = LanguageModel.getString('TP_BTN_SHOW');
    this.Content.text = LanguageModel.getString('TP_COMPATE_CONTENT', { name: shortName(asker) });
    this.showLeft(seconds);
    slideIn(this.node, this.Panel, OVER_CARDS);
    if (seconds <= 0) return;
    countDown(this.Time, seconds, (left) => {
      if (left === 0) this.close();
      else this.showLeft(left);
    });
  }

  onAcceptClicked(): void {
    this.reply(true);
  }
  onCancelClicked(): void {
    this.reply(false);
  }

  private reply(accepts: boolean): void {
    const { answer } = this;
    this.close();
    answer?.(accepts);
  }

  private close(): void {
    this.answer = undefined;
    endCountDown(this.Time);
    slideOut(this.node, this.Panel, () => UIHelper.Instance.removeMaskLayer(this.node));
  }

  private showLeft(seconds: Seconds): void {
    this.Time.text = LanguageModel.getString('TP_COMPATE_TIME', { num: seconds });
  }

  private showPlayer(place: Node, player: UserData): void {
    place.destroyChildren();
    const head = place.add(this.PlayerHead.instantiate()).get(PlayerHead_tp);
    if (!head) return;
    head.isSelfHead = player.uid === user.uid;
    head.refresh(player);
    head.setDSeat(false);
    head.setName(shortName(player));
    for (const part of [head.CardParent, head.WinNode, head.SeenNode, head.State]) part.active = false;
  }
}
