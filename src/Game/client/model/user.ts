import { bindings, onRestart } from '#engine';
import { isOne, toInteger, toNumber, toReal, toRecord } from './common/record';

/** Amounts in units, by `MoneyType`. */
export type Amounts = Readonly<Record<string, number>>;

/** The logged-in player, which the screens watch under "user". Change it through `updateUser`. */
export interface User {
  readonly account: string;
  readonly uid: number;
  readonly name: string;
  /** The login token: a credential, never logged. */
  readonly token: string;
  readonly isFirstLogin: boolean;
  /** The number of a built-in picture, or a picture's address. */
  readonly headUrl: string;
  /** Whether the service knows who invited the player. */
  readonly isBinding: boolean;
  readonly is_binding_open_platform: boolean;
  readonly guide_rtype: string;
  readonly sort_coefficient: number;
  readonly update_reward: Amounts;
  readonly daily_reward: Amounts;
  readonly vip_level: number;
  readonly vip_exp: number;
  /** Which features are on: a sum of `ClientSwitch` bits. */
  readonly client_func_switch: number;
}

export const ClientSwitch = {
  CLIENT_FUNC_SWITCH_WEB: 1,
  CLIENT_FUNC_SWITCH_SIGN: 2,
  CLIENT_FUNC_SWITCH_BOX: 4,
  CLIENT_FUNC_SWITCH_PAY_GUIDE: 8,
  CLIENT_FUNC_SWITCH_PLAY_NOW: 16,
  CLIENT_FUNC_SWITCH_OPEN_PLATFORM: 32,
  CLIENT_FUNC_SWITCH_MONTH_CARD: 64,
  CLIENT_FUNC_SWITCH_VIP_STORE: 128,
  CLIENT_FUNC_SWITCH_REFER: 256,
} as const;
export type ClientSwitch = (typeof ClientSwitch)[keyof typeof ClientSwitch];

export const user: User = readUser(undefined);
bindings.add('user', user);
onRestart(() => refreshUser(undefined));

export const isLoggedIn = (): boolean => user.uid !== 0;

/** Takes over a login reply; fields that it lacks go back to their defaults. */
export function refreshUser(reply: unknown): void {
  updateUser(readUser(reply));
}

export function updateUser(changes: Partial<User>): void {
  for (const [field, value] of Object.entries(changes)) bindings.set(`user.${field}`, value);
}

export function checkSwitch(bit: ClientSwitch): boolean {
  return (user.client_func_switch & bit) !== 0;
}

function readUser(reply: unknown): User {
  const sent = toRecord(reply);
  return {
    account: toText(sent.account),
    uid: toInteger(sent.uid) ?? 0,
    name: toText(sent.name),
    token: toText(sent.token),
    isFirstLogin: isOne(sent.is_first),
    headUrl: toText(sent.head_url),
    isBinding: Boolean(sent.is_binding),
    is_binding_open_platform: isOne(sent.is_binding_open_platform),
    guide_rtype: toText(sent.guide_rtype),
    sort_coefficient: toReal(sent.sort_coefficient) ?? 2.5,
    update_reward: toAmounts(sent.update_reward),
    daily_reward: toAmounts(sent.daily_reward),
    vip_level: toInteger(sent.vip_level) ?? 0,
    vip_exp: toInteger(sent.vip_exp) ?? 0,
    client_func_switch: toInteger(sent.client_func_switch) ?? 0,
  };
}

function toText(value: unknown): string {
  return String(value ?? '');
}

/** The service may send the amounts as texts. */
export function toAmounts(value: unknown): Amounts {
  const amounts = Object.entries(toRecord(value)).map(([type, amount]) => [type, toNumber(amount)]);
  return Object.fromEntries(amounts);
}
