import { gameOf } from '../global/games';
import { LanguageModel } from './LanguageModel';
import type { Play } from './Play';

/** The name of a kind of room. Some have no title in the texts, as in gold mode: the service names them. */
export function playName({ cls, name, pool_score, deals_round }: Play): string {
  const title = LanguageModel.getString(gameOf(cls)?.title ?? '');
  return title ? [title, pool_score || deals_round || ''].join(' ').trim() : name;
}
