import type { CardCode } from '#src/Game/client/global/cards';
import { type Sent, toList, toNumber, toRecord } from '#src/Game/client/model/common/record';
import { single } from '#src/Game/fromework/global/single';
import { inTenths } from '#src/Game/fromework/global/TNumber';
import { CompositeModel } from '../../Common/Utils/CompositeModel';
import { type DeclearData, numbersOf } from '../../Common/Utils/CompositeStruct';
import { DeclearHistory, UserData } from './TraditionABStruct';

/** The traditional Andar Bahar room. Cards are shown in one or two phases, each after a betting time. */
export class TraditionABModel extends CompositeModel<readonly CardCode[]> {
  static get Instance(): TraditionABModel {
    return single(TraditionABModel);
  }

  readonly declearHistory = new DeclearHistory();
  protected readonly readShown = (sent: unknown) => toList(sent).map(numbersOf);
  override allUserData: readonly UserData[] = [];
  override declearData: DeclearData | null = null;
  /** 0: the first card of a phase goes to Andar. */
  show_card_index = 0;

  override getUserData(uid: unknown): UserData | undefined {
    return this.allUserData.find((member) => String(member.uid) === String(uid));
  }
  override refreshMore({ show_card_index }: Sent): void {
    this.show_card_index = toNumber(show_card_index);
  }
  /** Reads whether a member has bet or passed, and the stakes. */
  refreshBets(member: UserData, { bet_status, bet_record }: Sent): void {
    member.bet_status = toNumber(bet_status);
    member.bet_record = this.getBetRecordArray(bet_record);
  }
  /** Only the phase that decides the round has winners. */
  resultOf({ room_data, win_options }: Sent): Sent | undefined {
    if (toList(win_options).length === 0) return undefined;
    return { d: [toList(toList(toRecord(room_data).show_card).at(-1)).length], w: win_options };
  }

  protected override readUser(sent: unknown): UserData {
    const member = new UserData(sent);
    this.refreshBets(member, toRecord(sent));
    return member;
  }
  protected override readBalance(sent: unknown): number {
    return inTenths(super.readBalance(sent));
  }
}
