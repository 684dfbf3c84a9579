import { type Button, handler, type Label, script } from '#engine';
import { button, color, labelOf, lang, listRow, panel, picture, popUp, row, text } from '#kit';
import { GameOverItem, LuDoGameOver } from '#src/Game/Ludo/LuDoGameOver';
import { cup, petals } from './parts/victory';

const WIDTH = 812;
const FIRST = 176;
const ROW = 92;

export default () => {
  const ui = new LuDoGameOver();
  const BTN_TO_LOBBY = button('blue', lang('LUDO_LOBBY'), {
    name: 'BTN_TO_LOBBY',
    width: 230,
    height: 66,
    taps: handler(ui, 'onTouchToLobby'),
  });
  const BTN_CONTINUE = button('gold', lang('LUDO_CONTINUE'), {
    name: 'BTN_CONTINUE',
    width: 290,
    height: 66,
    taps: handler(ui, 'onTouchContinue'),
  });
  const BTN_TIME = secondsOn(BTN_CONTINUE);
  const items = [0, 1, 2, 3].map(item);
  const box = panel(
    'own',
    { width: 880, height: 552, y: -58, title: lang('LUDO_RESULT') },
    ...items,
    row({ y: -210, gap: 32 }, BTN_TO_LOBBY, BTN_CONTINUE),
  );
  return script(popUp('gameOver', {}, petals(), cup(), box), ui, {
    items,
    BTN_CONTINUE,
    BTN_TIME,
    BTN_TO_LOBBY,
  });
};

/** A disc in the button, beside its caption. */
function secondsOn(button: Button): Label {
  Object.assign(labelOf(button).node, { x: -30, width: 190 });
  const seconds = text('number', '', { name: 'BTN_TIME', size: 24, color: color.gold });
  button.node.add(
    picture('white/circle', { x: 104, width: 40, height: 40, color: color.onGold }, seconds).node,
  );
  return seconds;
}

function item(place: number): GameOverItem {
  const crown = picture('props/crown', { x: 34, width: 50, height: 50 });
  const WinnerIcon = picture('ui/row-picked', { name: 'WinnerIcon', width: WIDTH, height: 84 }, crown).node;
  const User_Name = text('row', '', { x: -314, width: 300, lines: 1, align: 'left', weight: 700 });
  const User_Source = text('number', '', {
    x: 374,
    y: 2,
    width: 190,
    lines: 1,
    align: 'right',
    size: 32,
    weight: 800,
  });
  const User_Vip = text('caption', '', { x: 374, y: -20, align: 'right', color: color.money, active: false });
  const WIN = text('row', lang('LUDO_WINNER'), { name: 'WIN', x: 114, weight: 800, color: color.money });
  const made = listRow(
    place % 2 ? 'other' : 'plain',
    { name: `GameOverItem${place}`, y: FIRST - place * ROW, width: WIDTH, height: 84, active: false },
    WinnerIcon,
    picture(`ludo/medal${place + 1}`, { x: -357 }),
    User_Name,
    WIN,
    User_Source,
    User_Vip,
  );
  return script(made, GameOverItem, { User_Name, User_Source, User_Vip, WIN, WinnerIcon });
}
