import { Component, type Label } from '#engine';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { firstDayOf } from './periods';
import { state } from './TheCharitsModel';

/** A period that can be picked. */
export class HistoryItem extends Component {
  Period!: Label;

  onItemInitCallFunc(period: string): void {
    this.Period.text = period;
  }
  onClick(): void {
    const { text } = this.Period;
    Object.assign(state, { ChoiceDate: text, ChoiceTodayDate: firstDayOf(text) });
    tell(GameEvent.CLICK_HISTORY_ITEM, text);
  }
}
