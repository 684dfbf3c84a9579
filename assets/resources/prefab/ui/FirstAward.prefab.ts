import { handler, script } from '#engine';
import { button, color, flyingCoin, group, lang, picture, popUp, row, text } from '#kit';
import { FirstAward } from '#src/Game/client/logic/active/FirstAward';
import { deal } from '../active/deal';

export default () => {
  const ui = new FirstAward();
  const close = handler(ui, 'onCloseClicked');
  const Numberone = text('money', '', { size: 64, weight: 800, width: 270, lines: 1 });
  const Numbertwo = text('number', '', { color: color.money });
  const back = button('blue', lang('SIGN_BACK'), { width: 220, height: 76, taps: close });
  const PlayButton = button('gold', lang('FIRST_AWARD_PLAY'), {
    width: 320,
    height: 76,
    taps: handler(ui, 'onPlayBtnClicked'),
  }).node;
  const AlertPanel = deal(
    'violet',
    { title: lang('FIRST_AWARD_TITLE'), picture: picture('props/treasure', { y: 204, scale: 1.6 }), close },
    picture('offers/sum', { y: -30, width: 330, height: 96 }, Numberone),
    row(
      { y: -116, gap: 10, height: 40 },
      picture('chip/rupee', { width: 32, height: 32 }),
      Numbertwo,
      text('label', lang('FIRST_AWARD_TIPS')),
    ),
    row({ y: -218, gap: 30 }, back, PlayButton),
  );
  const { jingbi, light } = flyingCoin();
  const root = popUp('FirstAward', {}, group('Window', {}, AlertPanel), light, jingbi);
  return script(root, ui, { AlertPanel, PlayButton, Numberone, Numbertwo, jingbi, light });
};
