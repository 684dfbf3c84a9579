import { app, type Node, type Point, type Seconds } from '#engine';
import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import type { Flights } from '#src/Game/fromework/component/Flights';
import { Listener } from '#src/Game/fromework/component/Listener';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { randomFloat } from '#src/Game/fromework/global/TNumber';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import { sendBack, throwCoin } from '../Component/coinFlights';
import type { BettingGame } from '../Utils/BettingGame';
import { PLAYER_INDEX_OTHERS, PLAYER_INDEX_SELF } from '../Utils/CompositeConst';
import {
  type AddedChip,
  ChipGeneratorEvent,
  CompositeGameEvent,
  OddsEvent,
  UserEvent,
  type WinRecord,
} from '../Utils/CompositeEvent';
import type { CompositeModel } from '../Utils/CompositeModel';
import { Phase } from '../Utils/CompositeStruct';
import { CompositeUtil } from '../Utils/CompositeUtil';

// How long each step of a settlement takes.
const TO_BANKER_FIRST: Seconds = 1.2;
const TO_AREAS: Seconds = 1;
const TO_SEATS: Seconds = 0.5;
/** How long a whole settlement takes. */
export const ChipTime: Seconds = TO_BANKER_FIRST + TO_AREAS + TO_SEATS;

/** The z-index of coins on their way to the banker, above those that lie on the areas. */
const ABOVE = 99;

/**
 * The coins on the areas. When a round is over, the lost ones fly to the banker, he adds coins to the areas
 * that have won, and these fly to the winners. Then the seats show what they have won.
 */
export class ChipManagerGold extends Listener {
  Chips!: Flights;
  /** Where the banker's coins come from and go to. */
  Banker!: Node;

  /** The coins on each area, the oldest first. */
  private readonly areas = new Map<number, AddedChip[]>();
  private isSettling = false;
  /** The number of the latest round that was seen here. */
  private round: number | null = null;

  protected override readonly events = {
    [CompositeGameEvent.GAME_RECONNECT]: this.refreshChips,
    [ChipGeneratorEvent.GENERATOR_ADDCHIP]: this.onAddChip,
    [OddsEvent.ODDS_RECYCLING]: this.onRecycling,
    [GameEvent.S2C_RESET]: this.onReset,
    [GameEvent.S2C_AB_DEAL]: this.onDeal,
  };

  private get game(): BettingGame {
    return CompositeUtil.Game.game;
  }
  private get model(): CompositeModel<unknown> {
    return CompositeUtil.Game.Model;
  }
  private get banker(): Point {
    return this.Chips.node.toLocal(this.Banker.toWorld());
  }

  override onLoad(): void {
    app.add('hidden', this.stop, this);
  }

  countOn(area: number): number {
    return this.areas.get(area)?.length ?? 0;
  }

  // ---- coins that lie there

  /** Where too many coins lie, the oldest one is removed. */
  private onAddChip({ detail: chip }: BusEvent<AddedChip>): void {
    if (!chip) return;
    const lying = this.keep(chip);
    const oldest = lying.length > this.game.roomOn(chip.index) ? lying.shift() : undefined;
    if (oldest) this.Chips.free(oldest.node);
  }
  private keep(chip: AddedChip): AddedChip[] {
    const lying = this.areas.get(chip.index) ?? [];
    this.areas.set(chip.index, lying);
    lying.push(chip);
    return lying;
  }
  private clear(): void {
    this.areas.clear();
    this.Chips.clear();
  }

  /** After an entry: lays out the coins of all stakes so far, without letting them fly. */
  private refreshChips(): void {
    const { model, game } = this;
    const { state, round } = model.roomData;
    this.stop();
    if (isOpen(state)) model.isSettled = false;
    // another round: the wins that are known belong to an earlier one
    else if (round !== this.round) model.isSettled = state !== Phase.RESULT;
    // the same round, but it is too late for the coins to fly
    else if (state !== Phase.RESULT && !model.isSettled) this.showWins();
    this.round = round;
    if ((state !== Phase.BETTING && state !== Phase.RESULT) || model.isSettled) return;
    for (const [area, { chips }] of model.roomBetRecord.entries()) {
      const pieces = chips.flatMap(([chip, count]) =>
        Array.from({ length: Math.min(count, game.roomOn(area)) }, () => game.coinage.staked(chip)),
      );
      for (const value of pieces.flat().slice(0, game.roomOn(area))) {
        const node = this.lay(game.landingOn(area));
        node.angle = randomFloat(0, 360);
        this.keep({ index: area, node, value });
      }
    }
  }
  private lay(at: Point): Node {
    return Object.assign(this.Chips.lay(at), { zIndex: 0 });
  }

  // ---- the settlement

  /** Starts the settlement. It may be asked for repeatedly, and too early: each round is settled once. */
  private onRecycling(): void {
    const { roomData, hasResult, isSettled } = this.model;
    if (this.isSettling || isSettled || roomData.state !== Phase.RESULT || !hasResult) return;
    this.isSettling = true;
    this.collectLost();
    tell(OddsEvent.ODDS_HIDE_WIN);
    this.scheduleOnce(this.payOut, TO_BANKER_FIRST);
  }

  private collectLost(): void {
    const won = new Set(this.winners);
    const lost = [...this.areas].filter(([area]) => !won.has(area));
    const { banker } = this;
    for (const [area, chips] of lost) {
      for (const { node } of chips) {
        node.zIndex = ABOVE;
        sendBack(this.Chips, node, banker);
      }
      this.areas.delete(area);
    }
    if (lost.some(([, chips]) => chips.length > 0))
      AudioHelper.Instance.playEffect(SoundPath.tp_chip_collect);
  }

  private readonly payOut = (): void => {
    const { model, game, banker } = this;
    const owed = model.getCompensationCash();
    let count = 0;
    for (const area of this.winners) {
      const rate = model.getOddsRate(area);
      const pieces = game.coinage.paid(this.countOn(area), rate, owed.get(area) ?? 0);
      for (const value of pieces.slice(0, game.roomOn(area))) {
        const node = this.lay(banker);
        throwCoin(this.Chips, node, game.landingOn(area));
        this.keep({ index: area, node, value });
        count++;
      }
    }
    if (count > 0) AudioHelper.Instance.playEffect(SoundPath.tp_chip_collect);
    this.scheduleOnce(this.harvest, TO_AREAS);
  };

  private readonly harvest = (): void => {
    const { model, game, areas } = this;
    if ([...areas.values()].some((chips) => chips.length > 0))
      AudioHelper.Instance.playEffect(SoundPath.tp_chip_collect);
    for (const { uid } of model.allUserData) {
      const head = game.headOf(CompositeUtil.getGeneratorIndex(uid));
      for (const [area, amount] of model.getWinFee(uid)) {
        const lying = areas.get(area) ?? [];
        const taken = game.coinage.taken(
          amount,
          model.getOddsRate(area),
          lying.map(({ value }) => value),
        );
        const chips = new Set(taken.map((index) => lying[index]));
        for (const chip of chips) if (chip) sendBack(this.Chips, chip.node, head);
        areas.set(
          area,
          lying.filter((chip) => !chips.has(chip)),
        );
      }
    }
    const others = game.headOf(PLAYER_INDEX_OTHERS);
    for (const { node } of [...areas.values()].flat()) sendBack(this.Chips, node, others);
    this.scheduleOnce(this.showWins, TO_SEATS);
  };

  private readonly showWins = (): void => {
    const { model } = this;
    this.isSettling = false;
    model.isSettled = true;
    this.clear();
    if (!model.declearData) return;
    const { user_data, other } = model.declearData;
    for (const [uid, { win_fee, total_fee, vip_discount_amount }] of user_data) {
      if (!win_fee) continue;
      const index = CompositeUtil.getGeneratorIndex(uid);
      // the member may have made a deposit since
      const total = model.getUserData(uid)?.total_fee ?? total_fee;
      tellWin({ index, money: win_fee, total, vip_discount_amount });
      if (index === PLAYER_INDEX_SELF)
        AudioHelper.Instance.playEffect(this.game.fanfare ?? SoundPath.common_win);
    }
    if (other.win_fee) tellWin({ index: PLAYER_INDEX_OTHERS, money: other.win_fee, total: 0 });
  };

  /** The areas that have won, each once. */
  private get winners(): number[] {
    const { model } = this;
    return [...new Set(model.win_options.map((option) => model.areaOf(option)))];
  }

  /** A player who came back too late to see the coins fly is still shown what they brought. */
  private onReset(): void {
    if (!this.model.isSettled) this.showWins();
    this.stop();
    this.round = this.model.roomData.round;
  }
  private onDeal(): void {
    this.stop();
    this.round = this.model.roomData.round;
    this.model.isSettled = false;
  }
  /** Clears the table. A settlement that this breaks off starts over with the next `ODDS_RECYCLING`. */
  private stop(): void {
    this.isSettling = false;
    this.unscheduleAll();
    this.clear();
  }
}

/** The round has no result yet. */
const isOpen = (state: number): boolean => state === Phase.DEALT || state === Phase.BETTING;

const tellWin = (win: WinRecord): void => tell(UserEvent.USER_WIN_MONEY, win);
