import type { Point, Rect } from '#engine';
import { Chip } from '#src/Game/client/component/Chip';
import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { sub } from '#src/Game/fromework/global/TFloat';
import { randomFloat, randomMinMax } from '#src/Game/fromework/global/TNumber';
import { TP_Effect_Follow } from '../../../component/TP_Effect_Follow';
import { BLIND } from '../../../model/states';
import type { TeenPattiUI } from '../TeenPattiUI';
import { FOLLOW } from './HandEffects';
import { OWN, TAKEN } from './layout';

const CHIP = { width: 47, height: 43 };
/** The oval over which chips spread; `x` and `up` are powers of the squared distance. */
const SPREAD = { y: -20, reach: 500, x: 0.5, up: 0.41 };
const TRIES = 30;

/** The chips on the table, and where they fly. */
export class Pot {
  constructor(private readonly ui: TeenPattiUI) {}

  /** A random place for a chip on the table, clear of the amount, the hands and the heads. */
  getChipPosition(): Point {
    const { Bonus } = this.ui;
    const taken = [...TAKEN, Bonus];
    let at = toss();
    for (let tries = 0; tries < TRIES && taken.some((area) => isOver(area, at)); tries++) at = toss();
    return beside(Bonus, at);
  }

  /** The chips of a stake fly from its seat to the table. */
  playChip(seat: number, amount: number, done: () => void = () => {}): void {
    const { ui } = this;
    const head = ui.seats.head(seat)?.node;
    if (!head) return;
    ui.playAudio(SoundPath.common_chip);
    const values = Chip.division(amount);
    if (values.length === 0) done();
    for (const [i, value] of values.entries()) {
      const isLast = i === values.length - 1;
      this.lay(value, head)?.throw(this.getChipPosition(), isLast ? done : undefined);
    }
  }

  /** Lays out the stakes that the room remembers, without a flight. */
  reconnectChip(): void {
    const { ui } = this;
    ui.ChipLayer.clear();
    const stakes = Object.values(ui.logic.model.roomData.wager_history).flat();
    for (const value of stakes.flatMap(Chip.division)) this.lay(value, this.getChipPosition());
  }

  /** Shows a stake, with a sign over its seat if it is a raise. */
  playWager(seat: number, amount: number, min_fee: number, tp_state: number): void {
    const { ui } = this;
    if (!ui.seats.head(seat)) return;
    ui.refreshBonus();
    ui.refreshWallet();
    this.playChip(seat, amount);
    if (amount <= min_fee) return;
    ui.effects.add(FOLLOW, TP_Effect_Follow, (effect) => {
      effect.setAnimationPos(ui.effects.getEffectWorldPos(seat));
      effect.showWagerAnimation(tp_state === BLIND);
    });
  }

  /** Asking for a show costs a stake too. The room sends only the new pot, so the stake is the difference. */
  playRise(seat: number): void {
    const { ui } = this;
    const before = Number(ui.BonusLabel.text);
    ui.refreshBonus();
    ui.refreshWallet();
    const amount = sub(ui.logic.model.optData.bonus ?? 0, before);
    if (amount > 0) this.playChip(seat, amount);
  }

  /** All chips fly to the first winner. */
  playWinAnimation(seats: readonly number[], amounts: readonly number[]): void {
    const { ui } = this;
    const layer = ui.ChipLayer;
    const { x = 0, y = 0 } = ui.seats.head(seats[0] ?? -1)?.node ?? {};
    ui.playAudio(SoundPath.common_chip_collect);
    for (const node of layer.pieces) node.get(Chip)?.throw({ x, y }, () => layer.free(node));
    for (const [i, seat] of seats.entries()) {
      if (seat === OWN) {
        ui.effects.playGetMoney(amounts[i] ?? 0);
        ui.refreshWallet();
      }
      ui.seats.head(seat)?.playWinAnimation();
    }
  }

  private lay(value: number, at: Point): Chip | null {
    const chip = this.ui.ChipLayer.lay(at).get(Chip);
    chip?.init(value);
    return chip;
  }
}

function toss(): Point {
  const angle = randomFloat(0, 2 * Math.PI);
  const far = randomMinMax(0, SPREAD.reach ** 2);
  return { x: Math.cos(angle) * far ** SPREAD.x, y: SPREAD.y + Math.sin(angle) * far ** SPREAD.up };
}

/** Puts a chip that would cover the box below it instead, on the nearer side. */
function beside(box: Rect, at: Point): Point {
  if (!isOver(box, at)) return at;
  const { x, y, width, height } = box;
  const side = at.x > x ? 1 : -1;
  return { x: x + side * (width / 2 + CHIP.width), y: y - (height / 2 + CHIP.height) };
}

/** Whether a chip there would touch the box; `x` and `y` are the box's middle. */
const isOver = ({ x, y, width, height }: Rect, at: Point): boolean =>
  Math.abs(at.x - x) < (width + CHIP.width) / 2 && Math.abs(at.y - y) < (height + CHIP.height) / 2;
