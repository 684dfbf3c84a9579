import { onRestart } from '#engine';
import type { GiftData } from '../NewPlayerGift/NewPlayerGiftModel';

interface Shop {
  /** The new player's gift while it is on offer. */
  NewShopUseNewPlayerData: GiftData | null;
}
/** What the shop keeps for itself. */
export const shop: Shop = { NewShopUseNewPlayerData: null };
onRestart(() => {
  shop.NewShopUseNewPlayerData = null;
});
