export default {
  SHELL_CALL_BREAK: { en: 'Call Break', hindi: 'कॉल ब्रेक' },
  SHELL_HANDS_3: { en: '3 HANDS', hindi: '3 बाज़ियाँ' },
  SHELL_HANDS_5: { en: '5 HANDS', hindi: '5 बाज़ियाँ' },
  SHELL_SPIN: { en: 'SPIN', hindi: 'घुमाएँ' },
  SHELL_SLOTS: { en: 'Slots', hindi: 'स्लॉट्स' },
  SHELL_SOLITAIRE: { en: 'Solitaire', hindi: 'सॉलिटेयर' },
  SHELL_YOU_WIN: { en: 'YOU WIN', hindi: 'आप जीत गए' },
  SHELL_CONTINUE: { en: 'Continue', hindi: 'आगे खेलें' },
  SHELL_EXIT: { en: 'Exit', hindi: 'बाहर जाएँ' },
};
