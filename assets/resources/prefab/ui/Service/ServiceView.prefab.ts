import { handler, InputBlocker, script, WebView } from '#engine';
import {
  button,
  closeButton,
  color,
  column,
  glyph,
  group,
  lang,
  listRow,
  panel,
  picture,
  popUp,
  pressable,
  roundButton,
  text,
  waitingEye,
} from '#kit';
import { ServiceView } from '#src/Game/client/logic/ui/Service/ServiceView';

const PAGE = { x: 204, y: -16, width: 736, height: 548 };
const SIDE = { x: -384, width: 380 };

export default () => {
  const view = new ServiceView();
  const page = group('Page', PAGE).attach(WebView, { loads: [handler(view, 'onWebViewEvent')] });
  const waiting = waitingEye(PAGE);
  const close = closeButton(handler(view, 'onCloseClicked'));
  const back = roundButton('blue', 'back', {
    x: -594,
    y: 308,
    width: 52,
    taps: handler(view, 'onCloseClicked'),
    key: 'Escape',
  });
  const answer = text('body', '', { width: SIDE.width - 48 });
  const tips = picture(
    'ui/panel-plain',
    { name: 'DecTips', x: SIDE.x, y: -16, width: SIDE.width + 12, height: 560, active: false },
    answer,
    closeButton(handler(view, 'onTipsCloseClicked'), { x: SIDE.width / 2 - 16, y: 262 }),
  );
  tips.node.attach(InputBlocker);
  const box = panel(
    'list',
    { title: lang('SERVICE_TITLE'), close },
    back,
    picture('ui/well', { ...PAGE, width: PAGE.width + 8, height: PAGE.height + 8 }),
    waiting,
    page,
    text('heading', lang('SERVICE_FAQ'), { x: SIDE.x, y: 246, size: 34 }),
    column({ x: SIDE.x, y: 52, gap: 8 }, ...[1, 2, 3, 4, 5].map(ask)),
    text('label', lang('SERVICE_MORE'), {
      x: SIDE.x,
      y: -166,
      width: SIDE.width,
      lines: 2,
      color: color.soft,
    }),
    button('gold', lang('SERVICE_CHAT'), {
      x: SIDE.x,
      y: -248,
      width: SIDE.width,
      glyph: 'head',
      taps: handler(view, 'onLiveChatClicked'),
    }),
    tips,
  );
  return script(popUp('ServiceView', {}, box), view, {
    RechargeView: page,
    ProgressNode: waiting,
    CloseButton: close.node,
    DecTips: tips.node,
    DecTipsTxt: answer,
  });

  function ask(number: number) {
    const label = text('label', lang(`SERVICE_QUESTION_${number}`), {
      x: 24 - SIDE.width / 2,
      width: 300,
      lines: 1,
      align: 'left',
    });
    const sign = glyph('right', 22, { x: SIDE.width / 2 - 28, color: color.gold });
    const row = listRow('plain', { width: SIDE.width, height: 58 }, label, sign);
    return pressable(row, handler(view, 'onQuestionClicked', String(number)), { scale: 0.98 });
  }
};
