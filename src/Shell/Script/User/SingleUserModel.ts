import { bindings, ports } from '#engine';
import { single } from '#src/Game/fromework/global/single';
import { randomMinMax, randomNumber } from '#src/Game/fromework/global/TNumber';
import { isRecord } from '#src/Game/fromework/global/TObj';
import { GenerateID } from '#src/Game/fromework/global/Tools';
import { readJson } from '#src/Game/fromework/net/NetUtils';

/** What a lost rummy hand costs, and the least with which a table deals again. */
export const SingleLoseMoney = 50;

const GUEST = 'GuestID';
/** Names of women, as the pictures at the table of rummy show women. */
const NAMES = [
  'Aisha Anaya Bright Devika Diya Farah Gentle Gita Hema Isha',
  'Jaya Kamala Kavya Lucky Meera Mohini Nisha Nimble Pooja Radha',
  'Rani Ritu Sana Silent Sunita Tara Uma Vidya Witty Zoya',
].flatMap((row) => row.split(' '));
const OTHERS = ['otherName', 'otherName2', 'otherName3', 'otherName4', 'otherName5'] as const;

/** The player of the shell and those who play against them; the tables watch it under "SingleUser". */
export class SingleUserData {
  name = 'Tom';
  otherName = 'Kit';
  otherName2 = 'Kit';
  otherName3 = 'Kit';
  otherName4 = 'Kit';
  otherName5 = 'Kit';
  /** Coins, to two decimals. */
  money = randomNumber(5000, 10000);

  /** Takes a stored record over. */
  refresh(stored: Readonly<Record<string, unknown>>): void {
    for (const field of ['name', ...OTHERS]) {
      if (typeof stored[field] === 'string') bindings.set(`SingleUser.${field}`, stored[field]);
    }
    const money = Number.parseInt(String(stored.money), 10);
    if (!Number.isNaN(money)) bindings.set('SingleUser.money', money);
  }
}

/** The player's profile for the offline games, which is stored on this phone only. */
export class SingleUserModel {
  static get Instance(): SingleUserModel {
    return single(SingleUserModel);
  }

  private readonly data = new SingleUserData();
  private key = '';

  constructor() {
    bindings.add('SingleUser', this.data);
  }

  get name(): string {
    return this.data.name;
  }
  get money(): number {
    return this.data.money;
  }

  /** Loads the profile that is stored under the key, or stores this one there under the name given. */
  init(key: string, name: string): void {
    this.key = key;
    const stored = readJson(ports().store.get(key) ?? '');
    if (isRecord(stored)) this.data.refresh(stored);
    else this.setName(name);
  }

  getGuestID(): string {
    const { store } = ports();
    const id = store.get(GUEST) || `Guest_${GenerateID(6)}`;
    store.set(GUEST, id);
    return id;
  }

  setName(name: string): void {
    bindings.set('SingleUser.name', name);
    this.saveValue();
  }
  /** Names for the computer players; some may share one. */
  setOtherName(): void {
    const last = NAMES.length - 1;
    const first = randomMinMax(0, last);
    for (const [i, field] of OTHERS.entries()) {
      bindings.set(`SingleUser.${field}`, NAMES[i === 0 ? first : last % (first + i)]);
    }
  }

  addMoney(amount: number): void {
    this.spend(-amount);
    this.saveValue();
  }
  subMoney(amount: number): void {
    this.addMoney(-amount);
  }
  /** Takes coins without storing that before the next `saveValue`. The balance may fall below 0. */
  spend(amount: number): void {
    bindings.set('SingleUser.money', Math.round((this.money - amount) * 100) / 100);
  }

  saveValue(): void {
    ports().store.set(this.key, JSON.stringify(this.data));
  }
}
