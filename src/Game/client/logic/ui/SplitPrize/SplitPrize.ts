import type { Label, Node, Seconds } from '#engine';
import { countDown, endCountDown } from '#src/Game/client/component/countDown';
import { GameWindow } from '#src/Game/client/component/pop/GameWindow';
import { GameModel } from '#src/Game/client/model/GameModel';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import type { RoomModel } from '#src/Game/client/model/RoomModel';
import { user } from '#src/Game/client/model/user';
import type { ListView as Rows } from '#src/Game/fromework/component/listView/ListView';
import { nameRoom, roomTitle } from '../roomTitle';

/** The value of a vote that hasn't been given yet. */
const OPEN = 2;

/** The players of a pool vote on sharing the prize. The service confirms each vote, and ends the voting. */
export class SplitPrize extends GameWindow<'SplitPrize'> {
  Title!: Label;
  PlayName!: Label;
  Facts!: Label;
  ListView!: Rows;
  CountDown!: Label;
  /** Asks for the player's vote; hidden once it has been given. */
  AnswerNode!: Node;

  private onClose: (() => void) | undefined;

  show(model: RoomModel, onClose?: () => void): void {
    this.onClose = onClose;
    this.startCountdown(model.getCountDown());
    this.Title.text = roomTitle(LanguageModel.getString('GAME_BUTTON_SPLITE'), model);
    nameRoom(this, model);
    this.AnswerNode.active = model.splitDataMap.get(user.uid)?.accepted === OPEN;
    this.ListView.datas = [...model.splitDataMap.values()];
  }

  close(): void {
    const { onClose } = this;
    this.onClose = undefined;
    this.node.destroy();
    onClose?.();
  }

  onYesClicked(): void {
    GameModel.Instance.sendSplit(true);
  }
  onNoClicked(): void {
    GameModel.Instance.sendSplit(false);
  }
  onCloseBtnClicked(): void {
    this.close();
  }

  private startCountdown(seconds: Seconds): void {
    endCountDown(this.CountDown);
    this.CountDown.text = '';
    if (seconds <= 0) return;
    countDown(this.CountDown, seconds, (left) => {
      this.CountDown.text = LanguageModel.getString('END_WAIT1', { num: left });
      if (left === 0) this.close();
    });
  }
}
