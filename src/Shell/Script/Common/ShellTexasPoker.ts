import { type Label, type Node, type Seconds, tween } from '#engine';
import type { CardFace } from '#src/Game/client/component/CardFace';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { compareSeatHands } from './handCodes';
import { ShellBetTable } from './ShellBetTable';
import { PLAYER } from './ShellSeat';
import { ShellTexasPlayer, ShellTexasPlayerState } from './ShellTexasPlayer';
import * as dealer from './TestTool_Alpha';

const { init, check, raise, fold, compare, idle, run } = ShellTexasPlayerState;

const [SMALL, BIG] = [5, 10];
/** The factor by which a raise multiplies the stake, for all who follow. */
const RAISE = 2;
const DEALER = 0;
const PILE = { x: -268, y: 4 };
/** What follows each round: the cards of the board, and when the next turn begins. */
const ROUNDS: readonly { readonly cards: readonly number[]; readonly pause: Seconds }[] = [
  { cards: [0, 1, 2], pause: 3 },
  { cards: [3], pause: 2 },
  { cards: [4], pause: 2 },
];

/** A hand of hold'em against the computer: each player acts once in a round, the dealer last. */
export class ShellTexasPoker extends ShellBetTable<ShellTexasPlayer> {
  /** The places of the board. */
  fiveCards!: readonly Node[];
  /** The texts of the buttons, which say what a call and a raise cost. */
  labCall!: Label;
  labRaise!: Label;

  protected readonly scene = 'TexasPoker';
  protected readonly seatType = ShellTexasPlayer;
  protected readonly handSize = 2;
  protected readonly decimals = 0;

  /** What a call costs. */
  private _curScore = SMALL;
  private rounds = 0;
  private _StackCard: CardFace[] = [];
  private readonly fiveStackCards: CardFace[] = [];

  override start(): void {
    super.start();
    const dealt = this.handSize * this._players.length;
    this._StackCard = Array.from({ length: ROUNDS.length + 2 }, (_, i) => {
      const card = this.createCard(dealer.getRandomValue(dealt + i) ?? 0, false);
      Object.assign(card.node, { x: PILE.x - i, y: PILE.y + i, zIndex: card.node.zIndex - i - 1 });
      return card;
    });
  }

  protected seat(player: ShellTexasPlayer): void {
    player.sendCallback = () => this.onActed(player);
    player.playTick = this._playOrder.indexOf(player.tick);
    player.updateLogic(init);
  }
  protected begin(): void {
    this._players[PLAYER]?.openCards();
    for (const player of this._players) {
      if (player.playTick === DEALER) player.sendD();
      this.sendLogic(player, player.playTick === 1 ? run : idle);
    }
  }

  // ---- the player

  clickCheck(): void {
    this.act(check);
  }
  clickRaise(): void {
    this.act(raise);
  }
  clickFold(): void {
    this.act(fold);
  }
  private act(state: ShellTexasPlayerState): void {
    const player = this._players[PLAYER];
    if (player?.state === run && !this.isOver) this.sendLogic(player, state);
  }

  // ---- turns

  sendLogic(player: ShellTexasPlayer, state: ShellTexasPlayerState): void {
    if (player.isPlayer) this.BottomNode.active = state === run;
    player.updateLogic(state);
    if (player.isPlayer && state === run) this.showPrices(player);
  }
  private showPrices(player: ShellTexasPlayer): void {
    const stake = this.stakeOf(player);
    this.labCall.text = `${LanguageModel.getString('SHELL_CALL')} ${stake}`;
    this.labRaise.text = `${LanguageModel.getString('SHELL_RAISE')} ${RAISE * stake}`;
  }

  /** The second one to act pays at least the big stake. */
  private stakeOf({ roundTick, playTick }: ShellTexasPlayer): number {
    return roundTick === 1 && playTick === 2 && this._curScore === SMALL ? BIG : this._curScore;
  }
  sendPourScore(player: ShellTexasPlayer, factor = 1): void {
    this._curScore = this.stakeOf(player) * factor;
    this.flyToPot(player, this._curScore);
    player.sendScore(this._curScore);
  }

  private onActed(player: ShellTexasPlayer): void {
    const { state } = player;
    if (state !== fold) {
      this.sendPourScore(player, state === raise ? RAISE : 1);
      this.sendLogic(player, idle);
    }
    this.scheduleOnce(() => this.playNextPl(player), 1);
  }

  playNextPl(player: ShellTexasPlayer): void {
    const next = this.after(player.tick, isWaiting);
    if (!next || (this.hasDealerLeft && this._players.filter(isWaiting).length === 1)) {
      this.finish(next);
      return;
    }
    if (!this.isLast(player)) {
      this.sendLogic(next, run);
      return;
    }
    const round = ROUNDS[this.rounds++];
    if (!round) {
      this.showdown();
      return;
    }
    for (const [i, index] of round.cards.entries()) this.playStackCard(0.5 * i, index);
    this.scheduleOnce(() => this.sendLogic(next, run), round.pause);
  }

  private get hasDealerLeft(): boolean {
    return this._players.some(({ playTick, state }) => playTick === DEALER && state === fold);
  }
  /** The dealer acts last in a round or, once the dealer has folded, the last player who is still in. */
  private isLast({ playTick }: ShellTexasPlayer): boolean {
    if (playTick === DEALER) return true;
    return (
      this.hasDealerLeft && !this._players.some((other) => isWaiting(other) && other.playTick > playTick)
    );
  }

  playStackCard(delay: Seconds, index: number): void {
    const card = this._StackCard[index];
    const place = this.fiveCards[index];
    if (!card || !place) return;
    this.fiveStackCards.push(card);
    tween(card.node)
      .delay(delay)
      .to(0.3, { x: place.x, y: place.y })
      .call(() => card.flipCard(0.3))
      .start();
  }

  /** Compares the hands of all who are still in. Of equal hands, the first one wins. */
  private showdown(): void {
    const shown = this._players.filter(isWaiting);
    for (const player of shown) this.sendLogic(player, compare);
    const isBetter = (a: ShellTexasPlayer, b: ShellTexasPlayer) =>
      compareSeatHands(a.getCards(), b.getCards(), this.fiveStackCards);
    const winner = shown.reduce((best, player) => (isBetter(best, player) ? best : player));
    this.scheduleOnce(() => this.finish(winner), 2);
  }
}

const isWaiting = ({ state }: ShellTexasPlayer): boolean => state === idle;
