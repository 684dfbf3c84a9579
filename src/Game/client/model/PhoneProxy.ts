import { loop, type Milliseconds, type Seconds } from '#engine';
import { single } from '#src/Game/fromework/global/single';
import { GameConfig } from '#src/GameConfig';
import { EventHelper, tell } from '../../fromework/global/event/EventHelper';
import type { BusEvent } from '../../fromework/global/event/EventWorker';
import { isRecord } from '../../fromework/global/TObj';
import { GameUIEvent, PhoneEvent, UserEvent, WalletEvent } from '../global/enum/game/Event';
import { VerificationType } from '../global/enum/game/Game';
import { C2S } from '../global/enum/net/C2S';
import { S2C } from '../global/enum/net/S2C';
import { PopHelper } from '../global/PopHelper';
import { LanguageModel } from './LanguageModel';
import { sendUnnamed } from './requests';
import { user } from './user';

/** Where the tip shows: in the middle it would cover the window in which the code is typed. */
const BELOW_THE_CODE = { x: 0, y: -240 };

/** The service's answer when a code was asked for or typed. */
export interface CodeReply {
  readonly sms_type: number;
  readonly result: boolean;
}

const india = 91;

/** One-time codes by SMS, each for one purpose. */
export class PhoneProxy {
  static get Instance(): PhoneProxy {
    return single(PhoneProxy);
  }

  /** The player's number, as far as it is known. */
  defaultPhone = '';
  /** For each purpose: where the last code went, and the `loop.time` from which another may be asked for. */
  private readonly last = new Map<
    VerificationType,
    { readonly phone: string; readonly resendFrom: Milliseconds }
  >();

  Init(): void {
    const { Net } = EventHelper.Instance;
    Net.bind(S2C.USER.GET_VERIFICATION_CODE, this._onGetVerificationCode, this);
    Net.bind(S2C.USER.CHECK_VERIFICATION_CODE, this._onCheckVerificationCode, this);
  }

  clear(): void {
    this.defaultPhone = '';
    this.last.clear();
  }

  sendGetVerificationCode(
    purpose: VerificationType,
    phone: string,
    countryCode = india,
    wait: Milliseconds = 60_000,
  ): void {
    this.last.set(purpose, { phone, resendFrom: loop.time + wait });
    send(C2S.USER_GET_VERIFICATION_CODE, purpose, {
      sms_type: purpose,
      phone,
      country_code: countryCode,
      channel: GameConfig.Channel,
      pairmark: 2,
    });
  }

  sendCheckVerificationCode(
    purpose: VerificationType,
    phone: string,
    code: string,
    countryCode = india,
  ): void {
    send(C2S.USER_CHECK_VERIFICATION_CODE, purpose, {
      sms_type: purpose,
      phone,
      code,
      country_code: countryCode,
      channel: GameConfig.Channel,
    });
  }

  /** The time until a new code may be asked for, for this `phone` if one is given; 0 or less: now. */
  getCountDown(purpose: VerificationType, phone?: string): Seconds {
    const last = this.last.get(purpose);
    if (!last || (phone !== undefined && phone !== last.phone)) return 0;
    // `loop.time` is a sum of frame times, which is never exact
    return Math.floor(Math.round(last.resendFrom - loop.time) / 1000);
  }

  private _onGetVerificationCode({ detail }: BusEvent): void {
    const reply = readReply(detail);
    if (reply.result)
      PopHelper.Instance.showTips(LanguageModel.getString('OTP_SENT'), undefined, BELOW_THE_CODE);

    const { SMS_TYPE_BIND_PHONE, SMS_TYPE_PHONE_LOGIN } = VerificationType;
    if (reply.sms_type === SMS_TYPE_BIND_PHONE) tell(WalletEvent.KYC_MOBILE_BIND_CODE, reply.result);
    if (reply.sms_type === SMS_TYPE_PHONE_LOGIN) tell(UserEvent.USER_LOGIN_PHONE_OTP, reply);
    tell(GameUIEvent.BINDALERT_REFRESH_VIEW, reply);
  }

  private _onCheckVerificationCode({ detail }: BusEvent): void {
    tell(PhoneEvent.PHONE_CHECK_CODE, readReply(detail));
  }
}

/** Whoever is about to log in has no id and token yet. */
function send(request: C2S, purpose: VerificationType, data: object): void {
  const sender = purpose === VerificationType.SMS_TYPE_PHONE_LOGIN ? {} : { u: user.uid, t: user.token };
  sendUnnamed(request, { ...data, ...sender });
}

function readReply(detail: unknown): CodeReply {
  const sent = isRecord(detail) ? detail : {};
  return { sms_type: Number(sent.sms_type), result: Boolean(sent.result) };
}
