import { numberOr, record } from '#src/Game/client/model/common/record';
import { type BetRecord, member } from '../../Common/Utils/CompositeStruct';

export { DeclearHistory, HistoryData } from '../../AndarBahar/Script/ABStruct';

/** What a member has done in this betting time. */
export const BetStatus = { OPEN: 0, BETTED: 1, SKIPPED: 2 } as const;

/** A member of the room, with the stakes on Andar and Bahar. */
export class UserData extends record({ ...member(), bet_status: numberOr(BetStatus.OPEN) }) {
  bet_record: readonly BetRecord[] = [];
}
