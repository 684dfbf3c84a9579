import { indiaTime } from '#src/Game/client/logic/ui/WaterBill/orders';
import { type Player, perPlayer } from '../players';
import { type Fields, text } from '../wire';
import { type Controller, lookUp, type World } from '../world';

const MESSAGE = 0;
const GREETING = 1;
const DEPOSIT = 3;
const APPLICATION = 4;
const PAID = 5;
const REFUND = 6;

interface Letter {
  readonly _id: string;
  readonly email_type: number;
  readonly subject: string;
  readonly body: string | Fields;
  /** Milliseconds. */
  readonly time: number;
}

/** `opened` is when the player first looked. */
const mailboxOf = perPlayer(() => ({ opened: 0, read: new Set<string>() }));

/** Mails that have been read aren't listed. */
export const Email: Controller = {
  list: ({ player, world }) => mailsOf(player, world),

  change_status({ data, player }) {
    mailboxOf(player).read.add(text(data.id));
    return { id: data.id };
  },
};

/** Sends the player the list of mails, because there is a new one. */
export const tellMails = (world: World, player: Player): void =>
  world.push('Email', 'list', mailsOf(player, world), player);

function mailsOf(player: Player, world: World) {
  const mailbox = mailboxOf(player);
  mailbox.opened ||= world.clock.now();
  const data = [...greetings(player, mailbox.opened), ...deposits(player, world), ...withdrawals(player)]
    .filter(({ _id }) => !mailbox.read.has(_id))
    .map(({ time, ...letter }) => ({ ...letter, is_read: 0, send_time: seconds(time) }));
  return { stime: seconds(world.clock.now()), data };
}

const greetings = ({ name }: Player, opened: number): readonly Letter[] => [
  {
    _id: 'welcome',
    email_type: MESSAGE,
    subject: 'Welcome to Morvelle!',
    body: 'The tables are open day and night.\nHere you find what we write to you: news, receipts and answers.',
    time: opened - 2000,
  },
  {
    _id: 'rules',
    email_type: GREETING,
    subject: 'Your first game',
    body: { nickname: name, content: 'New to rummy? Practice tables cost nothing. Take your time!' },
    time: opened - 1000,
  },
];

const deposits = (player: Player, { deposits }: World): Letter[] =>
  [...deposits].flatMap(([order, deposit]) => {
    if (deposit.player !== player || deposit.paid === undefined) return [];
    const { amount, goods, paid } = deposit;
    const { name, later } = goods;
    const cash = goods.cash + (later?.cash ?? 0);
    const bonus = goods.bonus + (later?.bonus ?? 0);
    const body = {
      transaction_id: `D${order}`,
      deposited_amount: rupees(amount),
      joined_activity: name ?? 'None',
      total_get: rupees(cash + bonus),
      cash: rupees(cash),
      bonus_cash: rupees(bonus),
      deposit_time: dateOf(paid),
      other_content: later
        ? `Paid out over ${later.days} days: collect your part every day.`
        : 'Thank you. Good luck at the tables!',
    };
    return [
      { _id: `deposit ${order}`, email_type: DEPOSIT, subject: 'Deposited Successfully', body, time: paid },
    ];
  });

const BACK = 'The money is back in your wallet.';
/** How a withdrawal can end: the type of its letter, its outcome, why, and what that means for the money. */
const ends: Readonly<Record<string, readonly [type: number, outcome: string, why: string, money: string]>> = {
  withdraw_success: [PAID, 'Successful', 'Your bank has confirmed it.', 'The money is in your bank account.'],
  withdraw_fail: [REFUND, 'Failed', 'Your bank has refused the money.', BACK],
  cancel_withdrawal: [REFUND, 'Cancelled', 'You have cancelled the withdrawal.', BACK],
};

const withdrawals = ({ name, withdrawals }: Player): Letter[] =>
  withdrawals.map(({ order, amount, fee, time, status, ended = time, bank }) => {
    const cost = fee ? `Commission: ${rupees(fee)}. ` : 'Free of commission. ';
    const sum = `${cost}${rupees(amount - fee)} for your bank account.`;
    const body = {
      nickname: name,
      transaction_id: order,
      withdrawal_amount: rupees(amount),
      withdrawal_to: bank?.bank_account ?? '',
    };
    const end = lookUp(ends, status);
    if (end) {
      const [email_type, withdrawal_status, reason, fixed_content] = end;
      const why = status === 'withdraw_success' ? `${reason} ${sum}` : reason;
      const told = { withdrawal_status, reason: why, fixed_content, refund_time: dateOf(ended) };
      return {
        _id: `${status} ${order}`,
        email_type,
        subject: `Withdrawal ${withdrawal_status.toLowerCase()}`,
        body: { ...body, ...told },
        time: ended,
      };
    }
    return {
      _id: `withdrawal ${order}`,
      email_type: APPLICATION,
      subject: 'Withdrawal application',
      body: {
        ...body,
        withdrawal_status: 'In review',
        approved_time: dateOf(time),
        other_content: `We look at your application within 24 hours.\n${sum}`,
      },
      time,
    };
  });

const seconds = (time: number) => Math.floor(time / 1000);
const rupees = (thousandths: number) => `₹${thousandths / 1000}`;
const dateOf = (time: number) => indiaTime(time / 1000);
