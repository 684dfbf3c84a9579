import { beforeEach, expect, it, vi } from 'vitest';
import { Button, Component, handler, Label, loop, node, Slider, script, touches } from '#engine';
import { advance, show, tap, useHeadless } from '#src/headless/testing';
import { EventHelper } from '../global/event/EventHelper';
import type { BusEvent } from '../global/event/EventWorker';
import { ConfigHelper } from '../helper/ConfigHelper';
import { BundleLoading } from './BundleLoading';
import { ButtonBlock } from './ButtonBlock';
import { CurrencySlider } from './CurrencySlider';
import { Listener } from './Listener';
import { LongTouchComponent } from './LongTouchComponent';
import { NodeColor } from './NodeColor';

beforeEach(() => void useHeadless());

it('a listener hears the application and the service only while it is active', () => {
  class Screen extends Listener {
    readonly heard: unknown[] = [];
    protected override readonly events = { E: this.note, F: () => this.heard.push('F') };
    protected override readonly messages = { M: this.note };
    private note({ name, detail }: BusEvent): void {
      this.heard.push(name, detail);
    }
  }
  const { Global, Net } = EventHelper.Instance;
  const screen = node('screen').attach(Screen);
  const say = () => {
    for (const name of ['E', 'F', 'M']) Global.emit(name, 'app');
    for (const name of ['E', 'M']) Net.emit(name, 'service');
    return screen.heard.splice(0);
  };
  show(screen.node);
  const all = ['E', 'app', 'F', 'M', 'service'];
  expect(say()).toEqual(all);
  screen.node.active = false;
  expect(say()).toEqual([]);
  screen.node.active = true;
  expect(say()).toEqual(all);
  screen.node.destroy();
  expect(say()).toEqual([]);
});

it('ButtonBlock makes a button ignore further taps for a while', () => {
  const button = node('button', { width: 100, height: 50 }).attach(Button);
  button.node.attach(ButtonBlock, { BlockTime: 1 });
  show(button.node);
  const tapped = vi.fn();
  button.node.on('click', tapped);
  for (const wait of [0.9, 0.2, 0]) {
    tap(button.node);
    advance(wait);
  }
  expect(tapped).toHaveBeenCalledTimes(2);
  button.node.destroy();
  expect(loop.timerCount).toBe(0);
});

it('BundleLoading follows the time, not the download', () => {
  const label = node('txt').attach(Label);
  const spinner = node('zhuan');
  const root = node('downTip', {}, label, spinner);
  script(root, BundleLoading, { label });
  show(root);
  const texts = [0.75, 0.7, 1].map((seconds) => {
    advance(seconds);
    return label.text;
  });
  expect(texts).toEqual(['50%', '96%', '99%']);
  expect(spinner.angle % 360).not.toBe(0);
});

it('LongTouchComponent goes on calling until the finger is gone', () => {
  class Counter extends Component {
    count = 0;
    add() {
      this.count++;
    }
  }
  const counter = node('plus', { width: 50, height: 50 }).attach(Counter);
  counter.node.attach(LongTouchComponent, { longTouchEvents: [handler(counter, 'add')] });
  show(counter.node);
  const at = counter.node.toWorld();
  touches.begin(at);
  expect(counter.count).toBe(1);
  advance(0.55);
  expect(counter.count).toBe(6);
  touches.end(at);
  advance(1);
  expect(counter.count).toBe(6);
});

it.each([
  ['BG', 0x590909],
  ['NONE', 0xffffff],
  ['', 0xffffff],
])('NodeColor takes the colour of "%s"', (ColorPath, color) => {
  vi.spyOn(ConfigHelper.Instance, 'getValue').mockImplementation((_, key) =>
    key === 'BG' ? '#590909' : null,
  );
  const painted = node('node').attach(NodeColor, { ColorPath });
  show(painted.node);
  advance(0.1);
  expect(painted.node.color).toBe(color);
});

function currencySlider() {
  const [SliderProgress, LabelParent] = [node('done'), node('labels', { width: 400, anchorX: 0 })];
  const CopyLabel = node('copy', { active: false }, node('Label').attach(Label));
  const slider = node('slider', { width: 400, height: 20 }).attach(Slider);
  const CashLabel = node('cash').attach(Label);
  const root = node('root', {}, slider, SliderProgress, LabelParent, CopyLabel, CashLabel);
  const made = script(root, CurrencySlider, {
    Slider: slider,
    SliderProgress,
    LabelParent,
    CopyLabel,
    CashLabel,
  });
  show(root);
  const chosen: number[] = [];
  made.updateCurrency([1, 5, 10, 50, 100], (value) => chosen.push(value));
  return { made, slider, chosen, LabelParent, SliderProgress, CashLabel };
}

it('CurrencySlider stops at the nearest value', () => {
  const { made, slider, chosen, SliderProgress, CashLabel } = currencySlider();
  const told: unknown[] = [];
  EventHelper.Instance.Global.bind('CREATE_TABLE_SLIDER_UPDATE', ({ detail }) => told.push(detail));
  const results = [0.37, 0.38, 1].map((progress) => {
    slider.progress = progress;
    made.onSliderMoved();
    return chosen.at(-1);
  });
  expect([results, chosen, told]).toEqual([
    [5, 10, 100],
    [1, 5, 10, 100],
    [5, 10, 100],
  ]);
  slider.progress = 0.6;
  slider.node.emit('touch-end');
  expect([slider.progress, SliderProgress.width, CashLabel.text]).toEqual([0.5, 200, '10']);
});

it('CurrencySlider goes by steps between its ends, with a label at both and in the middle', () => {
  const { made, slider, chosen, LabelParent } = currencySlider();
  for (const steps of ['-1', '+1', '9', '1']) made.onSliderBtnClicked(null, steps);
  expect([chosen, slider.progress]).toEqual([[1, 5, 100], 1]);
  const labels = LabelParent.children.map((c) => [c.x, c.child('Label')?.active, c.getBelow(Label)?.text]);
  expect(labels).toEqual([
    [0, true, '1'],
    [100, false, '5'],
    [200, true, '10'],
    [300, false, '50'],
    [400, true, '100'],
  ]);
  chosen.length = 0;
  made.updateCurrency([], (value) => chosen.push(value));
  made.onSliderMoved();
  made.updateCurrency([7], (value) => chosen.push(value));
  slider.progress = 1;
  made.onSliderMoved();
  expect(chosen).toEqual([7]);
});
