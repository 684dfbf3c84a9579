import { Component, callHandlersWith, type Handler } from '#engine';

/** Sits on the root of a row, and tells the row's scripts about its data and whether it is in sight. */
export class ListViewItem extends Component {
  override bound: readonly string[] = [
    'onInitItemEvents',
    'onEnterScorllViewEvents',
    'onExitScorllViewEvents',
  ];
  /** Called with the row's data and its index. */
  onInitItemEvents: readonly Handler[] = [];
  onEnterScorllViewEvents: readonly Handler[] = [];
  onExitScorllViewEvents: readonly Handler[] = [];

  private showing = false;

  /** Whether the row was in sight when its list last looked. */
  get isShowing(): boolean {
    return this.showing;
  }
  set isShowing(v: boolean) {
    if (v === this.showing) return;
    this.showing = v;
    if (v) this.OnEnterListView();
    else this.OnExitListView();
  }

  OnInitItem(data: unknown, index: number): void {
    callHandlersWith(this.onInitItemEvents, data, index);
  }
  OnEnterListView(): void {
    callHandlersWith(this.onEnterScorllViewEvents);
  }
  OnExitListView(): void {
    callHandlersWith(this.onExitScorllViewEvents);
  }
}

/** The script of a row. The optional methods are called when the row comes into sight, and when it leaves. */
interface RowScript extends Component {
  onItemInitCallFunc(data: never, index: number): void;
  onItemEnterCallFunc?(): void;
  onItemExitCallFunc?(): void;
}

/** Makes a script's node the row of a list: `asRow(script(listRow('plain', …), MailItem, { … }))`. */
export function asRow<T extends RowScript>(component: T): T {
  const calls = (method: keyof RowScript) => (method in component ? [{ component, method, text: '' }] : []);
  component.node.attach(ListViewItem, {
    onInitItemEvents: calls('onItemInitCallFunc'),
    onEnterScorllViewEvents: calls('onItemEnterCallFunc'),
    onExitScorllViewEvents: calls('onItemExitCallFunc'),
  });
  return component;
}
