import { deployment } from '#src/deployment';
import { paths } from '../paths';

/** What a tap on a notice opens. */
const WEB_PAGE = 2;
const SHOP = 3;
const VIP = 11;
const LOBBY_BANNER = 3;

/** The pictures that turn in the lobby. */
export const banners = (origin: string) => [
  banner(origin, 'festival', { key: 101, pic_jump_type: SHOP, active_order: 30 }),
  banner(origin, 'vip', { key: 102, pic_jump_type: VIP, active_order: 20 }),
  banner(origin, 'rules', {
    key: 103,
    pic_jump_type: WEB_PAGE,
    pic_jump_http_url: `${origin}${deployment.website}/rules.html`,
    active_order: 10,
  }),
];

const banner = (origin: string, name: string, more: object) => ({
  title: name,
  pic_url: `${origin}${paths.pictures}/${name}.webp`,
  pic_type: LOBBY_BANNER,
  stay_time: 5,
  red_dot: 0,
  ...more,
});
