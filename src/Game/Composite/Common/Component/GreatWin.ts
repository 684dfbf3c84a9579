import { Component, ease, type Label, type Node, type Seconds, tween, tweens } from '#engine';
import { countedUp, inHundredths } from '#src/Game/fromework/global/TNumber';

/** A win is great if it is at least this many times the stake. */
const GREAT = 5;
export const isGreat = (won: number, staked: number): boolean => staked > 0 && won >= GREAT * staked;

const GROWING: Seconds = 0.4;
const FADING: Seconds = 0.3;
/** The share of the time in which the amount counts up. */
const COUNTED = 0.4;

interface Win {
  /** In units; 0 for a win of somebody else, which shows only the title. */
  readonly amount: number;
  readonly title?: string;
  readonly seconds?: Seconds;
}

/** Celebrates a great win: coins rain and the amount counts up, until the time is over or the player taps. */
export class GreatWin extends Component {
  Feast!: Node;
  Sign!: Node;
  Title!: Label;
  Amount!: Label;

  override onLoad(): void {
    this.Feast.active = false;
  }

  show({ amount, title = '', seconds = 2.2 }: Win): void {
    const { Feast, Sign, Title, Amount } = this;
    Title.text = title;
    Amount.text = '';
    for (const node of [Feast, Sign, Amount.node]) tweens.stopTarget(node);
    Object.assign(Feast, { active: true, opacity: 255 });
    Sign.scale = 0;
    tween(Sign).to(GROWING, { scale: 1 }, ease.backOut).start();
    tween(Feast).delay(seconds).call(this.end).start();
    if (amount === 0) return;
    tween(Amount.node)
      .progress(COUNTED * seconds, (share) => {
        Amount.text = `+${countedUp(inHundredths(amount), share)}`;
      })
      .start();
  }

  readonly end = (): void => {
    tweens.stopTarget(this.Feast);
    tween(this.Feast).to(FADING, { opacity: 0 }).set({ active: false }).start();
  };
}
