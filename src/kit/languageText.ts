import { bindings, Component, Label } from '#engine';

/** Keeps the node's label in the player's language. A text set by code stays until the language changes. */
export class LanguageText extends Component {
  override bound: readonly string[] = ['id'];
  id = '';

  override onLoad(): void {
    bindings.watch(this.path, this.show, this);
    if (!this.label?.text) this.show();
  }

  show(): void {
    if (this.label) this.label.text = bindings.text(this.path);
  }

  private get path(): string {
    return `Language.${this.id}`;
  }
  private get label(): Label | null {
    return this.node.get(Label);
  }
}
