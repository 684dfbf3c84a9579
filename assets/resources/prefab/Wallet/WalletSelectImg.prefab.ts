import { handler, type Node, script } from '#engine';
import { button, color, lang, panel, picture, popUp, row, text } from '#kit';
import { WalletSelectImg } from '#src/Game/client/logic/Wallet/WalletSelectImg';

export default (): Node => {
  const chooser = new WalletSelectImg();
  const front = picture('withdraw/card-front', { y: 96, active: false });
  const back = picture('withdraw/card-back', { y: 96, active: false });
  const tip = (id: string, y: number) =>
    text('label', lang(id), { y, width: 640, lines: 1, size: 20, color: color.soft });
  const close = handler(chooser, 'onCloseClicked');
  const box = panel(
    'own',
    { width: 720, height: 470, close },
    front,
    back,
    tip('WALLET_SEL_IMG_TIP1', -32),
    tip('WALLET_SEL_IMG_TIP2', -66),
    row(
      { y: -158, gap: 16 },
      button('red', lang('WALLET_SEL_IMG_TITLE3'), { width: 160, taps: close }),
      button('blue', lang('WALLET_SEL_IMG_TITLE2'), {
        width: 250,
        taps: handler(chooser, 'onSelectClicked'),
      }),
      button('gold', lang('WALLET_SEL_IMG_TITLE1'), {
        width: 210,
        taps: handler(chooser, 'onPhotographClicked'),
      }),
    ),
  );
  return script(popUp('WalletSelectImg', { outside: close }, box), chooser, {
    AadhaarFront: front.node,
    AadhaarBack: back.node,
  }).node;
};
