import { ports } from '#engine';
import { say } from '#src/Game/client/global/say';
import { type Events, hear, hearNoMore } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import * as Platform from '#src/Game/platform/Platform';
import { GlobalValue } from '#src/Game/Script/global/GlobalValue';
import { GameConfig } from '#src/GameConfig';
import { LobbyEvent, PlatformEvent } from '../../../global/enum/game/Event';
import { MoneyType } from '../../../global/enum/game/Game';
import { PopHelper } from '../../../global/PopHelper';
import { restartGame } from '../../../global/restartGame';
import { toNumber, toRecord } from '../../../model/common/record';
import { LanguageModel } from '../../../model/LanguageModel';
import { LobbyModel } from '../../../model/LobbyModel';
import { UpdateModel } from '../../../model/UpdateModel';
import { UserModel } from '../../../model/UserModel';
import { toAmounts, updateUser, user } from '../../../model/user';

/** What a player gets for a watched advert, an update or a day's login. */
export class LobbyRewards {
  private readonly events: Events = {
    [PlatformEvent.PLATFORM_ADMOB]: this.onAdvertPlayed,
    [LobbyEvent.LOBBY_ADVERT_REWARD]: this.onAdvertReward,
  };

  /** It listens as long as the lobby lives. */
  onLoad(): void {
    hear(this, this.events);
  }
  onDestroy(): void {
    hearNoMore(this);
  }

  /** `code` is 0 if the player has watched the advert, and 2 if there was none. */
  private onAdvertPlayed({ detail }: BusEvent<{ code: number }>): void {
    if (!GameConfig.ShowAdMob) return;
    const code = detail?.code;
    if (code === 0) LobbyModel.Instance.sendAdvertReward();
    if (code === 2) say('ADCERTISE_FAILED_TIPS');
  }
  private onAdvertReward({ detail }: BusEvent): void {
    const { currency, reward } = toRecord(detail);
    showReward({ [toNumber(currency)]: toNumber(reward) }, 'ADVERT_REWARD_TITLE');
  }
  onAdvertClicked(): void {
    if (!Platform.isNative()) LobbyModel.Instance.sendAdvertReward();
  }

  onUpdateReward(answer: unknown): void {
    const { result, reward, msg } = toRecord(answer);
    if (result) showReward(toAmounts(reward), 'GENG_CHENGGONG');
    else PopHelper.Instance.showTips(String(msg ?? ''));
  }
  /** If an update was put off, the app restarts and installs it without asking. */
  onUpdateClicked(): void {
    if (!UpdateModel.Instance.isJumpHotUpdate) {
      UserModel.Instance.sendUpdateReward();
      return;
    }
    ports().store.set('isUpdateInLobby', 'true');
    restartGame();
  }

  /** Shows what a day's first login has brought in gold mode. */
  checkGoldLoginReward(): void {
    if (GlobalValue.getInstance().isCashGame || !user.daily_reward[MoneyType.GOLD]) return;
    PopHelper.Instance.showReward(user.daily_reward, undefined, 'Login Reward');
    updateUser({ daily_reward: {} });
  }
}

function showReward(amounts: Readonly<Record<string, number>>, heading: string): void {
  PopHelper.Instance.showReward(amounts, undefined, LanguageModel.getString(heading));
}
