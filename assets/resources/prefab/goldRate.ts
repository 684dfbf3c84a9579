import { lang, type Text } from '#kit';
import { GlobalValue } from '#src/Game/Script/global/GlobalValue';

/** Gold mode names prices in gold. This says what the player pays for it. */
export const goldRate = (): Text | undefined =>
  GlobalValue.getInstance().isCashGame ? undefined : lang('GOLD_RATE');
