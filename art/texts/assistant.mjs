export default {
  ASSISTANT_WITHDRAWAL: {
    en: 'Order number:%{order}\nYour withdrawal has been successful, please check the withdrawal account.',
    hindi: 'ऑर्डर नंबर:%{order}\nआपकी निकासी सफल रही, कृपया अपना खाता देखें।',
  },
  ASSISTANT_DEPOSIT: {
    en: 'Order number:%{order}\nYour deposit has been successful and cash has been added.',
    hindi: 'ऑर्डर नंबर:%{order}\nआपके पैसे जमा हो गए और कैश जुड़ गया है।',
    gold: {
      en: 'Order number:%{order}\nYour deposit has been successful and gold has been added.',
      hindi: 'ऑर्डर नंबर:%{order}\nआपके पैसे जमा हो गए और गोल्ड जुड़ गया है।',
    },
  },
  ASSISTANT_SIGNIN: {
    en: "You haven't received the sign in reward today, remember to claim it~",
    hindi: 'आपने आज का साइन इन इनाम नहीं लिया है, उसे लेना याद रखें~',
  },
  ASSISTANT_COUPONS: {
    en: "You haven't received the coupons reward today, remember to claim it~",
    hindi: 'आपने आज का कूपन इनाम नहीं लिया है, उसे लेना याद रखें~',
  },
  ASSISTANT_BOTH: {
    en: "You haven't received coupons and sign in rewards today, remember to claim them~",
    hindi: 'आपने आज के कूपन और साइन इन इनाम नहीं लिए हैं, उन्हें लेना याद रखें~',
  },
};
