import {
  always,
  converted,
  type Field,
  from,
  isListOf,
  numberOr,
  record,
  toNumber,
  toUnits,
  units,
} from '#src/Game/client/model/common/record';
import { isRecord } from '#src/Game/fromework/global/TObj';
import { numbers, phase, vip, words } from '../Common/Utils/CompositeStruct';

export { BetRecord, DeclearUserData as DeclearData } from '../Common/Utils/CompositeStruct';

// What the service says of a fast room. Amounts are in units, times in seconds of the service's clock.

const records = () => always(isListOf(isRecord), () => []);
const on = () => converted(false, Boolean);

export class RoomData extends record(phase()) {}

export class UserData extends record({
  uid: numberOr(0),
  state: numberOr(0),
  auto: on(),
  repeat: on(),
  res: numberOr(0),
  total_fee: units(),
  ...vip(),
}) {}

/** A round in which the player has bet. */
export const userRecord = (win_fee: Field<number>) =>
  class extends record({
    show_card: from('d', numbers()),
    win_options: from('o', numbers()),
    time: from('t', numberOr(0)),
    /** For each option, the number of chips by their values, which are in thousandths here. */
    bet_data: from('b', records()),
    win_fee: from('w', win_fee),
  }) {
    getBetAmount(option: number): number {
      const chips = Object.entries(this.bet_data[option] ?? {});
      return chips.reduce((sum, [chip, count]) => sum + toUnits(chip) * toNumber(count), 0);
    }
  };

export class BigWinnerRecord extends record({
  name: from('n', words()),
  url: from('h', words()),
  time: from('t', numberOr(0)),
  /** Not every room sends it. */
  bet_amount: from('b', units()),
  win_fee: from('w', units()),
}) {}
