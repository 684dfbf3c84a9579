import { TimedBrokeOffer } from './BrokeOffer';

/** A package for a player who has run out of money. */
export class BrokeActive extends TimedBrokeOffer {
  protected override readonly goOnText = 'OFFER_NOTICE';
}
