import { Component, ease, type Label, type Node, type Seconds, tween, tweens } from '#engine';
import { countedUp, inHundredths } from '#src/Game/fromework/global/TNumber';
import { MoneyType } from '../global/enum/game/Game';
import { holdPanels, releasePanels } from '../global/openInTurn';
import { LanguageModel } from '../model/LanguageModel';
import { coinAni } from './coinAni';

/** What a deal has brought the player, and the balance after it. */
export interface Win {
  readonly amount: number;
  readonly balance: number;
  readonly currency: number | undefined;
}

const GROWTH: Seconds = 0.4;
/** When the amount counts up, and when the balance does. */
const COUNTS: readonly (readonly [from: Seconds, until: Seconds])[] = [
  [0.2, 1.2],
  [1.8, 2.6],
];
const COINS_FLY: Seconds = 1.1;
/** The scale of the flying coins. */
const [SMALLEST, LARGEST] = [0.45, 0.9];
export const CELEBRATION: Seconds = 3;

/** Celebrates a deal that the player has won. */
export class RoundWin extends Component {
  Prize!: Node;
  Amount!: Label;
  /** The signs beside the amount. Only that of the room's currency is shown. */
  Rupee!: Node;
  Coin!: Node;
  /** The balance, on a purse that covers the table's own. Only one of the two labels shows. */
  Money!: Label;
  Practice!: Label;
  /** Where the coins fly to. */
  Purse!: Node;
  /** Where they come from. */
  Glow!: Node;

  private win: Win = { amount: 0, balance: 0, currency: undefined };
  private passed: Seconds = 0;
  private done = (): void => {};

  get isRunning(): boolean {
    return this.node.active;
  }
  get left(): Seconds {
    return this.isRunning ? CELEBRATION - this.passed : 0;
  }

  celebrate(win: Win, done: () => void): void {
    const isPractice = win.currency === MoneyType.PRACTICE;
    Object.assign(this, { win, done, passed: 0 });
    this.node.active = true;
    this.Rupee.active = win.currency === MoneyType.CASH;
    this.Coin.active = !this.Rupee.active;
    this.Money.node.active = !isPractice;
    this.Practice.node.active = isPractice;
    this.count();
    tweens.stopTarget(this.Prize);
    this.Prize.scale = 0.3;
    tween(this.Prize).to(GROWTH, { scale: 1 }, ease.backOut).start();
    this.scheduleOnce(this.letCoinsFly, COINS_FLY);
  }

  /** Called when the time is up, by a tap, or when the next deal is near. */
  end(): void {
    if (!this.isRunning) return;
    this.stop();
    this.done();
  }
  stop(): void {
    this.unschedule(this.letCoinsFly);
    this.node.child('CoinFlight')?.destroy();
    this.node.active = false;
  }

  override onEnable(): void {
    holdPanels();
  }
  override onDisable(): void {
    releasePanels();
  }
  override update(dt: Seconds): void {
    this.passed += dt;
    this.count();
    if (this.passed >= CELEBRATION) this.end();
  }

  private count(): void {
    const { amount, balance } = this.win;
    const [won = 0, added = 0] = COUNTS.map(([from, until]) =>
      Math.min(1, Math.max(0, (this.passed - from) / (until - from))),
    ).map((share) => countedUp(amount, share));
    this.Amount.text = `+${won}`;
    const money = inHundredths(balance - amount + added);
    this.Money.text = LanguageModel.getString('COMMON_RUPEE') + money;
    this.Practice.text = money;
  }

  private readonly letCoinsFly = (): void => {
    const coin = this.Rupee.active ? this.Rupee : this.Coin;
    coinAni(coin, this.Glow, this.node, undefined, LARGEST, SMALLEST, undefined, this.Purse);
  };
}
