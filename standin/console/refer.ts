import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import { DAY, today } from '../clock';
import { tellBalance } from '../news';
import { Booking, credit, type Player, perPlayer } from '../players';
import { COMMISSION, memberOf, referralOf } from '../referrals';
import { fields, number, pageFrom } from '../wire';
import type { Controller, World } from '../world';
import { reward } from './rewards';
import type { States } from './states';

const { CASH, REFERANDEARN_CAN_RECEIVE, REFERANDEARN_RECEIVED } = MoneyType;

/** How many friends must have deposited, by level. */
const levels = [0, 1, 5, 20, 50, 100, 500];
/** The bonus for each friend who counts, in units. */
const KYC_BONUS = 10;

type Member = ReturnType<typeof memberOf>;
/** Made-up friends, from the state `team`. */
const othersOf = perPlayer((): Member[] => []);
const teamOf = (player: Player): Member[] => [
  ...referralOf(player).friends.map(memberOf),
  ...othersOf(player),
];

const inUnits = ({ wallet }: Player, kind: MoneyType): number => (wallet.get(kind) ?? 0) / 1000;

/** The friends that the player has invited, and what they bring. */
export const refer: Controller = {
  getteaminfo({ namedPlayer }) {
    const team = teamOf(namedPlayer);
    const deposited = team.filter(({ charge_status }) => charge_status).length;
    const level = levels.filter((needed) => deposited >= needed).length;
    return {
      code: 200,
      result: {
        status: 1,
        current_level: level,
        next_level: level + 1,
        upgrade_need_user_count: levels[level] ?? deposited,
        team_member_list: team,
      },
    };
  },

  receiveCommission({ namedPlayer: player, world }) {
    const waiting = player.wallet.get(REFERANDEARN_CAN_RECEIVE) ?? 0;
    if (waiting <= 0) return { code: 200, msg: 'There is nothing to claim.', result: { status: 0 } };
    credit(player, REFERANDEARN_CAN_RECEIVE, -waiting);
    credit(player, REFERANDEARN_RECEIVED, waiting);
    reward(world, player, 'Commission', [[CASH, waiting]], Booking.REFERRAL);
    const [wait_amount_total, amount_total] = [REFERANDEARN_CAN_RECEIVE, REFERANDEARN_RECEIVED].map((kind) =>
      inUnits(player, kind),
    );
    return { code: 200, result: { status: 1, wait_amount_total, amount_total } };
  },

  // ---- the older page

  getRules: () => ({
    code: 1,
    data: { kyc_config: { amount: KYC_BONUS }, pay_config: { currency: 1, amount: 100 * COMMISSION } },
  }),

  getTotalAmount({ player }) {
    const deposits = inUnits(player, REFERANDEARN_CAN_RECEIVE) + inUnits(player, REFERANDEARN_RECEIVED);
    const friends = teamOf(player).filter(({ bind_status }) => bind_status === 1).length;
    return { code: 1, data: { total_invite_bonus: KYC_BONUS * friends, total_deposit_bonus: deposits } };
  },

  getMyBonus: ({ data, world }) => ({ code: 1, data: bonusDays(world, number(data.days)) }),

  getReferrals({ data, player }) {
    const rows = teamOf(player).map(({ user_name, bind_status }, i) => ({
      uid: 100_100 + i,
      user_name,
      invite_bonus: bind_status === 1 ? KYC_BONUS : 0,
      today_amount: (i * 7) % 20,
      total_amount: 20 + ((i * 37) % 180),
    }));
    const isRising = fields(data.orders).total_amount === true;
    rows.sort((a, b) => (a.total_amount - b.total_amount) * (isRising ? 1 : -1));
    const list = pageFrom(rows, data.page, data.pageSize || 10);
    return { code: 1, data: { list, total_count: rows.length, page: number(data.page) || 1 } };
  },

  getRank({ player }) {
    const own = {
      uid: player.uid,
      head_url: '',
      user_name: player.name,
      total_amounts: inUnits(player, REFERANDEARN_RECEIVED) + inUnits(player, REFERANDEARN_CAN_RECEIVE),
      total_referrals: teamOf(player).length,
    };
    const rankList = [...leaders, own].sort((a, b) => b.total_amounts - a.total_amounts);
    return { code: 1, data: { rankList, selfList: own } };
  },
};

const leaders = ['Rajeshwari', 'Venkatesh_77', 'Priya Sharma', 'Harjit_07', 'Dadaji', 'Meera K'].map(
  (user_name, i) => ({
    uid: 900_100 + i,
    head_url: '',
    user_name,
    total_amounts: 18_000 - i * 2_900,
    total_referrals: 214 - i * 31,
  }),
);

const bonusDays = ({ clock }: World, days: number) =>
  Array.from({ length: Math.min(days, 30) }, (_, ago) => ({
    date: ((today(clock) - ago) * DAY) / 1000,
    invited: ago % 3 ? 0 : KYC_BONUS,
    deposited: ((ago * 17) % 60) + 0.25,
  }));

const member = (user_name: string, bind_status: number, team_count: number, done: number): Member => ({
  user_name,
  bind_status,
  team_count,
  charge_status: done > 0,
  bind_phone: done > 1,
  game_count: done > 2 ? 5 : done,
});

export const referStates: States = {
  /** A team with members of all kinds, and a commission to be claimed. */
  team(player, world) {
    othersOf(player).push(
      member('Priya_Sharma21', 1, 12, 3),
      member('Venkatesh Iyer', 2, 0, 2),
      member('Chandrasekhar_Rajeshwaran', 1, 4, 3),
      member('Meera K', 2, 1, 0),
      member('Harjit_777', 3, 0, 1),
      member('Ananya', 1, 27, 3),
      ...Array.from({ length: 16 }, (_, i) => member(`Friend_${i + 7}`, i % 5 ? 1 : 4, i % 4, i % 5 ? 3 : 0)),
    );
    credit(player, REFERANDEARN_CAN_RECEIVE, 1_284_500);
    credit(player, REFERANDEARN_RECEIVED, 17_450_000);
    tellBalance(world, player);
  },
};
