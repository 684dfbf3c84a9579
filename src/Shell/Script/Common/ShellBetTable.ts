import { clone, Label, type Node, type Prefab, type Seconds, tween } from '#engine';
import { CardFace } from '#src/Game/client/component/CardFace';
import type { CardCode } from '#src/Game/client/global/cards';
import { CARD_ZINDEX } from '#src/Game/client/global/enum/game/Const';
import { randomNumber } from '#src/Game/fromework/global/TNumber';
import { PLAYER, type ShellSeat } from './ShellSeat';
import { ShellTable } from './ShellTable';
import * as dealer from './TestTool_Alpha';

const SCALE = 0.5;
const PAUSE: Seconds = 1.5;
const STEP: Seconds = 0.25;
/** The latest place in the list at which a table's names begin: enough for all seats follow it. */
const LAST_OFFSET = 42;

/** One hand at a betting table: the seats, the deal, the pot and the end. Nobody is paid the pot. */
export abstract class ShellBetTable<Seat extends ShellSeat<number>> extends ShellTable {
  Card_Alpha!: Prefab;
  xCard!: Node;
  /** The seats, the player's first. */
  OtherHeadList!: readonly Node[];
  /** The buttons for the player's own turn. */
  BottomNode!: Node;
  /** The pot. */
  nodeScore!: Label;
  /** A chip. Copies of it fly into the pot. */
  pourScore!: Node;

  protected _players: readonly Seat[] = [];
  /** The seats in the order in which they act. */
  protected _playOrder: readonly number[] = [];
  protected isOver = false;
  private pot = 0;

  protected abstract readonly seatType: abstract new () => Seat;
  /** How many cards a hand has. */
  protected abstract readonly handSize: number;
  protected abstract readonly decimals: number;
  protected abstract seat(player: Seat, offset: number): void;
  protected abstract begin(): void;

  override start(): void {
    this.BottomNode.active = false;
    dealer.reset('Teenpatti');
    dealer.getWild();
    this._players = this.OtherHeadList.map((node, tick) => {
      const player = node.get(this.seatType);
      if (!player) throw new Error(`nobody can sit on "${node.name}"`);
      player.tick = tick;
      return player;
    });
    this._playOrder = dealer.getFirst(this._players.length);
    const offset = randomNumber(0, LAST_OFFSET);
    for (const player of this._players) {
      player.setName(offset);
      for (let slot = 0; slot < this.handSize; slot++) {
        const card = this.createCard(dealer.getRandomValue(player.tick * this.handSize + slot) ?? 0, false);
        card.node.zIndex -= player.getCardPos(slot).depth;
        card.node.active = false;
        player.pushCard(card);
      }
      this.seat(player, offset);
    }
    this.scheduleOnce(this.playDealerCard, PAUSE);
  }

  // ---- cards

  createCard(code: CardCode, open: boolean): CardFace {
    const node = this.Card_Alpha.instantiate();
    const face = node.get(CardFace);
    if (!face) throw new Error('the prefab of the cards has no face');
    this.xCard.add(Object.assign(node, { scale: SCALE }), CARD_ZINDEX);
    face.init(code, open);
    return face;
  }

  /** Deals the cards round the table, one at a time. */
  readonly playDealerCard = (): void => {
    const order = this._playOrder.flatMap((tick) => this._players[tick] ?? []);
    let count = 0;
    for (let slot = 0; slot < this.handSize; slot++) {
      for (const player of order) {
        const card = player.getCards()[slot];
        if (!card) continue;
        const { x, y, angle, scale } = player.getCardPos(slot);
        card.node.active = true;
        tween(card.node)
          .delay(STEP * ++count)
          .to(0.2, { x, y, angle, scaleX: SCALE * scale, scaleY: SCALE * scale })
          .start();
      }
    }
    this.scheduleOnce(() => this.begin(), STEP * count + 0.2);
  };

  // ---- turns and the pot

  /** The first seat after this one that waits for a turn. */
  protected after(tick: number, waits: (player: Seat) => boolean, step = 1): Seat | undefined {
    const count = this._players.length;
    for (let i = 1; i <= count; i++) {
      const player = this._players[(tick + step * i + count * i) % count];
      if (player && waits(player)) return player;
    }
    return undefined;
  }

  protected flyToPot(from: Seat, amount: number): void {
    const chip = clone(this.pourScore);
    const label = chip.getBelow(Label);
    if (label) label.text = amount;
    const { x, y } = from.node;
    this.xCard.add(Object.assign(chip, { x, y, scale: 0, active: true }), 2 * CARD_ZINDEX);
    const { x: potX, y: potY } = this.xCard.toLocal(this.nodeScore.node.toWorld());
    const land = () => {
      this.pot += amount;
      this.nodeScore.text = this.pot.toFixed(this.decimals);
    };
    tween(chip)
      .to(0.1, { scale: 1 })
      .to(0.5, { x: potX - 120, y: potY })
      .call(land)
      .delay(0.1)
      .call(() => chip.destroy())
      .start();
  }

  protected finish(winner: Seat | undefined): void {
    this.isOver = true;
    this.BottomNode.active = false;
    if (winner) winner.WinLight.active = true;
    const hasWon = winner?.tick === PLAYER;
    this.showResult(hasWon, hasWon ? 'SHELL_YOU_WIN' : 'SHELL_LOST');
  }
}
