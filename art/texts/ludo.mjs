export default {
  LUDO_REMIND: { en: 'REMIND', hindi: 'ध्यान दें' },
  LUDO_CONFIRM: { en: 'CONFIRM', hindi: 'हाँ' },
  LUDO_CANCEL: { en: 'CANCEL', hindi: 'रद्द करें' },
  LUDO_LEAVE: {
    en: 'Exit from the lobby you will lose game and,the buy-in.Are you sure to leave the game?',
    hindi: 'लॉबी में जाने पर आप गेम और उसकी एंट्री फ़ीस हार जाएँगे। क्या आप सच में गेम छोड़ना चाहते हैं?',
  },
  LUDO_GIVE_UP: {
    en: 'If you surrender,you will lose your entry fee to this game.Are you sure to surrender?',
    hindi: 'हार मानने पर आपकी एंट्री फ़ीस चली जाएगी। क्या आप सच में हार मानना चाहते हैं?',
  },
  LUDO_DISSOLVED: {
    en: 'The network connection is abnormal, the room has been dissolved',
    hindi: 'नेटवर्क कनेक्शन में गड़बड़ी है, रूम बंद कर दिया गया है',
  },
  LUDO_NO_SWITCH: {
    en: 'You con’t switch rooms right now.',
    hindi: 'अभी आप टेबल नहीं बदल सकते।',
  },
  LUDO_WAITING: {
    en: 'Waiting for more players to join to start the game.',
    hindi: 'गेम शुरू होने के लिए और खिलाड़ियों का इंतज़ार है।',
  },
  LUDO_AUTO: {
    en: 'In auto play. touch the screen to continue the game.',
    hindi: 'ऑटो प्ले चालू है। खेल जारी रखने के लिए स्क्रीन छुएँ।',
  },
  LUDO_SURRENDER: { en: 'Surrender', hindi: 'हार मानें' },
  LUDO_MENU: { en: 'Menu', hindi: 'मेनू' },
  LUDO_SETTING: { en: 'Setting', hindi: 'सेटिंग' },
  LUDO_SETTINGS: { en: 'SETTINGS', hindi: 'सेटिंग्स' },
  LUDO_RULES: { en: 'HOW TO PLAY', hindi: 'कैसे खेलें' },
  LUDO_RESULT: { en: 'Result', hindi: 'नतीजा' },
  LUDO_WINNER: { en: 'WINNER', hindi: 'विजेता' },
  LUDO_LOST: { en: 'LOST', hindi: 'हार' },
  LUDO_CONTINUE: { en: 'CONTINUE', hindi: 'जारी रखें' },
  LUDO_LOBBY: { en: 'LOBBY', hindi: 'लॉबी' },
};
