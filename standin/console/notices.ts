import { paths, sitePage } from '../paths';

/** What a tap on a notice opens. */
const WEB_PAGE = 2;
const SHOP = 3;
const MONTH_CARDS = 6;
const VIP = 11;
/** Places where a picture shows. */
const AFTER_LOGIN = 1;
const WHEN_ASKED_FOR = 2;
const LOBBY_BANNER = 3;

/** The operator's pictures. */
export const notices = (origin: string) => [
  picture(origin, 'festival', { key: 101, pic_jump_type: SHOP, active_order: 30 }),
  picture(origin, 'vip', { key: 102, pic_jump_type: VIP, active_order: 20 }),
  picture(origin, 'rules', {
    key: 103,
    pic_jump_type: WEB_PAGE,
    pic_jump_http_url: sitePage(origin, 'rules.html'),
    active_order: 10,
  }),
  picture(origin, 'gift', {
    key: 104,
    pic_type: AFTER_LOGIN,
    pic_jump_type: SHOP,
    active_order: 9,
    red_dot: 1,
  }),
  picture(origin, 'cards', { key: 105, pic_type: AFTER_LOGIN, pic_jump_type: MONTH_CARDS, active_order: 8 }),
  picture(origin, 'friends', {
    key: 106,
    pic_type: WHEN_ASKED_FOR,
    pic_jump_type: WEB_PAGE,
    pic_jump_http_url: sitePage(origin, 'share.html'),
    active_order: 7,
  }),
];

const picture = (origin: string, name: string, more: object) => ({
  title: name,
  pic_url: `${origin}${paths.pictures}/${name}.webp`,
  pic_type: LOBBY_BANNER,
  stay_time: 5,
  red_dot: 0,
  ...more,
});
