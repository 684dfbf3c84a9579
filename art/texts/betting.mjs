export default {
  COMPOSITE_TIPS_WAIT: { en: 'Please wait for the betting time', hindi: 'कृपया दाँव लगाने के समय का इंतज़ार करें' },
  COMPOSITE_BET_MAX: { en: 'Max %{money}%{num}', hindi: 'अधिकतम %{money}%{num}' },
  COMPOSITE_BET_REFUSED: { en: 'Your bet was not taken', hindi: 'आपका दाँव नहीं लगा' },
  BET_NOW: { en: 'Bet now', hindi: 'दाँव लगाएँ' },
  BET_START: { en: 'Start Betting', hindi: 'दाँव शुरू' },
  BET_STOP: { en: 'Stop Betting', hindi: 'दाँव बंद' },
  BET_HISTORY: { en: 'HISTORY', hindi: 'इतिहास' },
  BET_RULES: { en: 'How to Play', hindi: 'कैसे खेलें' },
  BET_MEMBERS: { en: 'PLAYERS', hindi: 'खिलाड़ी' },
  BET_MEMBER_WON: { en: 'Won', hindi: 'जीते' },
  BET_MEMBER_ROUNDS: { en: 'Rounds won', hindi: 'जीते राउंड' },
  BET_WINNER: { en: 'Winner', hindi: 'विजेता' },
  BET_LUCKY: { en: 'Lucky', hindi: 'लकी' },
  TIPS_TMWOCSPW: {
    en: 'Run first, then leave',
    hindi: 'पहले "निकलें" दबाएँ, फिर टेबल छोड़ें',
  },
};
