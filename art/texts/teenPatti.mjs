export default {
  TP_TIMEOUT_CONTENT: {
    en: 'You had to leave the room because you ran out of time, and lost\n%{money}%{num}',
    hindi: 'समय सीमा पार होने पर आपको रूम से निकाल दिया गया और आप हारे\n%{money}%{num}',
  },
  TP_TIME_LIMIT: {
    en: 'We are very sorry, you have to leave the room because of the time limit',
    hindi: 'माफ़ कीजिए, समय सीमा के कारण आपको रूम छोड़ना होगा',
  },
  TP_MONEY_TIPS: { en: 'Attention! Low balance.', hindi: 'ध्यान दें! बैलेंस कम है।' },
  TP_BOOT: { en: 'Boot', hindi: 'बूट' },

  // what the player can do
  TP_BTN_PACK: { en: 'PACK', hindi: 'पैक' },
  TP_BTN_SHOW_LAST: { en: 'SHOW', hindi: 'शो' },
  TP_BTN_SIDE_SHOW: { en: 'SIDE SHOW', hindi: 'साइड शो' },
  TP_BTN_BLIND: { en: 'BLIND', hindi: 'ब्लाइंड' },
  TP_BTN_CHAAL: { en: 'CHAAL', hindi: 'चाल' },
  TP_BTN_SEE: { en: 'SEE', hindi: 'देखें' },

  // what the players did last
  TP_BLIND: { en: 'Blind', hindi: 'ब्लाइंड' },
  TP_HEAD_SEEN: { en: 'Seen', hindi: 'देखा' },
  TP_CHAAL: { en: 'Chaal', hindi: 'चाल' },
  TP_SHOW: { en: 'Show', hindi: 'शो' },
  TP_REJECT: { en: 'Reject', hindi: 'मना' },
  TP_RECHARGE: { en: 'Recharge', hindi: 'रिचार्ज' },
  TP_PACKED: { en: 'Packed', hindi: 'पैक' },
  TP_WAIT_ROUND: { en: 'Waiting for next round!', hindi: 'अगले राउंड का इंतज़ार!' },
  TP_POT_FULL: { en: 'Pot full!', hindi: 'पॉट भर गया!' },

  TP_BTN_SHOW: { en: 'Side Show', hindi: 'साइड शो' },
  TP_COMPATE_CONTENT: { en: '%{name} asks for a side show', hindi: '%{name} ने साइड शो माँगा है' },
  TP_COMPATE_TIME: { en: '(%{num}s)', hindi: '(%{num} सेकंड)' },
  TP_BTN_ACCEPT: { en: 'Accept', hindi: 'स्वीकार' },
  TP_BTN_REJECT: { en: 'Reject', hindi: 'मना करें' },

  // hands, the best first
  TP_TRAIL: { en: 'Trail', hindi: 'ट्रेल' },
  TP_PURE_SEQUENCE: { en: 'Pure sequence', hindi: 'प्योर सीक्वेंस' },
  TP_SEQUENCE: { en: 'Sequence', hindi: 'सीक्वेंस' },
  TP_COLOR: { en: 'Color', hindi: 'कलर' },
  TP_PAIR: { en: 'Pair', hindi: 'पेयर' },
  TP_HIGH_CARD: { en: 'High card', hindi: 'हाई कार्ड' },

  // deposits at the table
  TP_DEPOSIT: { en: 'Deposit', hindi: 'जमा करें' },
  TP_DEPOSIT_TIME: {
    en: 'While you deposit, your turn is extended by %{num} s',
    hindi: 'जमा करते समय आपकी बारी %{num} सेकंड बढ़ जाएगी',
  },
  TP_DEPOSIT_NOW: {
    en: 'Your balance is insufficient.\nWould you like to deposit now?',
    hindi: 'आपका बैलेंस काफ़ी नहीं है\nक्या अभी जमा करना चाहेंगे?',
  },
  TP_DEPOSIT_DOUBLE: {
    en: 'Your balance is not enough to\ndouble. Do you want to deposit now?',
    hindi: 'दोगुना करने के लिए बैलेंस काफ़ी नहीं है,\nक्या अभी जमा करना चाहेंगे?',
  },
  TP_DEPOSIT_TITLE: { en: 'Attention', hindi: 'ध्यान दें' },
  TP_DEPOSIT_BUSY: {
    en: 'Your payment is being processed. Play on as soon as the money has arrived.',
    hindi: 'आपका भुगतान प्रोसेस हो रहा है। पैसे आते ही खेल जारी रखें।',
  },
  TP_DEPOSIT_OKAY: { en: 'Okay', hindi: 'ठीक है' },
  TP_DEPOSIT_OTHER: { en: 'is recharging, please wait', hindi: 'रिचार्ज कर रहे हैं, कृपया इंतज़ार करें' },
  TP_DEPOSIT_DONE: {
    en: 'If your deposit was successful, please tap the button below.',
    hindi: 'अगर आपका पैसा जमा हो गया है, तो नीचे का बटन दबाएँ।',
  },
  TP_DEPOSIT_UPDATE: { en: 'Update status', hindi: 'स्थिति देखें' },
  TP_WITHDRAW: {
    en: 'Your winnings have reached ₹100. You can withdraw them now.',
    hindi: 'आपकी जीत ₹100 तक पहुँच गई है। आप इसे अभी निकाल सकते हैं।',
  },

  // the rules
  TP_RULES: { en: '3 Patti', hindi: 'तीन पत्ती' },
  TP_JOKER_RULES: { en: '3 Patti Joker', hindi: 'तीन पत्ती जोकर' },
  TP_RULE_1: {
    en: 'Everybody puts in the boot and gets three cards. The best hand wins the pot; hands rank as shown here.',
    hindi: 'सभी बूट डालते हैं और तीन पत्ते पाते हैं। सबसे अच्छा हाथ पॉट जीतता है; हाथों का क्रम यहाँ दिखाया है।',
  },
  TP_RULE_2: {
    en: 'Play blind, without looking, or see your cards first. A seen player stakes twice as much as a blind one.',
    hindi: 'पत्ते देखे बिना ब्लाइंड खेलें, या पहले देख लें। देखने वाला ब्लाइंड खिलाड़ी से दोगुना लगाता है।',
  },
  TP_RULE_3: {
    en: 'In your turn put in the same stake again or the double, or pack and give up your cards.',
    hindi: 'अपनी बारी में उतना ही दाँव फिर लगाएँ या दोगुना, या पैक करके पत्ते छोड़ दें।',
  },
  TP_RULE_4: {
    en: 'Side show: compare your cards with the player before you, if both have seen them. The lower hand packs; who asked loses a tie.',
    hindi:
      'साइड शो: दोनों ने पत्ते देखे हों तो अपने से पहले वाले खिलाड़ी से मिलाएँ। कमज़ोर हाथ पैक होता है; बराबरी पर माँगने वाला हारता है।',
  },
  TP_RULE_5: {
    en: 'With two players left either can ask for a show, which ends the deal. It also ends when the pot has reached its limit.',
    hindi:
      'दो खिलाड़ी बचने पर कोई भी शो माँग सकता है और बाज़ी खत्म होती है। पॉट की सीमा पूरी होने पर भी बाज़ी खत्म होती है।',
  },
  TP_JOKER_RULE_1: {
    en: 'One of your three cards wears a cap: it is your joker, and stands for the card that makes your hand the best.',
    hindi:
      'आपके तीन पत्तों में से एक टोपी पहने है: वह आपका जोकर है, और उस पत्ते की जगह लेता है जिससे आपका हाथ सबसे अच्छा बने।',
  },
  TP_JOKER_RULE_2: {
    en: 'Everybody has a joker. So a pair becomes a trail, and even the poorest hand is at least a pair.',
    hindi: 'जोकर सबके पास होता है। इसलिए पेयर ट्रेल बन जाता है, और सबसे कमज़ोर हाथ भी कम से कम पेयर होता है।',
  },

  // what is played at the table
  TP_MAX_BLINDS: { en: 'Maximum blinds', hindi: 'ज़्यादा से ज़्यादा ब्लाइंड' },
  TP_CHAAL_LIMIT: { en: 'Chaal limit', hindi: 'चाल की सीमा' },
  TP_POT_LIMIT: { en: 'Pot limit', hindi: 'पॉट की सीमा' },
  TP_GAME_TYPE: { en: 'Game type', hindi: 'खेल का प्रकार' },
};
