import { InputBlocker, type Part, script } from '#engine';
import { color, everywhere, flyingCoin, ground, group, picture, popUp, text, waitingEye } from '#kit';
import { TurnTable } from '#src/Game/client/logic/ui/TurnTable/TurnTable';
import { AWARD, awardLayer } from './award';
import { wheel } from './disc';
import { explanations, sidePanel } from './side';

export default () => {
  const ui = new TurnTable();
  const { whole, ...disc } = wheel();
  const { box, ...side } = sidePanel(ui);
  const won = awardLayer(ui);
  const { phoneMsg, tipsMsg, tipsMsgBg_txt } = explanations(ui);
  const tips_txt = text('label', '', { size: 21, width: 1160, lines: 1, color: color.soft });
  const waiting = Object.assign(waitingEye({ ...AWARD, scale: 1.4 }), { active: false });
  const lockScreen = group('lockScreen', { ...everywhere(), active: false }, waiting);
  lockScreen.attach(InputBlocker);
  const coin = flyingCoin(AWARD);

  const page = popUp(
    'TurnTable',
    { clear: true },
    ground('wheel/ground'),
    ...garlands(),
    whole,
    strip(tips_txt),
    box,
    tipsMsg,
    phoneMsg,
    won.showItem,
    coin.light,
    coin.jingbi,
    lockScreen,
  );
  return script(page, ui, {
    ...disc,
    ...side,
    ...won,
    tips_txt,
    tipsMsg,
    tipsMsgBg_txt,
    phoneMsg,
    lockScreen,
    waiting,
    ...coin,
  });
};

const garlands = (): Part[] =>
  [-868, -528, 152, 492, 832].map((x) => picture('login/garland', { x, top: -14 }));

/** A bar across the foot of the screen. */
const strip = (rules: Part): Part =>
  picture('ui/bottom-bar', { name: 'rules', bottom: 0, left: 0, right: 0, height: 52 }, rules);
