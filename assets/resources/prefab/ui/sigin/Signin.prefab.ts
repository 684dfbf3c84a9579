import { handler, script } from '#engine';
import {
  button,
  color,
  flyingCoin,
  glyph,
  group,
  lang,
  panel,
  picture,
  popUp,
  roundButton,
  text,
} from '#kit';
import { Signin } from '#src/Game/client/logic/ui/Signin/Signin';
import { day } from './day';

const DAYS = 7;
const PITCH = 165;
const FIRST = -495;

export default () => {
  const ui = new Signin();
  const Items = Array.from({ length: DAYS }, (_, index) => day({ x: FIRST + index * PITCH, y: 61 }));
  const Marker = picture('white/glow', {
    y: 70,
    width: 300,
    height: 420,
    color: color.gold,
    active: false,
  }).node;
  const SigninBtn = button('gold', lang('REWARD_COLLECT'), {
    y: -227,
    width: 332,
    height: 90,
    taps: handler(ui, 'onSigninClicked'),
    active: false,
  });
  const Time = text('money', '', { x: -84, y: -17, width: 220, lines: 1, align: 'left', size: 32 });
  const help = roundButton('blue', 'help', {
    x: 540,
    y: -226,
    width: 56,
    taps: handler(ui, 'onHelpClicked'),
  });
  const Panel = panel(
    'list',
    { title: lang('SIGNIN_TITLE'), close: handler(ui, 'onCloseClicked') },
    ...[-481, -264, 264, 481].map((x) => picture('signIn/garland', { x, y: 286, scaleX: 1.08 })),
    Marker,
    ...Items,
    picture(
      'ui/well',
      { x: -412, y: -225, width: 310, height: 95 },
      glyph('clock', 40, { x: -117, color: color.money }),
      nextTime(),
      Time,
    ),
    SigninBtn,
    help,
  );
  const { jingbi, light } = flyingCoin({ y: 60 });
  const root = popUp('Signin', {}, group('Window', {}, Panel), light, jingbi);
  return script(root, ui, { Panel, Items, SigninBtn, Time, Marker, jingbi, light });
};

/** The text ends with an empty line, on which the countdown stands. */
const nextTime = () =>
  text('label', lang('SIGNIN_NEXT'), {
    x: -84,
    y: 3,
    width: 222,
    lines: 2,
    align: 'left',
    size: 20,
    color: color.soft,
  });
