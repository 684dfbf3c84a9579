import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import { addExperience } from '../console/experience';
import { addPoints } from '../console/vip';
import { tellBalance, tellOrder } from '../news';
import { Booking, credit } from '../players';
import { shareDeposit } from '../referrals';
import type { Deposit, World } from '../world';
import { json, page, type Site } from './site';

/** The payment page of an order; a POST pays it, a DELETE cancels it. */
export const payment: Site = ({ world, method, path }) => {
  const order = path.slice(1);
  const deposit = world.deposits.get(order);
  if (!deposit) return undefined;
  const now = world.clock.now();
  const isOpen = deposit.paid === undefined && now < deposit.until;
  if (isOpen && method === 'POST') pay(world, order, deposit);
  if (isOpen && method === 'DELETE') {
    deposit.until = now;
    deposit.goods.giveUp?.();
  }
  if (method !== 'GET') return json({ paid: deposit.paid !== undefined });
  return page(
    'Payment',
    `<p>Deposit of ₹${deposit.amount / 1000}</p>
<button onclick="end('POST')">Pay</button>
<button onclick="tell('func=openURL&url=' + location.href)">Pay in the browser</button>
<button onclick="end('DELETE')">Cancel</button>
<p style="margin-top: 100vh">No money moves here. Like most pages that take a payment, this one is longer than the screen.</p>
<script>
  const tell = (parameters) => parent.postMessage('rechargecallback://' + parameters, '*');
  async function end(method) {
    const { paid } = await (await fetch(location.href, { method })).json();
    document.body.textContent = (paid ? 'Paid.' : 'Nothing was paid.') + ' You can go back to the game.';
    if (paid) tell('func=rechargeCallFunc');
    tell('func=close');
  }
</script>`,
  );
};

function pay(world: World, order: string, deposit: Deposit) {
  const { player, amount } = deposit;
  if (deposit.goods.isSold?.()) deposit.goods = { cash: amount, bonus: 0 };
  const { cash, bonus, deliver } = deposit.goods;
  const units = amount / 1000;
  const time = world.clock.now();
  deposit.paid = time;
  const book = (type: Booking, subject: string, kind: MoneyType, booked: number) => {
    if (booked > 0) player.transactions.push({ type, subject, kind, amount: booked, time });
  };
  book(Booking.DEPOSIT, 'Deposit', MoneyType.CASH, amount);
  book(Booking.BONUS, 'Cash back', MoneyType.CASH, cash - amount);
  book(Booking.SPENT, 'Offer', MoneyType.CASH, amount - cash);
  book(Booking.BONUS, 'Deposit bonus', MoneyType.BONUS, bonus);
  credit(player, MoneyType.CASH, cash);
  credit(player, MoneyType.TOTAL_CASH, amount);
  credit(player, MoneyType.BONUS, bonus);
  player.newDeposit += amount;
  tellBalance(world, player);
  world.push('recharge_ready', 'recharge_ready', { recharge_amt: units }, player);
  tellOrder(world, player, { type: 1, order_id: `D${order}`, status: 'pay_success' });
  deliver?.();
  shareDeposit(world, player, amount);
  addExperience(player, units);
  addPoints(world, player, units);
}
