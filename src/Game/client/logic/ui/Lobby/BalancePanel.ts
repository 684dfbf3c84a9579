import { type Seconds, tween } from '#engine';
import type { LobbyView } from './LobbyView';

const SLIDE: Seconds = 0.1;
const WAY = 20;

/** The panel below the purse that shows what the balance is made of. */
export class BalancePanel {
  constructor(private readonly view: LobbyView) {}

  onCashClicked(): void {
    const { CardDropView, CardDropPanel } = this.view;
    if (CardDropView.active) return;
    CardDropView.active = true;
    const { y } = CardDropPanel;
    Object.assign(CardDropPanel, { y: y + WAY, opacity: 0 });
    tween(CardDropPanel).to(SLIDE, { y, opacity: 255 }).start();
  }

  onCashDropCloseClicked(): void {
    const { CardDropView, CardDropPanel } = this.view;
    const hide = () => void (CardDropView.active = false);
    tween(CardDropPanel).to(SLIDE, { opacity: 0 }).call(hide).start();
  }
}
