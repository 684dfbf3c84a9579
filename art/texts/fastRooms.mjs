export default {
  FAST_RED: { en: 'RED', hindi: 'लाल' },
  FAST_BLACK: { en: 'BLACK', hindi: 'काला' },
  FAST_JOKER: { en: 'JOKER', hindi: 'जोकर' },
  FAST_AUTO: { en: 'Auto', hindi: 'ऑटो' },
  FAST_AUTO_WON: {
    en: 'Auto stopped while you were away. It had won %{money}%{num}.',
    hindi: 'आपके दूर रहने पर ऑटो रुक गया। तब तक उसने %{money}%{num} जीते थे।',
  },
  FAST_AUTO_LOST: {
    en: 'Auto stopped while you were away. It had lost %{money}%{num}.',
    hindi: 'आपके दूर रहने पर ऑटो रुक गया। तब तक उसने %{money}%{num} गँवाए थे।',
  },
  FAST_REPEAT: { en: 'REPEAT', hindi: 'दोहराएँ' },
  FAST_BET_FIRST: { en: 'Place a bet first', hindi: 'पहले एक दाँव लगाएँ' },

  DOZO_HIGH: { en: 'HIGH', hindi: 'हाई' },
  DOZO_PAIR: { en: 'PAIR', hindi: 'पेयर' },
  DOZO_COLOR: { en: 'COLOR', hindi: 'कलर' },
  DOZO_SEQ: { en: 'SEQ', hindi: 'सीक्वेंस' },
  DOZO_PURE: { en: 'PURE', hindi: 'प्योर' },
  DOZO_SET: { en: 'SET', hindi: 'ट्रेल' },

  FAST_RESULTS: { en: 'Results', hindi: 'नतीजे' },
  FAST_MINE: { en: 'My bets', hindi: 'मेरे दाँव' },
  FAST_WINNERS: { en: 'Big wins', hindi: 'बड़ी जीत' },
  FAST_JACKPOTS: { en: 'Jackpots', hindi: 'जैकपॉट' },
  FAST_TIME: { en: 'Time', hindi: 'समय' },
  FAST_RESULT: { en: 'Result', hindi: 'नतीजा' },
  FAST_PLAYER: { en: 'Player', hindi: 'खिलाड़ी' },
  FAST_BET: { en: 'Bet', hindi: 'दाँव' },
  FAST_WIN: { en: 'Won', hindi: 'जीत' },
  FAST_PLAYERS: { en: '%{player} players', hindi: '%{player} खिलाड़ी' },
  FAST_JACKPOT: { en: 'DozoZodu Jackpot', hindi: 'डोज़ोज़ोडू जैकपॉट' },
  FAST_LAST_WON: {
    en: 'Last won <color=#FFF6DF>%{time}</color> or <color=#FFF6DF>%{round} rounds</color> ago',
    hindi: 'पिछली जीत <color=#FFF6DF>%{time}</color> या <color=#FFF6DF>%{round} राउंड</color> पहले',
  },
  FAST_WON: { en: 'Won %{money}%{cash}', hindi: '%{money}%{cash} जीते' },
  FAST_NONE: { en: 'Nothing here yet', hindi: 'अभी कुछ नहीं है' },

  FAST_RB_RULE_1: {
    en: 'Choose a chip and tap what the next card will be: its colour, its suit, its rank or a joker.',
    hindi: 'चिप चुनें और अगले पत्ते पर दाँव लगाएँ: उसका रंग, सूट, अंक या जोकर।',
  },
  FAST_RB_RULE_2: {
    en: 'When the time is up the card is turned over. Every area that fits it pays your bet times its rate.',
    hindi: 'समय पूरा होने पर पत्ता खुलता है। उससे मेल खाता हर खाना दाँव × दर चुकाता है।',
  },
  FAST_RB_RULE_3: {
    en: 'A joker has neither colour nor rank: only the bets on the joker win.',
    hindi: 'जोकर का न रंग होता है न अंक: केवल जोकर पर लगे दाँव जीतते हैं।',
  },
  FAST_DOZO_RULE_1: {
    en: 'Choose a chip and tap the hand that the next three cards will make.',
    hindi: 'चिप चुनें और उस हाथ पर दाँव लगाएँ जो अगले तीन पत्तों से बनेगा।',
  },
  FAST_DOZO_RULE_2: {
    en: 'When the time is up the cards are turned over. The area of their hand pays your bet times its rate.',
    hindi: 'समय पूरा होने पर पत्ते खुलते हैं। उनके हाथ का खाना दाँव × दर चुकाता है।',
  },
  FAST_DOZO_RULE_3: {
    en: 'Three equal cards also win the jackpot: everybody with a bet on SET shares it.',
    hindi: 'तीन एक जैसे पत्ते जैकपॉट भी जिताते हैं: ट्रेल पर दाँव लगाने वाले सब उसे बाँटते हैं।',
  },
  FAST_RULE_REPEAT: {
    en: 'Repeat places your last bets again, Auto does so in every round, also while the window is put aside.',
    hindi: '"दोहराएँ" पिछले दाँव फिर लगाता है, "ऑटो" हर राउंड में, विंडो छोटी हो तब भी।',
  },
};
