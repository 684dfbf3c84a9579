import { GlobalValue } from '#src/Game/Script/global/GlobalValue';
import { GameConfig } from '#src/GameConfig';
import { user } from '../../../model/user';

/** The address of the questions and answers or of the chat, for this player. */
export function servicePage(page: 'fqa' | 'chat'): string {
  const { ServiceUrl } = GlobalValue.getInstance();
  return `${ServiceUrl}/index/chat/${page}?source=${GameConfig.Channel}&uid=${user.uid}`;
}
