import { after, assets, clone, Label, type Node, type Seconds } from '#engine';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { randomMinMax } from '#src/Game/fromework/global/TNumber';
import { RIVALS } from './names';
import { ShellData } from './ShellData';
import { UIController } from './UIController';

interface RankRow {
  /** The score. */
  readonly source: number;
  readonly name: string;
  readonly rank: number;
}

const LEAST = 1000;

/** The end of a game at the offline table of Ludo; closes by itself. */
export class ShellGameOver extends UIController {
  /** The first row is what the others are made of. */
  List!: Node;

  private _CurTime: Seconds = 30;
  private RankData = scores();

  protected override initClickEvent(): void {
    const click = (name: string, handler: () => void) => {
      const node = this.NodeView.get(name);
      if (node) this.addClick(node, handler);
    };
    click('BTN_CONTINUE', () => this.onClose());
    click('BTN_TO_LOBBY', () => {
      this.onClose();
      after(100, () => assets.openScene('First'));
    });
  }

  InitData(rows: readonly RankRow[]): void {
    this.RankData = rows;
    this.initUI();
  }
  protected override initUI(): void {
    const [first] = this.List.children;
    if (!first) return;
    const rows = this.RankData.map(({ name, source }) => {
      const row = clone(first);
      write(row.child('User_Name'), name);
      write(row.child('User_Source'), `+${source}`);
      return row;
    });
    this.List.destroyChildren();
    for (const row of rows) this.List.add(row);
  }

  override update(dt: Seconds): void {
    this._CurTime -= dt;
    write(this.NodeView.get('BTN_TIME'), String(Math.floor(this._CurTime)));
    if (this._CurTime < 1) this.onClose();
  }
}

/** Whoever has won. */
function scores(): readonly RankRow[] {
  const isForTwo = ShellData.getInstance().vestBagType === 1;
  // in a game for two the last one is the other player
  const [first, second, last] = RIVALS;
  const names = [LanguageModel.getString('SHELL_YOU'), last, ...(isForTwo ? [] : [first, second])];
  return names.map((name = '') => ({ name, rank: 1, source: LEAST + randomMinMax(0, isForTwo ? 99 : 9999) }));
}

function write(node: Node | null | undefined, text: string): void {
  const label = node?.get(Label);
  if (label) label.text = text;
}
