import { contains, handler, script } from '#engine';
import { button, checkbox, group, lang, panel, picture, popUp, pressable, row, text, waitingEye } from '#kit';
import { Notice } from '#src/Game/client/logic/ui/Notice/Notice';
import { ImageLoader } from '#src/Game/fromework/component/ImageLoader';

const PICTURE = { width: 832, height: 468 };

export default () => {
  const notice = new Notice();
  const next = handler(notice, 'onNextClicked');
  const toggle = checkbox();
  // a tap on the caption counts too
  toggle.node.hitArea = (at) => contains({ x: -24, y: -24, width: 330, height: 48 }, at);
  const caption = text('body', lang('NOTICE_TODAY'), { maxWidth: 400, align: 'left' });
  const shown = picture('', PICTURE);
  const loading = waitingEye();
  const box = panel(
    'own',
    { width: 900, height: 624, title: lang('PROMPT_NOTICE'), close: next },
    group(
      'Picture',
      { y: 24 },
      picture('ui/well', PICTURE),
      loading,
      pressable(shown, handler(notice, 'onImageClicked'), {}),
      picture('ui/rim', { width: PICTURE.width + 10, height: PICTURE.height + 10 }),
    ),
    row({ x: -PICTURE.width / 2, y: -260, anchorX: 0 }, toggle, caption),
    button('blue', lang('GENGXIN_QUEDING'), { x: 322, y: -258, height: 54, taps: next }),
  );
  return script(popUp('Notice', {}, box), notice, {
    TipsToggle: toggle,
    ImageViewImg: shown.node.attach(ImageLoader),
    ImageLoading: loading,
  });
};
