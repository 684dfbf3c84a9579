import { after, assets, Component, type Node, Prefab } from '#engine';
import { callingNamed } from '#src/Game/client/global/calling';
import { GOAL } from '#src/Game/Ludo/moves';
import { AssetsManager } from './AssetsManager';
import { ShellData } from './ShellData';
import type { Roll } from './ShellDiceAni';
import { ShellEventMgr } from './ShellEventMgr';
import { ranking } from './ShellGameOver';
import { RoomState } from './ShellGlobal';
import type { ShellLudoMenu } from './ShellLudoMenu';
import type { ShellPlayer } from './ShellPlayer';
import type { ShellWaitDice } from './ShellWaitDice';

const PLAYER = 0;
const SEATS = 4;
/** Seconds between two turns. */
const PAUSE = 1.5;

/** Ludo against three computer players, without a service and without money. */
export class ShellGameLayer extends Component {
  /** By seat: the players with their tokens, and the panels with their heads. */
  players!: readonly ShellPlayer[];
  userBg!: readonly Node[];
  board!: ShellWaitDice;
  menu!: ShellLudoMenu;
  /** The layer for windows over the table. */
  rootNode!: Node;

  /** The seat whose token was the first at its goal. */
  private winner: number | undefined;

  override onLoad(): void {
    this.menu.initMenu();
  }
  override start(): void {
    if (ShellData.getInstance().vestBagType !== 0)
      for (const seat of [1, 2]) this.userBg[seat]!.active = false;
    this.setState(RoomState.Start);
    const bus = ShellEventMgr.Instance;
    bus?.add_event_listenner('nextState', this, this.setState);
    bus?.add_event_listenner('travel_start', this, this.forwardStart);
    bus?.add_event_listenner('OtherPlayer', this, this.OtherPlay);
    bus?.add_event_listenner('BackHall', this, this.BackHall);
  }
  override onDestroy(): void {
    ShellEventMgr.Instance?.remove_event_listenner('nextState');
  }

  setState(state: RoomState): void {
    if (state === RoomState.Start) this.open('prefab/Shell/Cdown');
    if (state !== RoomState.GameOver) return;
    this.winner ??= this.players.find(({ _step }) => _step.includes(GOAL))?.PlayerIdx;
    this.open('prefab/Shell/gameOver', ranking(this.winner));
  }
  private open(path: string, data?: unknown): void {
    AssetsManager.getInstance().getPrefab(path, Prefab, (prefab) => {
      if (this.isValid) this.addToNode(this.rootNode, prefab, data);
    });
  }
  /** Adds nothing if the parent has a node of that name already, unless forced to. */
  addToNode(parent: Node, prefab: Prefab, data?: unknown, force = false): Node | undefined {
    const node = prefab.instantiate();
    if (!force && parent.child(node.name)) return undefined;
    parent.add(node);
    if (data !== undefined) callingNamed('InitData', data)(node);
    return node;
  }

  // ---- turns

  forwardStart([value, seat]: Roll): void {
    this.players[seat]?.forwardStart(value);
  }

  /** A computer player moves the token of its own number. */
  OtherPlay(seat: number): void {
    this.closeAll();
    const player = this.players[seat];
    if (seat === PLAYER || !player) {
      this.board.open(PLAYER);
      return;
    }
    const next = () => this.OtherPlay((seat + 1) % SEATS);
    if (player._step[seat] === GOAL) {
      next();
      return;
    }
    this.board.OtherSaiziClick(seat, () => {
      player.forwardEnd();
      player.selectPlayer(seat, () => this.scheduleOnce(next, PAUSE));
    });
  }
  /** Lets the seat after this one roll, but doesn't move its tokens. */
  setOtherPlayer(seat: number): void {
    const next = (seat + 1) % SEATS;
    this.closeAll();
    this.board.open(next);
    if (next !== PLAYER) this.board.dice[next]?.updateDice(next);
  }
  private closeAll(): void {
    for (const player of this.players) player.forwardEnd();
    this.board.open();
  }

  BackHall(): void {
    this.node.destroy();
    after(100, () => assets.openScene('First'));
  }
}
