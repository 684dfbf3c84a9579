export default {
  AB_ANDAR: { en: 'ANDAR', hindi: 'अंदर' },
  AB_BAHAR: { en: 'BAHAR', hindi: 'बाहर' },
  AB_OPEN_CARD: { en: 'Open card', hindi: 'खुला पत्ता' },
  AB_RULE_1: {
    en: 'One card is laid open. Bet on the side that will get a card of the same rank: Andar or Bahar.',
    hindi: 'एक पत्ता खोला जाता है। दाँव लगाएँ कि उसी अंक का पत्ता किस ओर आएगा: अंदर या बाहर।',
  },
  AB_RULE_2: {
    en: 'You can also bet on how many cards will be dealt until then.',
    hindi: 'आप इस पर भी दाँव लगा सकते हैं कि तब तक कितने पत्ते बँटेंगे।',
  },
  AB_RULE_3: {
    en: 'Both sides get cards in turn, Andar first. The round ends with the first card of the same rank.',
    hindi: 'दोनों ओर बारी-बारी से पत्ते आते हैं, पहले अंदर। उसी अंक का पहला पत्ता आते ही राउंड ख़त्म होता है।',
  },
  AB_RULE_4: {
    en: 'Each area pays your bet times the number written on it.',
    hindi: 'हर खाना दाँव का उतने गुना देता है जितना उस पर लिखा है।',
  },
};
