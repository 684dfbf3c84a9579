export default {
  DT_DRAGON: { en: 'DRAGON', hindi: 'ड्रैगन' },
  DT_TIE: { en: 'TIE', hindi: 'बराबर' },
  DT_TIGER: { en: 'TIGER', hindi: 'टाइगर' },
  // on the beads of past rounds
  DT_BEAD_D: { en: 'D', hindi: 'ड्रै' },
  DT_BEAD_TIE: { en: 'TIE', hindi: '=' },
  DT_BEAD_T: { en: 'T', hindi: 'टा' },
  DT_RULE_1: {
    en: 'The dragon and the tiger get a card each. Bet on the one whose card will be higher.',
    hindi: 'ड्रैगन और टाइगर को एक-एक पत्ता मिलता है। जिसका पत्ता बड़ा होगा, उस पर दाँव लगाएँ।',
  },
  DT_RULE_2: {
    en: 'The king is the highest card and the ace the lowest. Suits do not count.',
    hindi: 'बादशाह सबसे बड़ा पत्ता है और इक्का सबसे छोटा। रंग नहीं गिने जाते।',
  },
  DT_RULE_3: {
    en: 'Two cards of the same rank are a tie: only bets on the tie win.',
    hindi: 'एक ही अंक के दो पत्ते बराबरी हैं: तब सिर्फ़ बराबर पर लगे दाँव जीतते हैं।',
  },
  SWITCH_TITLE: { en: 'Other Tables', hindi: 'अन्य टेबल' },
  SWITCH_NONE: { en: 'There is no other table now', hindi: 'अभी कोई अन्य टेबल नहीं है' },
  SWITCH_LEAVE: { en: 'Exit', hindi: 'बाहर जाएँ' },
  SWITCH_HELD: { en: 'Please do not refresh frequently', hindi: 'कृपया बार-बार रिफ़्रेश न करें' },
  SWITCH_LATER: {
    en: 'Please wait until the round is over to switch tables.',
    hindi: 'टेबल बदलने के लिए कृपया राउंड ख़त्म होने का इंतज़ार करें।',
  },
};
