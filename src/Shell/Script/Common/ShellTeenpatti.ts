import type { Label, Node, Toggle } from '#engine';
import { checkCompare } from '#src/Game/client/teenpatti/model/TeenPattiCheckTools';
import { ShellBetTable } from './ShellBetTable';
import { PLAYER } from './ShellSeat';
import { ShellTWPlayer, TWPlayerState } from './ShellTWPlayer';
import * as dealer from './TestTool_Alpha';

const BOOT = 0.01;
/** After this many rounds, all players who are still in show their cards. */
const LAPS = 5;

/** A hand of Teen Patti against the computer. */
export class ShellTeenpatti extends ShellBetTable<ShellTWPlayer> {
  SeeButton!: Node;
  /** The choice between the stake and twice as much. */
  SubButton!: Toggle;
  AddButton!: Toggle;
  selfPourScore!: Label;

  protected readonly scene = 'Teenpatti';
  protected readonly seatType = ShellTWPlayer;
  protected readonly handSize = 3;
  protected readonly decimals = 2;

  /** What a player bets without having seen their cards. */
  private _curScore = BOOT;
  private _roundCount = 0;

  protected seat(player: ShellTWPlayer): void {
    player.sendCallback = () => this.onActed(player);
    player.updateLogic(TWPlayerState.init);
    this.sendPourScore(player, BOOT);
  }
  protected begin(): void {
    this.SeeButton.active = true;
    const [first] = this._playOrder;
    for (const player of this._players) {
      player.updateLogic(player.tick === first ? TWPlayerState.run : TWPlayerState.idle);
    }
    if (first === PLAYER) this.sendSelf();
  }

  // ---- the player

  clickSeencard(): void {
    if (this.isOver) return;
    this.SeeButton.active = false;
    this.self?.sendSeed();
    this.showStake();
  }
  clickSeenSub(): void {
    this.choose(false);
  }
  clickSeenAdd(): void {
    this.choose(true);
  }

  clickPour(): void {
    const player = this.acting;
    if (!player) return;
    this._curScore = rounded(this._curScore * (this.AddButton.checked ? 2 : 1));
    this.sendPourScore(player);
    this.pass(player, TWPlayerState.idle);
  }

  clickPacked(): void {
    const player = this.acting;
    if (!player) return;
    this.SeeButton.active = false;
    player.sendPacked(true);
    this.pass(player, TWPlayerState.discard);
  }

  /** Compares hands with the previous player still in. The loser is out; with equal hands, the player is. */
  clickShow(): void {
    const player = this.acting;
    const opponent = this.after(PLAYER, isWaiting, -1);
    if (!player || !opponent) return;
    this.sendPourScore(player);
    const hasWon = checkCompare(player.hand, opponent.hand);
    if (this.live.length === 2) {
      for (const seat of [player, opponent]) seat.openCards();
      this.finish(hasWon ? player : opponent);
      return;
    }
    const loser = hasWon ? opponent : player;
    if (!hasWon) {
      this.SeeButton.active = false;
      opponent.openCards();
    }
    loser.sendPacked(true);
    loser.updateLogic(TWPlayerState.discard);
    this.pass(player, hasWon ? TWPlayerState.idle : TWPlayerState.discard);
  }

  private pass(player: ShellTWPlayer, state: TWPlayerState): void {
    this.BottomNode.active = false;
    player.updateLogic(state);
    this.playNextPl(player);
  }

  private choose(isDouble: boolean): void {
    const { AddButton, SubButton } = this;
    for (const [button, isChosen] of [
      [AddButton, isDouble],
      [SubButton, !isDouble],
    ] as const)
      Object.assign(button, { checked: isChosen, interactable: !isChosen });
    this.showStake();
  }
  private showStake(): void {
    const factor = (this.self?.factor ?? 1) * (this.AddButton.checked ? 2 : 1);
    this.selfPourScore.text = rounded(this._curScore * factor);
  }

  // ---- turns

  private get self(): ShellTWPlayer | undefined {
    return this._players[PLAYER];
  }
  /** The player, while it is their turn. */
  private get acting(): ShellTWPlayer | undefined {
    return !this.isOver && this.self?.state === TWPlayerState.run ? this.self : undefined;
  }
  protected override finish(winner: ShellTWPlayer | undefined): void {
    this.SeeButton.active = false;
    super.finish(winner);
  }

  private get live(): ShellTWPlayer[] {
    return this._players.filter(({ isLive }) => isLive);
  }

  sendSelf(): void {
    this.BottomNode.active = true;
    this.showStake();
  }

  /** Puts an amount into the pot: by default the stake, doubled for players who have seen their cards. */
  sendPourScore(player: ShellTWPlayer, amount = rounded(this._curScore * player.factor)): void {
    this.flyToPot(player, amount);
    player.sendScore(amount);
  }

  /** Called when a computer player has made a move. */
  private onActed(player: ShellTWPlayer): void {
    if (this.isOver) return;
    const isIn = player.state === TWPlayerState.pour;
    const left = this._players.filter((seat) => seat.isLive || (isIn && seat === player));
    if (left.length < 2) {
      this.finish(left[0]);
      return;
    }
    if (isIn) this.sendPourScore(player);
    this.scheduleOnce(() => this.playNextPl(player), 1);
  }

  playNextPl(player: ShellTWPlayer): void {
    const next = this.after(player.tick, isWaiting);
    if (this.isOver || !next) return;
    if (!player.isPlayer && player.isLive && dealer.getSeed()) player.sendSeed();
    if (this._playOrder.indexOf(next.tick) <= this._playOrder.indexOf(player.tick)) {
      this._roundCount++;
      this.choose(false);
    }
    if (this._roundCount >= LAPS) {
      this.showdown();
      return;
    }
    next.updateLogic(TWPlayerState.run);
    if (next.isPlayer) this.sendSelf();
  }

  /** Compares the hands of all who are still in. Of equal hands, the later one wins. */
  private showdown(): void {
    const shown = this._playOrder.flatMap((tick) => this._players[tick] ?? []).filter(isWaiting);
    for (const player of shown) player.openCards();
    this.finish(shown.reduce((best, player) => (checkCompare(best.hand, player.hand) ? best : player)));
  }
}

const isWaiting = ({ state }: ShellTWPlayer): boolean => state === TWPlayerState.idle;
const rounded = (amount: number): number => Math.round(amount * 100) / 100;
