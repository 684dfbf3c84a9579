import { handler, script } from '#engine';
import { button, flyingCoin, group, lang, picture, popUp, row, text } from '#kit';
import { FirstAward } from '#src/Game/client/logic/active/FirstAward';
import { deal } from '../active/deal';

export default () => {
  const ui = new FirstAward();
  const close = handler(ui, 'onCloseClicked');
  const Numberone = text('money', '', { size: 64, weight: 800, maxWidth: 320 });
  const collect = button('gold', lang('REWARD_COLLECT'), { width: 320, height: 76, taps: close });
  const PlayButton = button('teal', lang('FIRST_AWARD_PLAY'), {
    width: 320,
    height: 76,
    taps: handler(ui, 'onPlayBtnClicked'),
  }).node;
  const AlertPanel = deal(
    'violet',
    { title: lang('FIRST_AWARD_TITLE'), picture: picture('props/treasure', { y: 204, scale: 1.6 }), close },
    picture(
      'offers/sum',
      { y: -44, width: 430, height: 104 },
      row({ gap: 14 }, picture('chip/rupee', { width: 60, height: 65 }), Numberone),
    ),
    text('body', lang('FIRST_AWARD_TIPS'), { y: -128 }),
    row({ y: -218, gap: 30 }, PlayButton, collect),
  );
  const { jingbi, light } = flyingCoin();
  const root = popUp('FirstAward', {}, group('Window', {}, AlertPanel), light, jingbi);
  return script(root, ui, { AlertPanel, PlayButton, Numberone, jingbi, light });
};
