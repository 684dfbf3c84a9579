import { type Seconds, tween, tweens } from '#engine';
import { placeIn } from '#src/Game/client/component/deck/Pile';
import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import type { Card_tp } from '../../../component/Card_tp';
import type { TeenPattiUI } from '../TeenPattiUI';
import { handAt } from './layout';

/** Between the boots and the cards. */
const PAUSE: Seconds = 0.5;
const SLIDE: Seconds = 0.3;
const ASIDE = -50;
/** Between two cards that leave the pack, and how long each flies. */
const BEAT: Seconds = 0.1;
const FLIGHT: Seconds = 0.2;
const SMALL = 0.3;
const CARDS = 3;
const BELOW_CARDS = -130;

/** Everybody puts in the boot, then the dealer comes and hands out the cards. */
export class Dealing {
  /** Cards are flying, or lie on the table before the first turn. */
  isPlay = false;
  private next = (): void => {};

  constructor(private readonly ui: TeenPattiUI) {}

  playDealerAnimation(seats: readonly number[], done?: () => void): void {
    const { ui } = this;
    const { base = 0 } = ui.logic.model.roomData;
    const deal = () => {
      ui.refreshBonus();
      ui.refreshWallet();
      this.next = () => this.playDealerCard(seats, done);
      ui.scheduleOnce(this.next, PAUSE);
    };
    for (const seat of seats) ui.pot.playChip(seat, base, seat === seats.at(-1) ? deal : undefined);
  }

  playDealerCard(seats: readonly number[], done: () => void = () => {}): void {
    const { ui } = this;
    const { Dealer } = ui;
    const cards = [...Array(CARDS).keys()].flatMap((i) =>
      seats.flatMap((seat) => {
        const card = ui.seats.getCardsByIndex(seat)[i];
        return card ? [{ card, seat, i }] : [];
      }),
    );
    Object.assign(Dealer, { active: true, opacity: 0, x: ASIDE });
    const deal = tween(Dealer).to(SLIDE, { opacity: 255, x: 0 });
    for (const { card, seat, i } of cards) deal.delay(BEAT).call(() => this.fly(card, seat, i));
    deal
      .delay(FLIGHT)
      .to(SLIDE, { opacity: 0, x: ASIDE })
      .call(() => {
        Dealer.active = false;
        this.isPlay = false;
        done();
      })
      .start();
  }

  /** Stops the dealer: no further card flies. */
  stop(): void {
    this.ui.unschedule(this.next);
    tweens.stopTarget(this.ui.Dealer);
    this.ui.Dealer.active = false;
    this.isPlay = false;
  }

  private fly(card: Card_tp, seat: number, i: number): void {
    const { ui } = this;
    const { node } = card;
    const place = handAt(seat)[i];
    const head = ui.seats.head(seat);
    if (!place || !node.parent) return;
    this.isPlay = true;
    if (head) head.State.y = BELOW_CARDS;
    card.open = false;
    Object.assign(node, placeIn(node.parent, ui.Dealer), { active: true, scale: SMALL, angle: 0 });
    const { x, y, angle, scale } = place;
    ui.DealerFigure.play(i % 2 ? 'right' : 'left');
    tween(node)
      .to(FLIGHT, { x, y, angle, scaleX: scale, scaleY: scale })
      .call(() => ui.playAudio(SoundPath.common_discard))
      .start();
  }
}
