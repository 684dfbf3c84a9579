export default {
  WHEEL_TITLE: { en: 'Lucky Wheel', hindi: 'लकी व्हील' },
  WHEEL_LEFT: { en: 'Spins left', hindi: 'बचे हुए स्पिन' },
  WHEEL_SPIN: { en: 'SPIN', hindi: 'घुमाएँ' },
  WHEEL_BUY: { en: 'Buy spins', hindi: 'स्पिन खरीदें' },
  WHEEL_TOP: { en: 'Top prize', hindi: 'सबसे बड़ा इनाम' },
  WHEEL_PHONE: { en: 'Smartphone', hindi: 'स्मार्टफ़ोन' },
  WHEEL_RULES: {
    en: 'Log in to the game every day for free spins. You can also use bonus to buy spins. Good luck!',
    hindi: 'हर दिन गेम में लॉगिन करें और मुफ़्त स्पिन पाएँ। बोनस से भी स्पिन ले सकते हैं। शुभकामनाएँ!',
    gold: {
      en: 'Log in to the game every day for free spins. You can also use extra gold to buy spins. Good luck!',
      hindi: 'हर दिन गेम में लॉगिन करें और मुफ़्त स्पिन पाएँ। बोनस गोल्ड से भी स्पिन ले सकते हैं। शुभकामनाएँ!',
    },
  },
  WHEEL_SPINS_FROM: {
    en: 'Log in to the game every day for free spins. You can also use bonus to buy spins.',
    hindi: 'हर दिन गेम में लॉगिन करके मुफ़्त स्पिन पाएँ। बोनस से भी स्पिन खरीद सकते हैं।',
    gold: {
      en: 'Log in to the game every day for free spins. You can also use extra gold to buy spins.',
      hindi: 'हर दिन गेम में लॉगिन करके मुफ़्त स्पिन पाएँ। बोनस गोल्ड से भी स्पिन खरीद सकते हैं।',
    },
  },
  WHEEL_OVER: { en: 'The event is over.', hindi: 'यह इवेंट खत्म हो गया है।' },
  WHEEL_NO_SPINS: {
    en: "You have used up today's draws, please come back tomorrow.",
    hindi: 'आज के सारे स्पिन खत्म हो गए हैं, कृपया कल फिर आएँ।',
  },

  WHEEL_BONUS: {
    en: 'Your bonus',
    hindi: 'आपका बोनस',
    gold: { en: 'Extra gold', hindi: 'बोनस गोल्ड' },
  },
  WHEEL_LEFT_TODAY: { en: 'Left to buy today', hindi: 'आज और खरीद सकते हैं' },
  WHEEL_ONE: { en: '1 spin', hindi: '1 स्पिन' },
  WHEEL_TEN: { en: '10 spins', hindi: '10 स्पिन' },
  WHEEL_PRICE: {
    en: '%{num} Bonus',
    hindi: '%{num} बोनस',
    gold: { en: '%{num} Extra Gold', hindi: '%{num} बोनस गोल्ड' },
  },

  WHEEL_ADDRESS: { en: 'Delivery address', hindi: 'डिलीवरी का पता' },
  WHEEL_NAME: { en: 'Full name', hindi: 'पूरा नाम' },
  WHEEL_PHONE_NUMBER: { en: 'Phone', hindi: 'फ़ोन' },
  WHEEL_PIN: { en: 'PIN code', hindi: 'पिन कोड' },
  WHEEL_STATE: { en: 'State', hindi: 'राज्य' },
  WHEEL_CITY: { en: 'City', hindi: 'शहर' },
  WHEEL_HOUSE: { en: 'House, building', hindi: 'मकान, इमारत' },
  WHEEL_STREET: { en: 'Street, area', hindi: 'गली, इलाका' },
  WHEEL_DELIVERY: { en: 'Delivery status', hindi: 'डिलीवरी की स्थिति' },
  WHEEL_NO_DELIVERY: { en: 'No delivery information yet', hindi: 'डिलीवरी की अभी कोई जानकारी नहीं है' },
  WHEEL_SUBMIT: { en: 'Submit', hindi: 'पता भेजें' },
  WHEEL_ADDRESS_KEPT: {
    en: 'Your address is saved, but only on this phone. Have you won the smartphone? Then please tell customer service where to send it.',
    hindi:
      'आपका पता सेव हो गया है, पर सिर्फ़ इस फ़ोन पर। क्या आपने स्मार्टफ़ोन जीता है? तो कृपया ग्राहक सेवा को बताएँ कि उसे कहाँ भेजना है।',
  },
  WHEEL_FIELD_WRONG: { en: '* Error', hindi: '* गलत' },
  WHEEL_ADDRESS_WRONG: {
    en: 'Please check the address.',
    hindi: 'जानकारी में गड़बड़ी है, कृपया जाँच लें।',
  },
};
