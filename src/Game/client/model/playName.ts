import { gameOf } from '../global/games';
import { LanguageModel } from './LanguageModel';
import type { Play } from './Play';

/** What a kind of room is called in the player's language. A title that is missing, as some are in gold, the service has. */
export function playName({ cls, name, pool_score, deals_round }: Play): string {
  const title = LanguageModel.getString(gameOf(cls)?.title ?? '');
  return title ? [title, pool_score || deals_round || ''].join(' ').trim() : name;
}
