import { app, type Seconds } from '#engine';
import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { Listener } from '#src/Game/fromework/component/Listener';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { randomFloat } from '#src/Game/fromework/global/TNumber';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import { PLAYER_INDEX_OTHERS, PLAYER_INDEX_SELF } from '../Utils/CompositeConst';
import { type BetOrder, ChipGeneratorEvent, CompositeGameEvent } from '../Utils/CompositeEvent';
import type { BetRecord } from '../Utils/CompositeStruct';
import { CompositeUtil } from '../Utils/CompositeUtil';

/** The time between two chips of the same value that one member stakes. */
const APART: Seconds = 0.2;
/** The chips of a batch are thrown at random moments within this time. */
const SPREAD: Seconds = 1;

/** Turns bets into coins that the seats throw. */
export class GeneratorManager extends Listener {
  protected override readonly events = {
    [GameEvent.S2C_AB_BET]: this.onBet,
    [GameEvent.S2C_AB_BET_BATCH]: this.onBetBatch,
    // the coins of these bets are laid out by `ChipManagerGold`
    [CompositeGameEvent.GAME_RECONNECT]: () => this.unscheduleAll(),
  };

  override onLoad(): void {
    app.add('hidden', this.unscheduleAll, this);
  }

  private onBet({ detail }: BusEvent<{ bet_batch_data: readonly BetRecord[]; uid: unknown }>): void {
    if (!detail) return;
    const seat = CompositeUtil.getGeneratorIndex(detail.uid);
    const apart = seat === PLAYER_INDEX_SELF && CompositeUtil.Game.game.chipsTogether ? 0 : APART;
    for (const { area, chip, count } of chipsIn(detail.bet_batch_data)) {
      for (let n = 0; n < count; n++) this.order(seat, area, chip, 1, n * apart);
    }
  }
  private onBetBatch({ detail = [] }: BusEvent<readonly BetRecord[]>): void {
    for (const { area, chip, count } of chipsIn(detail)) {
      this.order(PLAYER_INDEX_OTHERS, area, chip, count, randomFloat(0, SPREAD));
    }
  }

  private order(index: number, area: number, chip: number, count: number, delay: Seconds): void {
    const { coinage, landingOn, roomOn } = CompositeUtil.Game.game;
    const pieces = Array.from({ length: count }, () => coinage.staked(chip)).flat();
    const betData = pieces
      .slice(0, roomOn(area))
      .map((value) => ({ value, dest: landingOn(area), index: area }));
    const order: BetOrder = { index, betData };
    const leave = () => {
      AudioHelper.Instance.playEffect(SoundPath.common_chip);
      tell(ChipGeneratorEvent.GENERATOR_BET, order);
    };
    if (delay > 0) this.scheduleOnce(leave, delay);
    else leave();
  }
}

/** The staked chips by area and value, in units. `count` is at most what the area has room for. */
function chipsIn(records: readonly BetRecord[]) {
  const { roomOn } = CompositeUtil.Game.game;
  return records.flatMap(({ chips }, area) =>
    chips.map(([chip, count]) => ({ area, chip, count: Math.min(count, roomOn(area)) })),
  );
}
