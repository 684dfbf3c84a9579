export default {
  LUDO_REMIND: { en: 'Reminder', hindi: 'ध्यान दें' },
  LUDO_CONFIRM: { en: 'Confirm', hindi: 'हाँ' },
  LUDO_CANCEL: { en: 'Cancel', hindi: 'नहीं' },
  LUDO_LEAVE: {
    en: 'If you exit to the lobby, you lose the game and the buy-in. Are you sure you want to leave?',
    hindi: 'लॉबी में जाने पर आप गेम और उसकी एंट्री फ़ीस हार जाएँगे। क्या आप सच में गेम छोड़ना चाहते हैं?',
  },
  LUDO_SWITCH: {
    en: 'If you switch tables, you lose the game and the buy-in. Are you sure you want to switch?',
    hindi: 'टेबल बदलने पर आप गेम और उसकी एंट्री फ़ीस हार जाएँगे। क्या आप सच में टेबल बदलना चाहते हैं?',
  },
  LUDO_GIVE_UP: {
    en: 'If you surrender, you lose your entry fee. Are you sure you want to surrender?',
    hindi: 'हार मानने पर आपकी एंट्री फ़ीस चली जाएगी। क्या आप सच में हार मानना चाहते हैं?',
  },
  LUDO_NO_MONEY: {
    en: 'You don’t have enough money for the next game. Add some to play on?',
    hindi: 'अगले गेम के लिए आपके पास काफ़ी पैसे नहीं हैं। खेलते रहने के लिए पैसे जोड़ें?',
  },
  LUDO_DISSOLVED: {
    en: 'The network connection is abnormal, the room has been dissolved',
    hindi: 'नेटवर्क कनेक्शन में गड़बड़ी है, रूम बंद कर दिया गया है',
  },
  LUDO_NO_SWITCH: {
    en: 'You can’t switch rooms right now.',
    hindi: 'अभी आप टेबल नहीं बदल सकते।',
  },
  LUDO_WAITING: {
    en: 'Waiting for more players to join to start the game.',
    hindi: 'गेम शुरू होने के लिए और खिलाड़ियों का इंतज़ार है।',
  },
  LUDO_AUTO: {
    en: 'Auto play is on. Touch the screen to continue the game.',
    hindi: 'ऑटो प्ले चालू है। खेल जारी रखने के लिए स्क्रीन छुएँ।',
  },
  LUDO_SURRENDER: { en: 'Surrender', hindi: 'हार मानें' },
  LUDO_MENU: { en: 'Menu', hindi: 'मेनू' },
  LUDO_SETTING: { en: 'Settings', hindi: 'सेटिंग्स' },
  LUDO_SETTINGS: { en: 'SETTINGS', hindi: 'सेटिंग्स' },
  LUDO_RULES: { en: 'How to Play', hindi: 'कैसे खेलें' },
  LUDO_RULE_1: {
    en: 'A token takes off when you roll a six. A six also gives you an extra turn to roll the dice.',
    hindi: 'छक्का आने पर गोटी घर से निकलती है। छक्के पर पासा फेंकने की एक और बारी भी मिलती है।',
  },
  LUDO_RULE_2: {
    en: 'You win when all of your four tokens reach the end first.',
    hindi: 'जिसकी चारों गोटियाँ सबसे पहले मंज़िल पर पहुँचें, वही जीतता है।',
  },
  LUDO_RULE_2_FAST: {
    en: 'You start with two tokens on the board, and win when one of your tokens reaches the end first.',
    hindi: 'आपकी दो गोटियाँ शुरू से बोर्ड पर होती हैं। जिसकी एक गोटी सबसे पहले मंज़िल पर पहुँचे, वही जीतता है।',
  },
  LUDO_RULE_3: {
    en: "Tokens of different colors can kill each other. You get an EXTRA TURN to roll the dice if you kill an opponent's token.",
    hindi: 'अलग रंग की गोटियाँ एक-दूसरे को काट सकती हैं। विरोधी की गोटी काटने पर पासा फेंकने की एक और बारी मिलती है।',
  },
  LUDO_RULE_4: {
    en: 'Tokens on the start squares and star squares are protected and cannot be killed.',
    hindi: 'शुरुआती खानों और तारे वाले खानों पर गोटियाँ सुरक्षित हैं, उन्हें काटा नहीं जा सकता।',
  },
  LUDO_RULE_5: {
    en: 'On the end track you need exactly the points that are left to the end. Extra points make your token move backwards.',
    hindi: 'आख़िरी रास्ते पर ठीक उतने ही अंक चाहिए जितनी मंज़िल की दूरी है, नहीं तो बचे हुए अंक गोटी को पीछे ले जाते हैं।',
  },
  LUDO_RESULT: { en: 'Result', hindi: 'नतीजा' },
  LUDO_WINNER: { en: 'WINNER', hindi: 'विजेता' },
  LUDO_LOST: { en: 'LOST', hindi: 'हार' },
  LUDO_CONTINUE: { en: 'CONTINUE', hindi: 'जारी रखें' },
  LUDO_LOBBY: { en: 'LOBBY', hindi: 'लॉबी' },
};
