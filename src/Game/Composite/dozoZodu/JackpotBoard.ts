import { type ArmatureDisplay, FOREVER, type Label, type Sprite, tween, tweens } from '#engine';
import { showHead } from '#src/Game/client/component/headPicture';
import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { getTimeByTimeStamp } from '#src/Game/fromework/global/TDate';
import { inHundredths } from '#src/Game/fromework/global/TNumber';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import { DozoZoduUIEvent } from './DozoZoduEvent';
import { DozoZoduModel } from './DozoZoduModel';

const HEAD = 44;
const ROLLING = 0.8;

/** Shows the pool of the jackpot, how long ago it was last won, and who got the most of it then. */
export class JackpotBoard extends Listener {
  Pool!: Label;
  Pot!: ArmatureDisplay;
  LastWon!: Label;
  Head!: Sprite;
  Name!: Label;
  Won!: Label;

  /** The amount to which the label is counting. */
  private pool = 0;
  /** The time since the last jackpot. */
  private seconds = 0;

  protected override readonly events = {
    [DozoZoduUIEvent.UI_JACKPOT_REFRESH_MONEY]: this.refresh,
    [DozoZoduUIEvent.UI_JACKPOT_REFRESH_TIME]: this.restart,
    [DozoZoduUIEvent.UI_ODDS_SHOW_WIN]: this.onResult,
  };

  override onLoad(): void {
    this.Pot.play('animation_jackpot_streamer', FOREVER);
    this.schedule(this.tick, 1);
  }

  private refresh(): void {
    const { jackpot_total_pool, bigWinnerData } = DozoZoduModel.Instance;
    const { head_url, name, win_fee } = bigWinnerData;
    showHead(this.Head, head_url, HEAD);
    this.Name.text = name;
    this.Won.text = LanguageModel.getString('FAST_WON', { cash: inHundredths(win_fee) });
    this.rollTo(jackpot_total_pool);
  }
  private rollTo(pool: number): void {
    const { pool: from, Pool, Pot } = this;
    if (pool === from) return;
    this.pool = pool;
    const money = LanguageModel.getString('MoneySymbol');
    tweens.stopTarget(Pool);
    tween(Pool)
      .progress(from ? ROLLING : 0, (share) => {
        Pool.text = money + (from + (pool - from) * share).toFixed(2);
      })
      .start();
    if (from && pool > from) {
      Pot.play('animation_jackpot_grow', 1, () => Pot.play('animation_jackpot_streamer', FOREVER));
    }
  }

  /** Called when the last card has been turned over. */
  private onResult(): void {
    if (!DozoZoduModel.Instance.isJackpot) return;
    const { Pot } = this;
    Pot.play('animation_jackpot_fall', 1, () => Pot.play('animation_jackpot_streamer', FOREVER));
    AudioHelper.Instance.playEffect(SoundPath.turnTable_award);
  }

  private restart({ detail }: BusEvent<{ startTime: number }>): void {
    this.seconds = detail?.startTime ?? 0;
    this.showTime();
  }
  private readonly tick = (): void => {
    this.seconds++;
    this.showTime();
  };
  private showTime(): void {
    this.LastWon.text = LanguageModel.getString('FAST_LAST_WON', {
      time: getTimeByTimeStamp(this.seconds),
      round: DozoZoduModel.Instance.jackpot_round,
    });
  }
}
