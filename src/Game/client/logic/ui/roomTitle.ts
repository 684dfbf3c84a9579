import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import type { RoomModel } from '#src/Game/client/model/RoomModel';

/** "Split Prize|GameID:88231|101 Pool#:3" */
export function roomTitle(heading: string, model: RoomModel): string {
  const name = model.getPlay()?.name ?? '';
  return `${heading}|${LanguageModel.getString('COMMON_GAME_ID')}${model.roomId}|${name}#:${model.roomData.round}`;
}
