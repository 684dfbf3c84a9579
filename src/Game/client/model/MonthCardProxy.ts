import { single } from '#src/Game/fromework/global/single';
import { tell } from '../../fromework/global/event/EventHelper';
import { MonthCardEent } from '../global/enum/game/Event';
import { RedDotKey } from '../global/enum/game/Game';
import { PopHelper } from '../global/PopHelper';
import { say } from '../global/say';
import { Common } from './CommonModel';
import { LanguageModel } from './LanguageModel';
import { showRedDot } from './RedDotModel';
import { toAmounts, user } from './user';
import { WalletProxy } from './WalletProxy';
import { account, ask, moveMoney, type Reply, refusalOf } from './wallet/service';

/** What can be claimed: yesterday's reward, today's of one card or of all, or what closed cards still owe. */
export const MonthCardClaim = { YESTERDAY: 0, CARD: 1, ALL: 2, CLOSED: 4 } as const;
export type MonthCardClaim = (typeof MonthCardClaim)[keyof typeof MonthCardClaim];

const TITLES: Readonly<Partial<Record<MonthCardClaim, string>>> = {
  [MonthCardClaim.YESTERDAY]: 'MONTHCARD_REWARD_YESTERDAY',
  [MonthCardClaim.CARD]: 'MONTHCARD_REWARD_TODAY',
  [MonthCardClaim.ALL]: 'MONTHCARD_REWARD_TODAY',
};

/** The values of a card's `card_status` and `today_collection`. */
export const CardState = { OWNED: 1, FOR_SALE: 2 } as const;
export const CardReward = { WAITS: 1, COLLECTED: 2 } as const;

/** Cards that pay out every day for a month. */
export class MonthCardProxy {
  static get Instance(): MonthCardProxy {
    return single(MonthCardProxy);
  }

  readonly monthCardAll = new Common.MonthCardAll();
  private isClaiming = false;

  /** Something can be collected today. */
  checkOneKeyReward(): boolean {
    return this.monthCardAll.all_month_card.some(isCollectable);
  }

  sendGetMonthCardList(type?: MonthCardClaim, answered = (): void => {}): void {
    const asked = { ...account(), ...(type === undefined ? {} : { type }) };
    const announce = () => {
      answered();
      tell(MonthCardEent.MONTHCARD_GET_LIST);
    };
    const take = ({ data }: Reply) => {
      this.monthCardAll.refresh(data);
      showRedDots(this.monthCardAll.all_month_card);
      announce();
    };
    ask('monthlycardlist', asked, take, announce);
  }

  /** Claims a reward. Another claim has to wait until the list has been refreshed. */
  sendMonthCardReward(type: MonthCardClaim, card?: number): void {
    if (this.isClaiming) return;
    this.isClaiming = true;
    const asked = { uid: user.uid, type, ...(card ? { monthly_card_id: card } : {}), token: user.token };
    const end = () => {
      this.isClaiming = false;
    };
    moveMoney('monthlycardrewards', asked, (outcome) => {
      // yesterday's reward is claimed without a tap, so the player isn't told if that fails
      const isOwnWish = type !== MonthCardClaim.YESTERDAY;
      if (outcome.kind === 'refused' && isOwnWish) say(refusalOf(outcome.code));
      if (outcome.kind === 'lost' && isOwnWish) say('MONEY_NO_ANSWER');
      if (outcome.kind === 'done' || isOwnWish) this.sendGetMonthCardList(undefined, end);
      else end();
      if (outcome.kind !== 'done') return;
      const title = TITLES[type];
      const amounts = toAmounts(outcome.reply.data);
      PopHelper.Instance.showReward(amounts, undefined, title && LanguageModel.getString(title));
      WalletProxy.Instance.sendGetUserWallet();
    });
  }
}

const isCollectable = ({ card_status, remaining_days, today_collection }: Common.MonthCard): boolean =>
  card_status === CardState.OWNED && (remaining_days ?? 0) > 0 && today_collection === CardReward.WAITS;

function showRedDots(cards: readonly Common.MonthCard[]): void {
  for (const card of cards) showRedDot(`${RedDotKey.MonthCard}${card.id}`, isCollectable(card) ? 1 : 0);
  showRedDot(RedDotKey.MonthCard, cards.filter(isCollectable).length);
}
