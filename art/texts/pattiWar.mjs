export default {
  WAR_KING: { en: 'KING', hindi: 'राजा' },
  WAR_QUEEN: { en: 'QUEEN', hindi: 'रानी' },
  WAR_TIE: { en: 'TIE', hindi: 'बराबर' },
  WAR_RULE_1: {
    en: 'The King and the Queen get three cards each. Bet on the one whose hand will be better.',
    hindi: 'राजा और रानी को तीन-तीन पत्ते मिलते हैं। जिसका हाथ बेहतर होगा, उस पर दाँव लगाएँ।',
  },
  WAR_RULE_2: {
    en: 'The purple gate pays when the better hand is a pair or more: the rarer the hand, the more.',
    hindi: 'बेहतर हाथ पेयर या उससे बड़ा हो तो बैंगनी खाना जीतता है: हाथ जितना दुर्लभ, उतना ज़्यादा।',
  },
  WAR_RULE_3: {
    en: 'Hands rank as shown here, the best at the right. Between hands of a kind the higher cards win.',
    hindi: 'हाथों का क्रम यहाँ दिखाया है, सबसे बड़ा दाईं ओर। एक जैसे हाथों में ऊँचे पत्ते जीतते हैं।',
  },
};
