import type { Label, Node } from '#engine';
import { OwnCountdown } from '#src/Game/client/component/OwnCountdown';
import { GameWindow } from '#src/Game/client/component/pop/GameWindow';
import { GameModel } from '#src/Game/client/model/GameModel';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import type { RoomModel } from '#src/Game/client/model/RoomModel';
import { user } from '#src/Game/client/model/user';
import type { ListView as Rows } from '#src/Game/fromework/component/listView/ListView';
import { replaceAll } from '#src/Game/fromework/global/TStr';
import { roomTitle } from '../roomTitle';

/** What a vote is while the player has not given it. */
const OPEN = 2;

/** The players of a pool vote on sharing the prize. The service answers each vote, and ends the vote. */
export class SplitPrize extends GameWindow<'SplitPrize'> {
  Title!: Label;
  ListView!: Rows;
  CountDown!: Label;
  /** What asks for the player's vote. */
  AnswerNode!: Node;

  private onClose: (() => void) | undefined;
  private readonly countdown = new OwnCountdown();

  show(model: RoomModel, onClose?: () => void): void {
    this.onClose = onClose;
    this.CountDown.text = '';
    this.countdown.start(
      model.getCountDown(),
      (left) => {
        this.CountDown.text = replaceAll(LanguageModel.getString('END_WAIT1'), '%{num}', left);
      },
      () => this.close(),
    );
    this.Title.text = roomTitle(LanguageModel.getString('GAME_BUTTON_SPLITE'), model);
    this.AnswerNode.active = model.splitDataMap.get(user.uid)?.accepted === OPEN;
    this.ListView.datas = [...model.splitDataMap.values()];
  }

  close(): void {
    const { onClose } = this;
    this.onClose = undefined;
    this.node.destroy();
    onClose?.();
  }
  override onDestroy(): void {
    this.countdown.stop();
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
}
