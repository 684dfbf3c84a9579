import { bindings, type Change, Component, EditBox, Label, type Seconds } from '#engine';

const STEP: Seconds = 0.1;

/**
 * Shows a value of the store as its node's text, or several in a template like "{{0}}{{1}}", whose numbers
 * are indices of the paths. In a template, a number that grows is counted up.
 */
export class VMLabel extends Component {
  override bound: readonly string[] = ['watchPath', 'watchPathArr', 'template'];
  watchPath = '';
  watchPathArr: readonly string[] = [];
  /** If it is not given, the node's text is the template. */
  template = '';

  private templateValueArr: unknown[] = [];
  private counting: { readonly index: number; readonly value: unknown; readonly step: () => void } | null =
    null;

  override onLoad(): void {
    const { target, watchPath, watchPathArr } = this;
    if (!target) {
      console.error(`no text on "${this.node.name}"`);
      return;
    }
    this.template ||= target.text;
    this.templateValueArr = watchPathArr.map((path) => bindings.get(path));
    for (const path of watchPathArr) bindings.watch(path, this.onPartChanged, this);
    if (watchPath) bindings.watch(watchPath, this.refresh, this);
    this.refresh();
  }

  /** Counts up to the last of the values, from the one in `shown`, which is the text of such a label. */
  countUpFrom(shown: string): void {
    const index = this.templateValueArr.length - 1;
    this.countUp(index, shown.slice(moneySymbol().length), this.templateValueArr[index]);
  }

  private onPartChanged({ path, value }: Change): void {
    this.endCount();
    const index = this.watchPathArr.indexOf(path);
    if (this.countUp(index, this.templateValueArr[index], value)) return;
    this.templateValueArr[index] = value;
    this.refresh();
  }

  private countUp(index: number, from: unknown, value: unknown): boolean {
    const values = valuesBetween(from, value);
    if (!values.length) return false;
    const step = () => {
      const next = values.shift();
      if (next === undefined) this.endCount();
      else if (this.target) this.target.text = `${moneySymbol()}${next}`;
    };
    this.counting = { index, value, step };
    this.schedule(step, STEP, values.length + 1, 0);
    return true;
  }

  private endCount(): void {
    if (!this.counting) return;
    const { index, value, step } = this.counting;
    this.counting = null;
    this.unschedule(step);
    this.templateValueArr[index] = value;
    this.refresh();
  }

  private refresh(): void {
    if (!this.target) return;
    this.target.text = this.watchPath ? bindings.text(this.watchPath) : this.getReplaceText();
  }

  private getReplaceText(): string {
    return this.template.replace(/{{(\d*)}}/g, (_, index) =>
      String(this.templateValueArr[Number(index)] ?? ''),
    );
  }

  private get target(): Label | EditBox | null {
    return this.node.get(Label) ?? this.node.get(EditBox);
  }
}

/** Depends on the money mode. */
const moneySymbol = (): string => bindings.text('Language.MoneySymbol');

/** What a number shows as it counts up: five equal steps and one for the rest; none if it doesn't grow. */
function valuesBetween(from: unknown, to: unknown): number[] {
  if (!isNumber(from) || !isNumber(to)) return [];
  const unit = 10 ** Math.max(decimals(from), decimals(to));
  const start = Math.round(Number(from) * unit);
  const growth = Math.round(Number(to) * unit) - start;
  const step = Math.floor(growth / 5);
  const steps = growth > 5 ? 5 : Math.max(0, growth);
  const values = Array.from({ length: steps }, (_, i) => start + (i + 1) * step);
  if (growth > 5 && growth % 5) values.push(start + growth);
  return values.map((value) => value / unit);
}

function isNumber(value: unknown): value is number | string {
  if (typeof value === 'string') return value.trim() !== '' && Number.isFinite(Number(value));
  return Number.isFinite(value);
}

const decimals = (value: number | string) => String(value).split('.')[1]?.length ?? 0;
