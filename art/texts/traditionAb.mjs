export default {
  TAB_RULE_1: {
    en: 'One card is laid open. Bet on the side that will get a card of the same rank: Andar or Bahar.',
    hindi: 'एक पत्ता खोला जाता है। दाँव लगाएँ कि उसी अंक का पत्ता किस ओर आएगा: अंदर या बाहर।',
  },
  TAB_RULE_2: {
    en: 'Each side gets a card. If neither matches, you can bet once more before the others come.',
    hindi: 'हर ओर एक पत्ता आता है। अगर कोई मेल नहीं खाता, तो बाकी पत्तों से पहले आप एक बार और दाँव लगा सकते हैं।',
  },
  TAB_RULE_3: {
    en: 'You bet once in each betting time, with the chip that you have chosen.',
    hindi: 'हर बार आप चुनी हुई चिप से एक दाँव लगाते हैं।',
  },
  TAB_RULE_4: {
    en: 'A bet on Andar pays %{andar} times your stake, one on Bahar %{bahar} times.',
    hindi: 'अंदर पर दाँव का %{andar} गुना मिलता है, बाहर पर %{bahar} गुना।',
  },
};
