export default {
  ASSISTANT_WITHDRAWAL: {
    en: 'Order number: %{order}\nYour withdrawal was successful, please check your bank account.',
    hindi: 'ऑर्डर नंबर: %{order}\nआपकी निकासी सफल रही, कृपया अपना खाता देखें।',
  },
  ASSISTANT_REFUSED: {
    en: 'Order number: %{order}\nYour bank has refused the withdrawal. The money is back in your wallet.',
    hindi: 'ऑर्डर नंबर: %{order}\nआपके बैंक ने निकासी मंज़ूर नहीं की। पैसे आपके वॉलेट में वापस आ गए हैं।',
  },
  ASSISTANT_DEPOSIT: {
    en: 'Order number: %{order}\nYour deposit was successful and cash has been added.',
    hindi: 'ऑर्डर नंबर: %{order}\nआपके पैसे जमा हो गए और कैश जुड़ गया है।',
    gold: {
      en: 'Order number: %{order}\nYour deposit was successful and gold has been added.',
      hindi: 'ऑर्डर नंबर: %{order}\nआपके पैसे जमा हो गए और गोल्ड जुड़ गया है।',
    },
  },
  ASSISTANT_WITHDRAWN: { en: 'Your withdrawal has gone through.', hindi: 'आपकी निकासी हो गई है।' },
  ASSISTANT_RETURNED: {
    en: 'Your withdrawal was refused. The money is back.',
    hindi: 'आपकी निकासी मंज़ूर नहीं हुई। पैसे वापस आ गए हैं।',
  },
  ASSISTANT_DEPOSITED: { en: 'Your deposit has arrived.', hindi: 'आपके पैसे जमा हो गए हैं।' },
  ASSISTANT_SIGNIN: {
    en: "You haven't claimed today's sign-in reward yet. Remember to claim it!",
    hindi: 'आपने आज का साइन इन इनाम नहीं लिया है, उसे लेना याद रखें।',
  },
  ASSISTANT_COUPONS: {
    en: "You haven't claimed today's coupon reward yet. Remember to claim it!",
    hindi: 'आपने आज का कूपन इनाम नहीं लिया है, उसे लेना याद रखें।',
  },
  ASSISTANT_BOTH: {
    en: "You haven't claimed today's coupon and sign-in rewards yet. Remember to claim them!",
    hindi: 'आपने आज के कूपन और साइन इन इनाम नहीं लिए हैं, उन्हें लेना याद रखें।',
  },
};
