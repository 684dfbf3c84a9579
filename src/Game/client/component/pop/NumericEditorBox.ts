import {
  Component,
  Entry,
  type Label,
  type Node,
  type Seconds,
  type Step,
  touches,
  tween,
  tweens,
  view,
} from '#engine';
import { GameUIEvent } from '#src/Game/client/global/enum/game/Event';
import { setFontColor } from '#src/Game/client/global/enum/game/UIUtils';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import type { NumericLabel } from '../NumericLabel';

const SLIDE: Seconds = 0.2;
/** After a tap that only closes the keypad, further taps are ignored for this long. */
const REST: Seconds = 0.5;

/** The keypad: writes every key into the field for which it is open. Between two fields it is hidden. */
export class NumericEditorBox extends Component {
  /** All that shows while the keypad is open. */
  PANEL!: Node;
  /** Lies under the keypad, and stops taps on what is below. */
  Shield!: Node;
  /** The keys. The node's origin is its left edge. */
  EDITOR!: Node;
  TEXT_LABEL!: Label;
  PLACEHOLDER_LABEL!: Label;
  /** Keys of the colour table. */
  Color_Text_Key = '';
  Color_Placeholder_Key = '';
  Color_Editor_Key = '';

  private field: NumericLabel | undefined;
  /** The field for which the keypad was open before its last rest. */
  private rested: NumericLabel | undefined;
  /** No key was pressed yet: the first digit replaces the old number, unless the field is full. */
  private isFresh = false;

  override onLoad(): void {
    setFontColor(this.TEXT_LABEL.node, this.Color_Text_Key);
    setFontColor(this.PLACEHOLDER_LABEL.node, this.Color_Placeholder_Key);
    setFontColor(this.EDITOR, this.Color_Editor_Key);
  }

  show(field: NumericLabel | undefined): void {
    if (!field) return;
    tell(GameUIEvent.NUMBER_EDITBOX_INPUT_START, this);
    Entry.keys.add('tab', this.onTab, this);
    this.field = field;
    this.isFresh = true;
    this.PLACEHOLDER_LABEL.text = field.PLACEHOLDER_LABEL.text;
    this.TEXT_LABEL.text = field.string;
    this.showText(field.string !== '');
    this.PANEL.active = true;
    const { outside, open } = placesFor(field, this.EDITOR);
    this.EDITOR.x = outside;
    this.slide(open);
  }

  /** Closes the keypad. The field keeps the number as it stands. */
  hide(): void {
    const { field } = this;
    if (!field) return;
    this.field = undefined;
    Entry.keys.removeTarget(this);
    field.TEXT_LABEL.text = this.TEXT_LABEL.text;
    field.hideEditor();
    this.slide(placesFor(field, this.EDITOR).outside, () => {
      this.TEXT_LABEL.text = '';
      this.showText(false);
      this.PANEL.active = false;
    });
  }

  private onTab(step: Step): void {
    const { field } = this;
    this.hide();
    this.PANEL.active = false;
    field?.tapBeside(step);
  }

  onBesideClicked(): void {
    const { field } = this;
    if (!field) return;
    this.hide();
    if (field.passesTap) {
      this.PANEL.active = false;
      touches.repeat();
    } else this.rest(field);
  }

  onClick(_sender: unknown, key: string): void {
    const { field } = this;
    if (!field) return;
    const isDigit = /^\d$/.test(key);
    if (isDigit && this.TEXT_LABEL.text.length >= field.maxLength) return;
    this.showText(true);
    if (isDigit) this.TEXT_LABEL.text = (this.isFresh ? '' : this.TEXT_LABEL.text) + key;
    else if (key === 'Delete') this.TEXT_LABEL.text = this.TEXT_LABEL.text.slice(0, -1);
    this.isFresh = false;
    field.TEXT_LABEL.text = this.TEXT_LABEL.text;
    tell(GameUIEvent.NUMBER_EDITBOX_INPUT_CHANGE, this);
    if (key !== 'OK') return;
    this.hide();
    if (!field.passesTap) this.rest(field);
  }

  private rest(field: NumericLabel): void {
    this.rested = field;
    this.Shield.active = true;
    this.scheduleOnce(this.endRest, REST);
  }
  private readonly endRest = (): void => {
    this.Shield.active = false;
  };
  /** A tap on the shield begins the rest again, unless the field lets taps through by now. */
  onShieldClicked(): void {
    const { rested } = this;
    if (!rested) return;
    if (rested.passesTap) {
      this.endRest();
      touches.repeat();
    } else this.rest(rested);
  }

  private showText(shown: boolean): void {
    this.TEXT_LABEL.node.active = shown;
    this.PLACEHOLDER_LABEL.node.active = !shown;
  }

  private slide(x: number, done = () => {}): void {
    tweens.stopTarget(this.EDITOR);
    tween(this.EDITOR).to(SLIDE, { x }).call(done).start();
  }
}

/** x of the keys while they are out of sight, and while the keypad is open. */
function placesFor({ LeftSide }: NumericLabel, { width }: Node): { outside: number; open: number } {
  const edge = view.width / 2;
  return LeftSide
    ? { outside: -(edge + width), open: -edge }
    : { outside: edge + width / 2, open: edge - width };
}
