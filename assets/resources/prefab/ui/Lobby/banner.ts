import { handler, PageView } from '#engine';
import { color, group, picture, row, waitingEye } from '#kit';
import type { LobbyView } from '#src/Game/client/logic/ui/Lobby/LobbyView';

/** The size of the operator's pictures. */
const PAGE = { width: 204, height: 478 };
const MOST = 8;

export function banner(ui: LobbyView) {
  const loading = waitingEye({ name: 'Loading' });
  const BannerItem = picture('', { name: 'BannerItem', ...PAGE, active: false }, loading);
  const content = group('BannerContent', { height: PAGE.height });
  const Banner = group('Banner', { ...PAGE, clip: 'box' }, content).attach(PageView, {
    content,
    turns: [handler(ui, 'onBannerTurning')],
  });
  const dots = Array.from({ length: MOST }, () =>
    picture('white/pill', { width: 9, height: 9, color: color.soft, active: false }),
  );
  const root = group(
    'BannerFrame',
    { left: 20, y: 9, width: PAGE.width + 10, height: PAGE.height + 10 },
    ground(),
    Banner,
    BannerItem,
    picture('ui/rim', { width: PAGE.width + 10, height: PAGE.height + 10 }),
    row({ y: 16 - PAGE.height / 2, gap: 8 }, ...dots),
  );
  return { root, Banner, BannerItem: BannerItem.node, BannerDots: dots.map(({ node }) => node) };
}

/** Lies behind the pictures, and shows as long as there are none. */
const ground = () =>
  picture(
    'white/round',
    { ...PAGE, corners: [color.rubyDark, color.rubyDark, color.ruby, color.ruby] },
    picture('white/glow', { width: 240, height: 240, color: color.gold, opacity: 120 }),
    picture('ui/eye', { width: 83, height: 120 }),
  );
