import { script } from '#engine';
import { everywhere, group, popUp, waitingEye } from '#kit';
import { marqueeStrip } from '#src/Game/client/component/marqueeStrip';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { LobbyView } from '#src/Game/client/logic/ui/Lobby/LobbyView';
import { banner } from './banner';
import { games } from './games';
import { kycForm } from './kycForm';
import { balances, playerBar, userView } from './playerBar';
import { roomList } from './roomList';
import { shortcuts, vipButton } from './shortcuts';

export default () => {
  const ui = new LobbyView();
  const { root: pages, ...pictures } = banner(ui);
  const { root: tiles, ...buttons } = games(ui);
  const { bar: foot, bindings: offers } = shortcuts(ui);
  const { bar: top, SupportButton } = playerBar(ui);
  const vip = vipButton(ui);
  const { root: player, ...head } = userView(ui, vip.VIPButton);
  const money = balances(ui);
  const papers = kycForm(ui);
  const PlayList = roomList();
  const loadingSub = popUp('loadingSub', { active: false }, waitingEye());

  const root = group(
    'LobbyView',
    everywhere(),
    tiles,
    pages,
    foot,
    top,
    player,
    marqueeStrip(PlayType.GAME_RB_FAST, { y: -250, width: 760, height: 23 }),
    money.CardDropView,
    PlayList,
    papers.kycLayer,
    loadingSub,
  );
  return script(root, ui, {
    PlayList,
    ...head,
    ...money,
    ...buttons,
    ...pictures,
    ...offers,
    ...vip,
    SupportButton,
    ...papers,
    loadingSub,
  });
};
