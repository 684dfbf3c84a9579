export default {
  SERVICE_TITLE: { en: 'Hello!', hindi: 'नमस्ते!' },
  SERVICE_FAQ: { en: 'FAQ', hindi: 'सवाल-जवाब' },
  SERVICE_MORE: {
    en: "Didn't find what you need? Here's how to get in touch",
    hindi: 'जो चाहिए वह नहीं मिला? हमसे यहाँ संपर्क करें',
  },
  SERVICE_CHAT: { en: 'LIVE CHAT', hindi: 'लाइव चैट' },
  SERVICE_QUESTION_1: { en: 'Withdrawal not received', hindi: 'निकासी नहीं मिली' },
  SERVICE_QUESTION_2: { en: 'Recharge not received', hindi: 'रिचार्ज नहीं मिला' },
  SERVICE_QUESTION_3: { en: 'Modify phone number', hindi: 'फ़ोन नंबर बदलना' },
  SERVICE_QUESTION_4: { en: 'OTP not received', hindi: 'OTP नहीं मिला' },
  SERVICE_QUESTION_5: { en: 'Problems with coupons', hindi: 'कूपन की समस्याएँ' },
  SERVICE_ANSWER_1: {
    en: 'Your withdrawal is now in your account, or your account has no withdrawal record.',
    hindi: 'आपकी निकासी आपके खाते में पहुँच चुकी है, या आपके अकाउंट में निकासी का कोई रिकॉर्ड नहीं है।',
  },
  SERVICE_ANSWER_2: {
    en: "We can't confirm your question, please contact our customer service",
    hindi: 'हम इसकी पुष्टि यहाँ नहीं कर सकते, कृपया हमारी ग्राहक सेवा से संपर्क करें',
  },
  SERVICE_ANSWER_3: {
    en: 'In the lobby, tap your picture, then Edit Phone, to change the phone number',
    hindi: 'फ़ोन नंबर बदलने के लिए लॉबी में अपनी तस्वीर पर टैप करें, फिर फ़ोन नंबर बदलें पर',
  },
  SERVICE_ANSWER_4: {
    en: 'Please try to send it again. A slow network may be why the OTP was not received',
    hindi: 'कृपया फिर से भेजें, धीमे नेटवर्क के कारण OTP नहीं भी पहुँच सकता है',
  },
  SERVICE_ANSWER_5: {
    en: 'Take the coupon of 999 as an example: you get 500 Deposit + 300 Bonus immediately after the purchase, and 70 Deposit per day for the next 10 days. You spend 999 to get 1500, suitable for players who play every day.',
    hindi:
      'उदाहरण के लिए 999 का कूपन: ख़रीदते ही आपको 500 जमा + 300 बोनस मिलते हैं और अगले 10 दिन रोज़ 70 जमा। 999 ख़र्च करके 1500 पाएँ, रोज़ खेलने वालों के लिए अच्छा है।',
  },
};
