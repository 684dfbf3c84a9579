import { type Milliseconds, ports, type Seconds } from '#engine';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { user } from '#src/Game/client/model/user';
import { forget, single } from '#src/Game/fromework/global/single';
import { AllUserData, OptData, ResetData, RoomData, type UserData } from './TeenPattiStruct';

/** The Teen Patti room in which the player sits, as the service has told it. */
export class TeenPattiModel {
  static get Instance(): TeenPattiModel {
    return single(TeenPattiModel);
  }
  /** The next room begins with empty records. */
  static clear(): void {
    forget(TeenPattiModel.Instance);
  }

  private told: Seconds = 0;
  /** The phone's clock when `told` was set. */
  private heard: Milliseconds = 0;
  readonly roomData = new RoomData();
  readonly allUserData = new AllUserData();
  readonly optData = new OptData();
  readonly resetData = new ResetData();

  /** The name of the game, as the player reads it. */
  get title(): string {
    return LanguageModel.getString(this.roomData.hasJokers ? 'TP_JOKER_RULES' : 'TP_RULES');
  }

  /** null: the player has no seat. */
  getPlayerData(): UserData | null {
    return this.allUserData.getUserData(user.uid);
  }

  /** It is the player's turn. */
  checkOptUser(): boolean {
    const { order, curr } = this.optData;
    return order?.[curr ?? -1] === user.uid;
  }

  /** The service's clock at its last message. */
  get sTime(): Seconds {
    return this.told;
  }
  set sTime(time: Seconds) {
    this.told = time;
    this.heard = ports().now();
  }

  /** The time left of the turn: never more than the service said, even if the phone's clock is set back. */
  getCountDown(): Seconds {
    const since = Math.max(0, ports().now() - this.heard) / 1000;
    return Math.max(0, Math.ceil((this.optData.dl ?? 0) - this.told - since));
  }
}
