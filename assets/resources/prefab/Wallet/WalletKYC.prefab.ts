import { handler, type Node, script } from '#engine';
import { lang, oneOf, pagePanel, popUp, roundButton, row, tab } from '#kit';
import { WalletKYC } from '#src/Game/client/logic/Wallet/WalletKYC';
import { kycContacts } from './kycContacts';
import { kycDocument } from './kycDocument';

export default (): Node => {
  const screen = new WalletKYC();
  const at = { width: 260, height: 54 };
  const contacts = tab(lang('KYC_CONTACTS'), {
    ...at,
    checked: true,
    taps: handler(screen, 'onToggleMobClicked'),
  });
  const document = tab(lang('KYC_DOCUMENT'), { ...at, taps: handler(screen, 'onToggleDocClicked') });
  const Mobile = kycContacts();
  const Document = kycDocument();
  const box = pagePanel(
    { title: lang('DOC_KYC'), close: handler(screen, 'onCloseClicked') },
    oneOf(row({ y: 230, gap: 16 }, contacts, document)),
    roundButton('blue', 'head', { x: 540, y: 230, taps: handler(screen, 'onServiceClicked') }),
    Mobile,
    Document,
  );
  return script(popUp('WalletKYC', {}, box), screen, {
    Toggle_Mobile: contacts,
    Toggle_Document: document,
    Mobile,
    Document,
  }).node;
};
