import { Component } from '../component';
import type { Node } from '../node';
import { callHandlers, type Handler } from '../prefab';
import { BUTTON_FIELDS, Button } from './button';
import type { ButtonState } from './pressLook';

/**
 * A button that stays on or off, as its mark or its look shows. A tap changes it and then calls the handlers;
 * if code changes it, they aren't called.
 */
export class Toggle extends Button {
  override bound: readonly string[] = [...BUTTON_FIELDS, 'mark', 'checks', 'checked'];
  /** Shown while the toggle is checked. */
  mark: Node | null = null;
  checks: readonly Handler[] = [];

  private _checked = false;

  get checked(): boolean {
    return this._checked;
  }
  set checked(v: boolean) {
    this._checked = v;
    if (this.mark) this.mark.active = v;
    if (this.isOn) this.refreshLook();
    if (v) this.group?.uncheckOthers(this);
  }

  override onLoad(): void {
    super.onLoad();
    this.checked = this._checked;
  }

  protected override tapped(): void {
    const { group } = this;
    if (!this._checked || !group || group.allowSwitchOff) {
      this.checked = !this._checked;
      callHandlers(this.checks, this);
      if (group) callHandlers(group.checks, this);
      this.node.emit('toggle', this);
    }
    super.tapped();
  }

  protected override get resting(): ButtonState {
    return this._checked ? 'checked' : super.resting;
  }

  private get group(): ToggleGroup | null {
    return this.node.parent?.get(ToggleGroup) ?? null;
  }
}

/** Of the toggles on its children, at most one is checked. */
export class ToggleGroup extends Component {
  override bound: readonly string[] = ['allowSwitchOff', 'checks'];
  /** Whether a tap on the checked toggle leaves none checked. */
  allowSwitchOff = false;
  /** Called with the tapped toggle. */
  checks: readonly Handler[] = [];

  get toggles(): Toggle[] {
    return this.node.children.flatMap((child) => child.get(Toggle) ?? []);
  }
  get checked(): Toggle | null {
    return this.toggles.find((t) => t.checked) ?? null;
  }

  /** @internal */
  uncheckOthers(checked: Toggle): void {
    for (const toggle of this.toggles) if (toggle !== checked && toggle.checked) toggle.checked = false;
  }
}
