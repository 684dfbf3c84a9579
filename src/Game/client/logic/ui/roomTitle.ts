import type { Label } from '#engine';
import { DEAL, DECLARE, FINISH, TOSS, TURNS } from '#src/Game/client/global/rounds';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { playName } from '#src/Game/client/model/playName';
import type { RoomModel } from '#src/Game/client/model/RoomModel';

/** "Split Prize|GameID:88231|101 Pool#:3" */
export function roomTitle(heading: string, model: RoomModel): string {
  const name = model.getPlay()?.name ?? '';
  return `${heading}|${LanguageModel.getString('COMMON_GAME_ID')}${model.roomId}|${name}#:${model.roomData.round}`;
}

const PLAYED: readonly (number | undefined)[] = [TOSS, DEAL, TURNS, FINISH, DECLARE];

/** Writes the room's name and facts: "101 Pool", and "Game 88231 · Deal 3" for the running or last deal. */
export function nameRoom({ PlayName, Facts }: Record<'PlayName' | 'Facts', Label>, model: RoomModel): void {
  const { rid, round } = model.roomData;
  const deal = round && round - Number(!PLAYED.includes(model.optData.state));
  const facts = [
    rid && LanguageModel.getString('GAME_NUMBER', { num: rid }),
    deal && LanguageModel.getString('DEAL_NUMBER', { num: deal }),
  ];
  const play = model.getPlay();
  PlayName.text = play && playName(play);
  Facts.text = facts.filter(Boolean).join(' · ');
}
