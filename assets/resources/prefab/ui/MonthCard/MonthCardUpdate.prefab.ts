import { handler, script } from '#engine';
import { button, color, lang, picture, popUp, text } from '#kit';
import { MonthCardUpdate } from '#src/Game/client/logic/ui/MonthCard/MonthCardUpdate';
import { offerPanel } from '../../active/offerPanel';

export default () => {
  const ui = new MonthCardUpdate();
  const Amount = text('money', '', { size: 52, weight: 800, width: 230, lines: 1 });
  const AlertPanel = offerPanel(
    'teal',
    {
      width: 640,
      height: 470,
      title: lang('MONTHCARD_BTN_NAME'),
      close: handler(ui, 'close'),
      rays: { x: 0, y: 100 },
    },
    picture('white/glow', { y: 100, width: 320, height: 220, color: color.gold, opacity: 130 }),
    picture('monthCards/coupon3', { y: 120, scale: 1.5 }),
    text('body', lang('MONTHCARD_ENDED'), { y: 22, width: 540, lines: 2 }),
    picture('offers/sum', { y: -70, width: 260, height: 78 }, Amount),
    button('gold', lang('REWARD_COLLECT'), {
      y: -164,
      width: 260,
      height: 62,
      taps: handler(ui, 'onReceiveClicked'),
    }),
  );
  return script(popUp('MonthCardUpdate', {}, AlertPanel), ui, { AlertPanel, Amount });
};
