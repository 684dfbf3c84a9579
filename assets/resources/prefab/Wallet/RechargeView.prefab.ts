import { handler, script, WebView } from '#engine';
import { everywhere, group, lang, popUp, roundButton, text, topBar, waitingEye } from '#kit';
import { RechargeView } from '#src/Game/client/logic/Wallet/RechargeView';

export default () => {
  const view = new RechargeView();
  const page = group('Page', { ...everywhere(), top: 88 }).attach(WebView, {
    loads: [handler(view, 'rechargeViewEvent')],
  });
  const back = roundButton('blue', 'back', {
    left: 24,
    width: 56,
    taps: handler(view, 'onCloseClicked'),
    key: 'Escape',
  });
  // in the bar, because the page covers everything else
  const waiting = waitingEye({ right: 24, width: 64, height: 64, scale: 0.7 });
  const bar = topBar(back, text('heading', lang('WAL_PU')), waiting);
  return script(popUp('RechargeView', {}, page, bar), view, { RechargeView: page, ProgressNode: waiting });
};
