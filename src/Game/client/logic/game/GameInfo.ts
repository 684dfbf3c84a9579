import { Component, type Label, type Node } from '#engine';
import { slideIn, slideOut } from '#src/Game/client/component/pop/slide';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { RoomModelManager } from '#src/Game/client/model/RoomModelManager';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';

/** What is played at the rummy table. Only the table's id and the value of a point differ between tables. */
export class GameInfo extends Component {
  Panel!: Node;
  TableId!: Label;
  PrintedJoker!: Label;
  GameId!: Label;
  Jokers!: Label;
  PointValue!: Label;
  Variant!: Label;
  NumberOfDecks!: Label;
  Drop1!: Label;
  Drop2!: Label;
  Drop3!: Label;

  InitView(): void {
    const model = RoomModelManager.Instance.getModel();
    this.TableId.text = model.roomId;
    this.PrintedJoker.text = LanguageModel.getString('GAMEINFO_1PERDECK');
    this.GameId.text = '';
    this.Jokers.text = LanguageModel.getString('GAMEINFO_JOKERS');
    this.PointValue.text = model.roomData.base;
    this.Variant.text = LanguageModel.getString('GAMEINFO_VARIANT');
    this.NumberOfDecks.text = LanguageModel.getString('GAMEINFO_DECKS');
    this.Drop1.text = LanguageModel.getString('GAMEINFO_DROP1');
    this.Drop2.text = LanguageModel.getString('GAMEINFO_DROP2');
    this.Drop3.text = LanguageModel.getString('GAMEINFO_DROP3');
    slideIn(this.node, this.Panel);
  }

  onCloseClicked(): void {
    slideOut(this.node, this.Panel, () => UIHelper.Instance.removeMaskLayer(this.node));
  }
}
