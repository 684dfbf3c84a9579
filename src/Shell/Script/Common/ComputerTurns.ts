import type { Seconds } from '#engine';
import { placeIn } from '#src/Game/client/component/deck/Pile';
import { TurnTimer } from '#src/Game/client/component/TurnTimer';
import type { CardCode } from '#src/Game/client/global/cards';
import { OTHER_CARD_SCALE } from '#src/Game/client/global/enum/game/Const';
import { randomNumber } from '#src/Game/fromework/global/TNumber';
import type { Second } from './Second';

const FLIGHT: Seconds = 0.15;
/** How long the ring round a head would take to run out. */
const RING: Seconds = 10;
/** How often a computer player takes the open card, in percent. */
const OPEN = 25;

/** The computer players. They draw and discard at random, one after the other, and share a single hand. */
export class ComputerTurns {
  _aiCards: CardCode[] = [];
  private _curPlayerIndex = 0;
  private _otherHeadDelay: Seconds = 3;
  private timer: TurnTimer | undefined;

  constructor(private readonly table: Second) {}

  /** Begins the turn of the next computer player. */
  start(): void {
    const { table } = this;
    const ring = table.timeProgress[this._curPlayerIndex];
    if (ring) this.timer = new TurnTimer(ring);
    this.timer?.start(RING);
    this._otherHeadDelay = randomNumber(2, 5);
    table.scheduleOnce(this.aiGetCard, this._otherHeadDelay);
  }
  stop(): void {
    this.timer?.stop();
    this.table.unschedule(this.aiGetCard);
    this.table.unschedule(this.aiPopCard);
  }

  readonly aiGetCard = (): void => {
    const { table } = this;
    const card = (randomNumber(0, 100) < OPEN && table.popOpenCard()) || table.drawClosed();
    if (card) {
      this._aiCards.push(card.idx16);
      const { x, y } = placeIn(table.Table, this.head);
      card.moveCard(FLIGHT, { x, y }, OTHER_CARD_SCALE, OTHER_CARD_SCALE, () => card.node.destroy());
    }
    table.scheduleOnce(this.aiPopCard, this._otherHeadDelay);
  };

  readonly aiPopCard = (): void => {
    const { table } = this;
    this.timer?.stop();
    const [code] = this._aiCards.splice(randomNumber(0, this._aiCards.length - 1), 1);
    if (code !== undefined) {
      const card = table.createCard(code, true);
      Object.assign(card.node, placeIn(table.Table, this.head), { scale: OTHER_CARD_SCALE });
      table.pushOpenCard(card);
    }
    this._curPlayerIndex = (this._curPlayerIndex + 1) % table.OtherHeadList.length;
    if (this._curPlayerIndex > 0) this.start();
    else table.canGetCard = true;
  };

  private get head() {
    const head = this.table.OtherHeadList[this._curPlayerIndex];
    if (!head) throw new Error('nobody plays against the player');
    return head;
  }
}
