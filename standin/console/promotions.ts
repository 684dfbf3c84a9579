import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import type { Controller, World } from '../world';

const DAY = 86_400;
const now = (world: World) => Math.floor(world.clock.now() / 1000);

/** Rewards, tasks and the VIP programme, as they stand for a player of a few days. */
export const promotions: Controller = {
  /** Today's reward has been collected. */
  getUserSigned: () => ({ code: 1, data: { current_time: DAY, list: [2, 2, 0, 0, 0, 0, 0].map(signDay) } }),
  getuserwhethersign: () => ({ code: 200, data: { sign_status: 1 } }),
  'monthlycard/getreceivestatus': () => ({ code: 200, data: { receive_status: 2 } }),
  secretaryglobal: () => ({ code: 200, data: { status: 0 } }),

  // no offer runs
  getDoubleGiftOrderInfo: () => ({ code: 404 }),
  getLostGiftOrderInfo: () => ({ code: 404 }),

  getLoseReturnData: () => ({
    code: 200,
    data: {
      user_data: { status: 0, return_amount: 2_500, count_down: DAY / 2 },
      config: [
        { lose_min: 100_000, return_rate: 3 },
        { lose_min: 1_000_000, return_rate: 5 },
      ],
    },
  }),

  'newUserTask/taskList': ({ world }) => ({
    code: 1,
    data: { end_time: now(world) + 5 * DAY, all_reward_exp: 20, task: sevenDays() },
  }),
  'dailyWeekTask/taskList': () => ({
    code: 1,
    data: {
      daily_task: { task: [repeated(1, 3, 3), repeated(2, 1, 5)], chest: chest(3, 5) },
      week_task: { task: [repeated(1, 8, 20)], chest: chest(8, 20) },
    },
  }),

  // the VIP programme
  updateLastLoginTime: () => ({ code: 200 }),
  getUserVipInfo: () => ({ code: 200, data: vipInfo }),
  getVipConfigList: () => ({ code: 200, data: Object.fromEntries(levels.map((n) => [n, vipLevel(n)])) }),
  getUserWp: () => ({
    code: 200,
    data: { current_level: 2, current_wp: 140, upgrade_need_wp: 60, status: 1 },
  }),
  getGiftList: () => ({ code: 1, data: { list: [] } }),

  getRules: () => ({ code: 1, data: {} }),

  // the ranking contest is closed
  getOverallRankingList: contestClosed,
  getBaccaratRankingList: contestClosed,
  getCompetitionRankingList: contestClosed,
  getPointsRankingList: contestClosed,
  getRewardStatus: () => ({ code: 200, data: { total: 2, baccarat: 2, competition: 2, active: 2 } }),
};

function contestClosed() {
  return { code: 1029 };
}

const signDay = (is_signed: number, index: number) => ({
  rule_id: index + 1,
  is_signed,
  jar_type: index === 6 ? 2 : 1,
  currency: MoneyType.BONUS,
  amount: String(index + 1),
});

/** Seven days of two tasks each; the eighth list is that of the chests. */
function sevenDays() {
  const days = Array.from({ length: 7 }, (_, day) => [
    task('login', 1, day < 2 ? 1 : 0, day, 'Log in'),
    task('play_game_round', 5, day === 0 ? 5 : 0, day, 'Play 5 games'),
  ]);
  const chests = [50, 100].map((exp) => ({
    times_allowed: exp,
    reward_coins: exp * 100,
    reward_coins_type: MoneyType.BONUS,
    is_completed: 0,
    is_receive: 0,
  }));
  return Object.fromEntries([...days, chests].map((list, index) => [index + 1, list]));
}

function task(type: string, target: number, done: number, day: number, desc: string) {
  return {
    type,
    play_type: 1,
    unit: done,
    times_allowed: target,
    reward_coins: 1000 * (day + 1),
    reward_coins_type: MoneyType.BONUS,
    reward_exp: 10,
    desc,
    is_show: day < 2 ? 1 : 0,
    is_completed: done >= target ? 1 : 0,
    is_receive: type === 'login' && done ? 1 : 0,
  };
}

const repeated = (index: number, done: number, target: number) => ({
  ...task('play_game_round', target, done, 0, `Play ${target} games`),
  task_index: index,
  go_route: 1,
});

const chest = (unit: number, times_allowed: number) => ({
  unit,
  times_allowed,
  is_receive: 0,
  receive_num: 3,
  reward_coins: 0,
});

const levels = Array.from({ length: 15 }, (_, i) => i + 1);

const vipInfo = {
  level: '2',
  status: '1',
  avatar_frame_id: '2',
  avatar_frame_status: '1',
  join_show_status: '1',
  extra_withdraw_num_used: '0',
  free_withdraw_num_used: '0',
  dedicated_customer_service_status: '0',
  customer_service: { whatsapp: '0', telegram: '0' },
  pot_info: { prize_num: 0, can_reward_time: 0, status: 0 },
  level1_upgrade_prize_receive_status: '1',
  level2_upgrade_prize_receive_status: '0',
};

const vipLevel = (level: number) => ({
  level: String(level),
  wp: level * level * 50,
  extra_withdraw_status: '1',
  extra_withdraw_num: level,
  free_withdraw_num_status: level > 3 ? '1' : '0',
  free_withdraw_num: level > 3 ? level - 3 : 0,
  upgrade_prize_status: '1',
  upgrade_prize_type: '4',
  upgrade_prize_num: level * 5000,
  weekly_prize_status: level > 1 ? '1' : '0',
  weekly_prize_type: '4',
  weekly_prize_num: level * 1000,
  avatar_frame_status: '1',
  join_show_status: level > 4 ? '1' : '0',
  charges_fee_discount_status: level > 5 ? '1' : '0',
  charges_fee_discount_percent: level,
  dedicated_customer_service_status: level > 9 ? '1' : '0',
  open_vip_price: 100,
});
