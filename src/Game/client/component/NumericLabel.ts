import { callHandlers, Entry, type Handler, type Label } from '#engine';
import { GameUIEvent } from '#src/Game/client/global/enum/game/Event';
import { setFontColor } from '#src/Game/client/global/enum/game/UIUtils';
import { tell } from '#src/Game/fromework/global/event/EventHelper';

/** A field for digits, which the keypad types. */
export class NumericLabel extends Entry {
  TEXT_LABEL!: Label;
  PLACEHOLDER_LABEL!: Label;
  /** The keypad comes from the left edge. */
  LeftSide = false;
  /** Keys of the colour table. */
  Color_Text_Key = '';
  Color_Placeholder_Key = '';
  maxLength = 10;
  /** The tap that closes the keypad also presses what it hits. Off where a button nearby costs money. */
  passesTap = false;
  /** Called when the player has finished. */
  InputEnd: readonly Handler[] = [];
  /** The keypad is open for it. */
  private isOpen = false;

  override onLoad(): void {
    setFontColor(this.TEXT_LABEL.node, this.Color_Text_Key);
    setFontColor(this.PLACEHOLDER_LABEL.node, this.Color_Placeholder_Key);
    this.refresh();
  }

  get string(): string {
    return this.TEXT_LABEL.text;
  }
  set string(text: string | number) {
    this.TEXT_LABEL.text = text;
    this.refresh();
  }

  showEditor(): void {
    this.isOpen = true;
    this.refresh();
    tell(GameUIEvent.SHOW_NUMBER_EDITBOX, this);
  }

  hideEditor(): void {
    this.isOpen = false;
    this.refresh();
    callHandlers(this.InputEnd, this);
  }

  private refresh(): void {
    const isTaken = this.isOpen || this.string !== '';
    this.TEXT_LABEL.node.active = isTaken;
    this.PLACEHOLDER_LABEL.node.active = !isTaken;
  }
}
