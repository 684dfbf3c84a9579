import type { Controller } from '../world';

export const vip: Controller = {
  updateLastLoginTime: () => ({ code: 200 }),
  getUserVipInfo: () => ({ code: 200, data: vipInfo }),
  getVipConfigList: () => ({ code: 200, data: Object.fromEntries(levels.map((n) => [n, vipLevel(n)])) }),
  getUserWp: () => ({
    code: 200,
    data: { current_level: 2, current_wp: 140, upgrade_need_wp: 60, status: 1 },
  }),
  getGiftList: () => ({ code: 1, data: { list: [] } }),
};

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
