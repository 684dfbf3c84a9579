import { type Button, Component, type Seconds, tween } from '#engine';
import { type LudoToken, makeRoom } from '#src/Game/Ludo/LudoToken';
import { canMove, GOAL, walk, YARD } from '#src/Game/Ludo/moves';
import { placeOf } from './ludoPaths';
import { ShellData } from './ShellData';
import { ShellEventMgr } from './ShellEventMgr';
import { PlayerState, RoomState } from './ShellGlobal';

const HOP: Seconds = 0.2;
/** The time between two hops. */
const PAUSE: Seconds = 0.2;
const EXIT: Seconds = 0.35;
/** The priority of a token that moves: above the other tokens of its seat. */
const ABOVE = 2_000_000;

/** The four tokens of a seat at the offline table of Ludo. */
export class ShellPlayer extends Component {
  /** The seat; 0 is the player's. */
  PlayerIdx = -1;
  tokens!: readonly LudoToken[];
  /** The tokens of all seats. */
  allTokens!: readonly LudoToken[];

  /** How far each token has come. */
  readonly _step = [YARD, YARD, YARD, YARD];
  /** How far the next move goes. */
  forwardStep: number | undefined;
  /** Whether a token that the player has chosen is on its way. */
  isMoving = false;

  get _state(): readonly PlayerState[] {
    return this._step.map((step) =>
      step === YARD ? PlayerState.Start : step === GOAL ? PlayerState.End : PlayerState.Way,
    );
  }

  override start(): void {
    this.forwardEnd();
  }

  /** Marks the tokens that can be moved by this roll. */
  forwardStart(value: number): void {
    const movable = this._step.map((step) => canMove(step, value));
    const isAny = movable.includes(true);
    this.forwardStep = isAny ? value : 0;
    for (const [i, token] of this.tokens.entries()) token.mark(movable[i] === true);
    ShellEventMgr.Instance?.dispatch_event('nextState', isAny ? RoomState.Forward : RoomState.Wait);
  }
  forwardEnd(): void {
    for (const token of this.tokens) token.mark(false);
  }

  /** Moves the token that the player has chosen; then it is the others' turn. */
  onTokenClicked(_: Button, token: string): void {
    this.forwardEnd();
    this.isMoving = true;
    this.selectPlayer(Number(token), () => {
      this.isMoving = false;
      const isForTwo = ShellData.getInstance().vestBagType === 1;
      ShellEventMgr.Instance?.dispatch_event('OtherPlayer', isForTwo ? 3 : 1);
    });
  }

  /** Moves a token. Out of the yard it hops once, whatever was rolled; at the goal it turns back. */
  selectPlayer(number: number, done: () => void): void {
    const token = this.tokens[number];
    if (!token) return;
    const from = this._step[number] ?? YARD;
    const isExit = from === YARD;
    const way = walk(from, isExit ? 1 : (this.forwardStep ?? 0));
    const left = { x: token.node.x, y: token.node.y };
    token.rest();
    token.priority = ABOVE;
    const hops = tween(token.node);
    for (const [hop, step] of way.entries()) {
      if (hop > 0) hops.delay(PAUSE);
      token.hop(hops, isExit ? EXIT : HOP, placeOf(this.PlayerIdx, step));
      if (hop === 0) hops.call(() => makeRoom(this.allTokens, left));
    }
    hops
      .call(() => {
        this._step[number] = way.at(-1) ?? from;
        token.priority = 0;
        makeRoom(this.allTokens, token.node);
        this.nextStep();
        done();
      })
      .start();
  }

  nextStep(): void {
    if (this._step.includes(GOAL)) ShellEventMgr.Instance?.dispatch_event('nextState', RoomState.GameOver);
  }
}
