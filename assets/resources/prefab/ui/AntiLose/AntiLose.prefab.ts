import { handler, script } from '#engine';
import { button, closeButton, color, lang, panel, picture, popUp, row, text, titleBar } from '#kit';
import { AntiLose } from '#src/Game/client/logic/ui/AntiLose/AntiLose';

export default () => {
  const ui = new AntiLose();
  const close = handler(ui, 'onCloseClick');
  const CloseButton = closeButton(close, { name: 'close' }).node;
  const later = { name: 'later', width: 260, height: 76, taps: close };
  const LaterButton = button('blue', lang('VERSION_LATER'), later).node;
  const now = button('gold', lang('VERSION_NOW'), {
    width: 300,
    height: 76,
    taps: handler(ui, 'onDownloadClick'),
  });
  const Title1 = titleBar(lang('VERSION_SOFT'), { name: 'Title1', y: 208, maxWidth: 640 }).node;
  const Title2 = titleBar(lang('VERSION_FORCED'), {
    name: 'Title2',
    y: 208,
    maxWidth: 640,
    active: false,
  }).node;
  const rewardTxt = text('body', '', {
    name: 'rewardTxt',
    x: -150,
    y: -30,
    width: 490,
    lines: 2,
    align: 'left',
    color: color.money,
  });
  const AlertPanel = panel(
    'own',
    { name: 'AlertPanel', width: 760, height: 420, close: CloseButton },
    picture('white/glow', { x: -260, y: 44, width: 240, height: 240, color: color.gold, opacity: 110 }),
    picture('props/shield', { x: -260, y: 44, scale: 1.5 }),
    text('body', lang('VERSION_TEXT'), { x: -150, y: 74, width: 490, lines: 3, align: 'left' }),
    rewardTxt,
    row({ y: -142, gap: 30 }, LaterButton, now),
    Title1,
    Title2,
  );
  return script(popUp('AntiLose', {}, AlertPanel), ui, {
    AlertPanel,
    Title1,
    Title2,
    rewardTxt,
    CloseButton,
    LaterButton,
  });
};
