export default {
  HELP_RUMMY_TITLE_1: { en: 'The aim', hindi: 'लक्ष्य' },
  HELP_RUMMY_1: {
    en: 'Arrange your 13 cards into sequences and sets. At least two groups must be sequences, and one of them pure. Whoever declares such a hand first wins the deal.',
    hindi:
      'अपने 13 पत्तों को सीक्वेंस और सेट में सजाएँ। कम से कम दो ग्रुप सीक्वेंस हों, और उनमें से एक प्योर। जो सबसे पहले ऐसा हाथ डिक्लेयर करता है, वह डील जीतता है।',
  },
  HELP_RUMMY_TITLE_2: { en: 'Jokers', hindi: 'जोकर' },
  HELP_RUMMY_2: {
    en: 'At the start one card is cut. Every card of the same number is then a wild card. It stands for any card that you need, just like a printed joker.',
    hindi:
      'शुरू में एक पत्ता काटा जाता है। उसी नंबर के सभी पत्ते वाइल्ड कार्ड बन जाते हैं। छपे हुए जोकर की तरह वे किसी भी ज़रूरी पत्ते की जगह ले सकते हैं।',
  },
  HELP_RUMMY_TITLE_3: { en: 'Pure sequence', hindi: 'प्योर सीक्वेंस' },
  HELP_RUMMY_3: {
    en: "Three or more cards of one suit in a row, with no joker in another card's place. Build this one first: without it every card in your hand counts against you.",
    hindi:
      'एक ही रंग के तीन या ज़्यादा लगातार पत्ते, जिनमें कोई जोकर दूसरे पत्ते की जगह न हो। इसे सबसे पहले बनाएँ: इसके बिना हाथ का हर पत्ता आपके ख़िलाफ़ गिना जाता है।',
  },
  HELP_RUMMY_TITLE_4: { en: 'Sequence', hindi: 'सीक्वेंस' },
  HELP_RUMMY_4: {
    en: 'Three or more cards of one suit in a row, in which jokers may fill the gaps. The Ace stands before the 2 or after the King.',
    hindi:
      'एक ही रंग के तीन या ज़्यादा लगातार पत्ते, जिनमें खाली जगह जोकर भर सकते हैं। इक्का 2 से पहले या बादशाह के बाद आता है।',
  },
  HELP_RUMMY_TITLE_5: { en: 'Set', hindi: 'सेट' },
  HELP_RUMMY_5: {
    en: 'Three or four cards of the same number, each of another suit. Jokers may take the place of missing cards.',
    hindi: 'एक ही नंबर के तीन या चार पत्ते, हर एक अलग रंग का। जो पत्ता न हो उसकी जगह जोकर ले सकता है।',
  },
  HELP_RUMMY_TITLE_6: { en: 'Your turn', hindi: 'आपकी बारी' },
  HELP_RUMMY_6: {
    en: 'Take a card from the closed deck, or the top card of the open deck. Then discard one card to the open deck.',
    hindi: 'बंद डेक से एक पत्ता लें, या ओपन डेक का सबसे ऊपर वाला पत्ता। फिर एक पत्ता ओपन डेक पर डालें।',
  },
  HELP_RUMMY_TITLE_7: { en: 'Finish and declare', hindi: 'फ़िनिश और डिक्लेयर' },
  HELP_RUMMY_7: {
    en: 'Do all your groups fit? Then draw, put the card that is left over on the finish slot, and declare. An invalid declaration costs the full count.',
    hindi:
      'सभी ग्रुप सही हैं? तो पत्ता उठाएँ, बचा हुआ पत्ता फ़िनिश स्लॉट पर रखें और डिक्लेयर करें। ग़लत डिक्लेयर करने पर पूरे पॉइंट लगते हैं।',
  },
  HELP_RUMMY_TITLE_8: { en: 'Points', hindi: 'पॉइंट्स' },
  HELP_RUMMY_8: {
    en: 'The others pay for the cards outside their valid groups: 10 points for an Ace, King, Queen or Jack, the number for any other card, nothing for jokers. A hand costs 80 points at most.',
    hindi:
      'बाकी खिलाड़ी सही ग्रुप के बाहर के पत्तों के पॉइंट चुकाते हैं: इक्का, बादशाह, बेगम और ग़ुलाम के 10, दूसरे पत्तों के उनके नंबर जितने, जोकर के कुछ नहीं। एक हाथ के ज़्यादा से ज़्यादा 80 पॉइंट होते हैं।',
  },
  HELP_RUMMY_TITLE_9: { en: 'Drop', hindi: 'ड्रॉप' },
  HELP_RUMMY_9: {
    en: 'With a poor hand you can drop before you draw. In your first turn that costs 20 points, later 40, instead of up to 80.',
    hindi:
      'हाथ कमज़ोर हो तो पत्ता उठाने से पहले ड्रॉप कर सकते हैं। पहली बारी में इसके 20 पॉइंट लगते हैं, बाद में 40, वरना 80 तक लग सकते हैं।',
  },
};
