import { after, assets, clone, Label, type Node, type Seconds } from '#engine';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { randomMinMax } from '#src/Game/fromework/global/TNumber';
import { RIVALS } from './names';
import { ShellData } from './ShellData';
import { UIController } from './UIController';

export interface RankRow {
  /** The score. */
  readonly source: number;
  readonly name: string;
  /** 1 is the winner. */
  readonly rank: number;
}

const LEAST = 1000;
/** What only the winner's row shows. */
const WINNERS = ['WinnerIcon', 'WIN'];

/** The end of a game at the offline table of Ludo; closes by itself. */
export class ShellGameOver extends UIController {
  /** The list of players. Its first row is the model for all others. */
  List!: Node;

  private _CurTime: Seconds = 30;
  private RankData = ranking();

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
    const rows = this.RankData.map(({ name, source, rank }) => {
      const row = clone(first);
      write(row.child('User_Name'), name);
      write(row.child('User_Source'), `+${source}`);
      for (const part of WINNERS) Object.assign(row.child(part) ?? {}, { active: rank === 1 });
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

/** Made-up scores, beginning with the winner's seat. */
export function ranking(winner = 0): readonly RankRow[] {
  const isForTwo = ShellData.getInstance().vestBagType === 1;
  const names = [LanguageModel.getString('SHELL_YOU'), ...RIVALS];
  // in a game for two, the opponent has the last seat
  const others = (isForTwo ? [0, 3] : [0, 1, 2, 3]).filter((seat) => seat !== winner);
  const scores = [winner, ...others].map(() => LEAST + randomMinMax(0, isForTwo ? 99 : 9999));
  scores.sort((a, b) => b - a);
  return [winner, ...others].map((seat, i) => ({
    name: names[seat] ?? '',
    rank: i + 1,
    source: scores[i] ?? LEAST,
  }));
}

function write(node: Node | null | undefined, text: string): void {
  const label = node?.get(Label);
  if (label) label.text = text;
}
