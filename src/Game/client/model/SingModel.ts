import type { Seconds } from '#engine';
import { single } from '#src/Game/fromework/global/single';
import * as Platform from '#src/Game/platform/Platform';
import { tell } from '../../fromework/global/event/EventHelper';
import { SignEvent } from '../global/enum/game/Event';
import { RedDotKey } from '../global/enum/game/Game';
import { Common } from './CommonModel';
import { toNumber, toRecord, toRecords } from './common/record';
import { showRedDot } from './RedDotModel';
import { account, ask, moveMoney, type Reply } from './wallet/service';

const [DUE, COLLECTED] = [1, 2];

/** The daily sign-in: a row of days, each with a reward. */
export class SingModel {
  static get Instance(): SingModel {
    return single(SingModel);
  }

  /** The time until the next reward when the service last answered. */
  current_time: Seconds = 0;
  signDatas: readonly Common.SignData[] = [];
  /** The service has sent the days, or refused to. */
  isAnswered = false;

  /** The day whose reward can be collected, or -1. */
  getSigninDay(): number {
    return this.signDatas.findIndex(isDue);
  }

  sendGetUserSigned(): void {
    const announce = (code?: number) => {
      this.isAnswered = true;
      tell(SignEvent.SIGN_GET_USER_SIGNED, code);
    };
    const take = ({ data }: Reply) => {
      this.takeDays(toRecord(data));
      announce(1);
    };
    ask('getUserSigned', account(), take, announce);
  }
  /** Collects the reward that is due. */
  sendUserSigned(answered: (done: boolean) => void): void {
    const index = this.getSigninDay();
    const day = this.signDatas[index];
    moveMoney('userSigned', account(), ({ kind }) => {
      const isDone = kind === 'done';
      if (isDone && day) {
        day.is_signed = COLLECTED;
        noteDay(index + 1);
      }
      answered(isDone);
    });
  }

  private takeDays({ current_time, list }: Readonly<Record<string, unknown>>): void {
    this.current_time = toNumber(current_time);
    this.signDatas = toRecords(list, Common.SignData);
    showRedDot(RedDotKey.SignIn, this.signDatas.filter(isDue).length);
  }
}

const isDue = ({ is_signed }: Common.SignData): boolean => is_signed === DUE;

function noteDay(day: number): void {
  const event = `Signin_day_${day}`;
  Platform.logEvent(event);
  Platform.fbNewLogger(event);
}
