import {
  assets,
  type Button,
  Component,
  clone,
  ease,
  Label,
  type Node,
  ports,
  type Seconds,
  Sprite,
  type SpriteFrame,
  tween,
} from '#engine';
import { GameConfig } from '#src/GameConfig';
import { judge, newStrip, type Strip } from './slotReels';

const START = 5000;
const PRICE = 10;
const FLIGHT: Seconds = 0.8;
const CELL = 180;
/** The reels' places before a spin and after it; the one in the middle runs down. */
const [FROM, TO] = [270, 8730];
const UP = [1, -1, 1];

/** The slot machine, played for points of its own. */
export class ShellSlot extends Component {
  spinButton!: Button;
  bars!: readonly Node[];
  /** The model for all cells of the reels. */
  Cell!: Node;
  playerScore!: Label;
  /** The pictures of the reels, by their number. */
  icons: readonly SpriteFrame[] = [];
  /** One for each line, from the top. */
  fades!: readonly Node[];

  private playerScoreValue = START;
  private numArray: readonly Strip[] = [];
  private nodeMaps: Node[] = [];
  private isInit = true;

  override start(): void {
    this.loadConfig();
    this.updatePlayerScore();
    this.initIcons();
  }
  onBackClick(): void {
    assets.openScene('First');
  }
  onSpinClick(): void {
    this.setSpinButtonEnable(false);
    this.showSpinResult();
  }

  // ---- the balance

  loadConfig(): void {
    const stored = Number.parseInt(ports().store.get(KEY) ?? '', 10);
    if (Number.isNaN(stored)) this.saveConfig();
    else this.playerScoreValue = stored;
  }
  saveConfig(): void {
    ports().store.set(KEY, String(this.playerScoreValue));
  }
  updatePlayerScore(): void {
    this.playerScore.text = this.playerScoreValue;
  }

  // ---- a spin

  setSpinButtonEnable(on: boolean): void {
    this.spinButton.interactable = on;
  }

  initIcons(): void {
    for (const cell of this.nodeMaps.splice(0)) cell.destroy();
    this.numArray = this.bars.map(newStrip);
    for (const [reel, bar] of this.bars.entries()) {
      const up = UP[reel] ?? 1;
      for (const [place, icon] of (this.numArray[reel] ?? []).entries()) {
        const cell = Object.assign(clone(this.Cell), { y: -up * CELL * (place + 0.5), active: true });
        const picture = cell.getBelow(Sprite);
        if (picture) picture.frame = this.icons[icon] ?? null;
        bar.add(cell);
        this.nodeMaps.push(cell);
      }
      bar.y = up * FROM;
    }
  }

  showSpinResult(): void {
    if (!this.isInit) this.initIcons();
    this.isInit = false;
    this.costScore();
    this.showSpinAnimte();
  }

  /** Takes the price of a spin, even from a player without points. */
  costScore(): void {
    this.win(-PRICE);
    this.updatePlayerScore();
  }

  showSpinAnimte(): void {
    for (const [reel, bar] of this.bars.entries()) {
      tween(bar)
        .to(4, { y: (UP[reel] ?? 1) * TO }, ease.quartOut)
        .start();
    }
    this.scheduleOnce(this.showRewardGold, 4.5);
  }

  readonly showRewardGold = (): void => {
    const lines = judge(this.numArray);
    for (const [i, value] of lines.entries()) if (value > 0) flash(this.fades[i]!);
    const won = PRICE * lines.reduce((sum, value) => sum + value, 0);
    if (won === 0) {
      this.scheduleOnce(this.finish, 0.5);
      return;
    }
    this.scheduleOnce(() => {
      this.win(won);
      this.showFlyScore(won);
    }, 2);
  };

  /** Lets what was won fly from the middle to the balance, which includes it from then on. */
  showFlyScore(won: number): void {
    const { node } = this.playerScore;
    const flying = clone(node);
    const label = flying.get(Label);
    if (label) label.text = won;
    this.node.add(Object.assign(flying, { x: 0, y: 0 }));
    tween(flying)
      .to(FLIGHT, this.node.toLocal(node.toWorld()))
      .call(() => {
        flying.destroy();
        this.updatePlayerScore();
        this.scheduleOnce(this.finish, 0.5);
      })
      .start();
  }

  private win(points: number): void {
    this.playerScoreValue += points;
    this.saveConfig();
  }
  private readonly finish = (): void => this.setSpinButtonEnable(true);
}
const KEY = `playerScoreValue${GameConfig.Channel}`;

function flash(fade: Node): void {
  // a tween stands still on a node that is off
  Object.assign(fade, { active: true, opacity: 0 });
  const pulse = tween(fade).to(0.3, { opacity: 255 }).to(0.3, { opacity: 90 });
  tween(fade).repeat(3, pulse).to(0.3, { opacity: 0 }).set({ active: false }).start();
}
