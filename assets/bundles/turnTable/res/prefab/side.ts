import { Button, handler, type Part } from '#engine';
import {
  button,
  color,
  everywhere,
  glyph,
  group,
  lang,
  panel,
  picture,
  pressable,
  roundButton,
  shine,
  text,
} from '#kit';
import type { TurnTable } from '#src/Game/client/logic/ui/TurnTable/TurnTable';

const SIDE = { x: 386, y: -6 };
const WIDTH = 372;

/** The panel beside the wheel: how many spins the player has, and all buttons. */
export function sidePanel(ui: TurnTable) {
  const countsValue = text('big', '', { x: -162, y: 137, align: 'left', maxWidth: 78 });
  countsValue.gradient = shine.gold;
  const box = panel(
    'own',
    { ...SIDE, width: 428, height: 548, title: lang('WHEEL_TITLE'), close: handler(ui, 'onClose') },
    picture('ui/well', { y: 156, width: WIDTH, height: 112 }),
    text('label', lang('WHEEL_LEFT'), { x: -162, y: 182, align: 'left', maxWidth: 156, color: color.soft }),
    countsValue,
    roundButton('blue', 'help', { x: -50, y: 140, width: 44, taps: handler(ui, 'onCountMsg') }),
    button('teal', lang('WHEEL_BUY'), { x: 88, y: 157, width: 172, taps: handler(ui, 'onBuy') }),
    topPrize(ui),
    button('blue', lang('WHEEL_ADDRESS'), {
      glyph: 'edit',
      y: -80,
      width: WIDTH,
      height: 54,
      taps: handler(ui, 'onAddress'),
    }),
    button('gold', lang('WHEEL_SPIN'), {
      y: -198,
      width: WIDTH,
      height: 96,
      size: 44,
      taps: handler(ui, 'onSpin'),
    }),
  );
  return { box, countsValue };
}

const topPrize = (ui: TurnTable) =>
  pressable(
    picture(
      'wheel/top',
      { y: 24 },
      picture('wheel/phone', { x: -121, y: 4, angle: 8, scale: 1.08 }),
      text('caption', lang('WHEEL_TOP'), { x: -50, y: 18, align: 'left', maxWidth: 180, color: color.main }),
      text('number', lang('WHEEL_PHONE'), { x: -50, y: -16, align: 'left', maxWidth: 190 }),
      glyph('right', 30, { x: 159, color: color.money }),
    ),
    handler(ui, 'onTopPrize'),
  );

/** Two explanations; a tap anywhere closes them. */
export function explanations(ui: TurnTable) {
  const tipsMsgBg_txt = text('body', '', { width: 380 });
  const box = picture('ui/panel-plain', { x: SIDE.x, y: 20, width: 428, height: 176 }, tipsMsgBg_txt);
  const phone = picture(
    'wheel/award-plate',
    { x: SIDE.x, y: SIDE.y + 24 - 10 },
    picture('wheel/phone', { scale: 1.3 }),
  );
  const layer = (name: string, hide: 'onHideCountMsg' | 'onHideTopPrize', part: Part) => {
    const made = group(name, { ...everywhere(), active: false }, part);
    made.attach(Button, { clicks: [handler(ui, hide)], isNotPlaySound: true, key: 'Escape' });
    return made;
  };
  return {
    tipsMsg: layer('tipsMsg', 'onHideCountMsg', box),
    tipsMsgBg_txt,
    phoneMsg: layer('phoneMsg', 'onHideTopPrize', phone),
  };
}
