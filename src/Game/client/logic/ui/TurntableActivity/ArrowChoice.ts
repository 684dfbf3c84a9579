import { type Button, Component, type Label, type Node } from '#engine';

const MOST = 3;
/** The x of "START" when a count stands beside it. */
const ASIDE = -28;

/** The player chooses here how many arrows the next draw sends off. */
export class ArrowChoice extends Component {
  /** The look of the button while there are chances, and without any. */
  Start!: Node;
  StartOff!: Node;
  Titles!: Label[];
  Counts!: Label[];
  Fewer!: Button;
  More!: Button;
  /** A picture for each arrow that can be chosen. */
  Chosen!: Node[];

  show(choice: number, chances: number): void {
    this.Start.active = chances > 0;
    this.StartOff.active = chances <= 0;
    for (const title of this.Titles) title.node.x = choice > 1 ? ASIDE : 0;
    for (const count of this.Counts) count.text = choice > 1 ? `x${choice}` : '';
    this.Fewer.interactable = choice > 1;
    this.More.interactable = choice < MOST && chances > Math.max(1, choice);
    for (const [i, arrow] of this.Chosen.entries()) arrow.active = i < choice;
  }
}
