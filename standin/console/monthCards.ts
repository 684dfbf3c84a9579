import type { Controller } from '../world';

export const monthCards: Controller = {
  monthlycardlist: () => ({
    code: 1,
    data: {
      all_month_card: [
        monthCard({ id: 1, name: 'Silver', price: 300, deposit: 300, day_deposit: 10 }),
        monthCard({ id: 2, name: 'Gold', price: 1000, deposit: 1000, day_deposit: 40 }),
      ],
      close_not_get_deposit: 0,
      close_not_get_bonus: 0,
      yester_status: 0,
    },
  }),
  'monthlycard/getreceivestatus': () => ({ code: 200, data: { receive_status: 2 } }),
};

function monthCard(card: { id: number; name: string; price: number; deposit: number; day_deposit: number }) {
  return {
    ...card,
    bonus: 0,
    day_bonus: 0,
    renew_num: 3,
    card_status: 2,
    tag: 0,
    remaining_days: 0,
    today_collection: 2,
    day: 30,
  };
}
