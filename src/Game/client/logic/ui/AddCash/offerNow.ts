import type { Seconds } from '#engine';
import { claimable, type GiftData } from '../NewPlayerGift/NewPlayerGiftModel';

/** What the shop's last slot offers. */
export const Offer = {
  /** The new player's gift can be bought. */
  GIFT: 0,
  /** It has been bought, and a part of it can be claimed, or will be on a later day. */
  GIFT_WAITS: 1,
  /** A package for a player who has run out of money. */
  RESCUE: 2,
  /** It has been bought, and there is nothing to claim today. */
  GIFT_BOUGHT: 3,
  /** The month cards. */
  CARDS: 4,
} as const;
export type Offer = (typeof Offer)[keyof typeof Offer];

/** The offer that matters most. `now` is the time on the service's clock. */
export function offerNow(gift: GiftData | null, isRescueOpen: boolean, now: Seconds): Offer {
  const ofGift = gift?.status === 'open' ? stateOf(gift, now) : undefined;
  const isUrgent = ofGift === Offer.GIFT || ofGift === Offer.GIFT_WAITS;
  if (isRescueOpen && !isUrgent) return Offer.RESCUE;
  return ofGift ?? Offer.CARDS;
}

function stateOf(gift: GiftData, now: Seconds): Offer | undefined {
  if (gift.can_buy) return gift.can_buy_deadline > now ? Offer.GIFT : undefined;
  return gift.can_receive || claimable(gift).length ? Offer.GIFT_WAITS : Offer.GIFT_BOUGHT;
}
