import { Component, clone, Label, type Node, type Slider } from '#engine';
import { tell } from '../global/event/EventHelper';
import { BaseEvent } from '../names';

type Changed = (value: number) => void;

/** A slider that stops at the values of a list. */
export class CurrencySlider extends Component {
  Slider!: Slider;
  /** The bar that reaches up to the slider's handle. */
  SliderProgress!: Node;
  /** Holds a label for each value, spread over its width. */
  LabelParent!: Node;
  /** The template of the labels; its child "Label" takes the text. */
  CopyLabel!: Node;
  CashLabel: Label | null = null;

  private values: readonly number[] = [];
  private index = 0;
  private onChange: Changed = () => {};

  /** Starts at the first value, and reports it. */
  updateCurrency(values: readonly number[], onChange: Changed): void {
    this.values = values;
    this.onChange = onChange;
    this.layOutLabels();
    this.stand(0);
    this.select(0);
  }

  /** The slider's handler. */
  onSliderMoved(): void {
    const { progress } = this.Slider;
    this.SliderProgress.width = this.Slider.node.width * progress;
    // half-way belongs to the lower value
    const nearest = Math.ceil(progress / this.step - 0.5);
    const index = this.within(nearest);
    if (index !== this.index) this.select(index);
  }

  /** The handler of the minus and plus buttons, with a signed number of steps. */
  onSliderBtnClicked(_sender: unknown, steps: string): void {
    const index = this.within(this.index + Number.parseInt(steps, 10));
    if (index === this.index) return;
    this.stand(index);
    this.select(index);
  }

  override onEnable(): void {
    for (const name of ['touch-end', 'touch-cancel']) this.Slider.node.on(name, this.snap, this);
  }
  override onDisable(): void {
    for (const name of ['touch-end', 'touch-cancel']) this.Slider.node.off(name, this.snap, this);
  }

  /** How far apart two values are on the slider. */
  private get step(): number {
    return 1 / Math.max(1, this.values.length - 1);
  }
  private within(index: number): number {
    return Math.max(0, Math.min(this.values.length - 1, index));
  }

  private snap(): void {
    this.onSliderMoved();
    this.stand(this.index);
  }
  private stand(index: number): void {
    this.Slider.progress = index * this.step;
    this.SliderProgress.width = this.Slider.node.width * this.Slider.progress;
  }

  private select(index: number): void {
    const value = this.values[index];
    if (value === undefined) return;
    this.index = index;
    if (this.CashLabel) this.CashLabel.text = value;
    this.onChange(value);
    tell(BaseEvent.CREATE_TABLE_SLIDER_UPDATE, value);
  }

  private layOutLabels(): void {
    const { LabelParent, values } = this;
    const last = values.length - 1;
    const named = [0, Math.floor(last / 2), last];
    LabelParent.destroyChildren();
    for (const [i, value] of values.entries()) {
      const copy = clone(this.CopyLabel);
      Object.assign(copy, { active: true, x: LabelParent.box.x + i * this.step * LabelParent.width, y: 0 });
      LabelParent.add(copy);
      const label = copy.child('Label');
      if (!label) continue;
      label.active = named.includes(i);
      const text = label.get(Label);
      if (text) text.text = value;
    }
  }
}
