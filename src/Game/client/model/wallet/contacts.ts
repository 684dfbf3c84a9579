import { ports } from '#engine';
import { EventHelper, tell } from '../../../fromework/global/event/EventHelper';
import type { BusEvent } from '../../../fromework/global/event/EventWorker';
import { checkType } from '../../../fromework/global/TStr';
import { LoginType } from '../../global/enum/game/Const';
import { WalletEvent } from '../../global/enum/game/Event';
import { C2S } from '../../global/enum/net/C2S';
import { S2C } from '../../global/enum/net/S2C';
import { toInteger, toRecord } from '../common/record';
import { ACCOUNT, lastLogin } from '../lastLogin';
import { PhoneProxy } from '../PhoneProxy';
import { send } from '../requests';
import { updateWallet, walletData } from '../wallet';

// The phone number and the e-mail address that are bound to the player.

const { WALLET_CHECK_PHONE, WALLET_BIND_CODE, WALLET_BIND_PHONE, WALLET_BIND_EMAIL } = S2C.WALLET;

export function bindContacts(): void {
  const { Net } = EventHelper.Instance;
  Net.bind(WALLET_CHECK_PHONE, onCheckPhone);
  Net.bind(WALLET_BIND_CODE, onBindCode);
  Net.bind(WALLET_BIND_PHONE, onBindPhone);
  Net.bind(WALLET_BIND_EMAIL, onBindEmail);
}

export function sendPhoneMailState(): void {
  send(C2S.WALLET_CHECK_PHONE);
}
/** Needs the one-time code that was sent to the phone. */
export function sendBindPhone(phone: string, areaCode: number, code: string): void {
  send(C2S.WALLET_BIND_PHONE, { pn: phone, ac: areaCode, cd: code });
}
export function sendBindEmail(address: string): void {
  send(C2S.WALLET_BIND_EMAIL, { e: address });
}

/** Sets the number that forms offer. Anything but a number changes nothing. */
export function rememberPhone(sent: unknown): void {
  const phone = toInteger(sent);
  if (phone) PhoneProxy.Instance.defaultPhone = String(phone);
}

function onCheckPhone({ detail }: BusEvent): void {
  const { pn, e } = toRecord(detail);
  takePhone(pn);
  takeEmail(e);
  tell(WalletEvent.RECENT_CHECK_PHONE_MAIL);
}

function onBindCode({ detail }: BusEvent): void {
  tell(WalletEvent.KYC_MOBILE_BIND_CODE, toRecord(detail).r);
}

function onBindPhone({ detail }: BusEvent): void {
  const { r, pn } = toRecord(detail);
  if (r) takePhone(pn);
  tell(WalletEvent.KYC_MOBILE_BIND_PHONE, r);
}

function onBindEmail({ detail }: BusEvent): void {
  const { r, e } = toRecord(detail);
  if (r) takeEmail(e);
  tell(WalletEvent.KYC_MOBILE_BIND_EMAIL, r);
}

function takePhone(sent: unknown): void {
  const { store } = ports();
  const phone = toInteger(sent) ?? 0;
  const isOffered =
    lastLogin()?.type === LoginType.Phone || store.get(ACCOUNT) === String(walletData.userPhone);
  // the login page must offer the new number: with the former one the player would get another account
  if (isOffered && checkType(String(phone), 'indiaPhone')) store.set(ACCOUNT, String(phone));
  updateWallet({ userPhone: phone });
  rememberPhone(sent);
}

function takeEmail(sent: unknown): void {
  updateWallet({ userEmail: String(sent ?? '') });
}
