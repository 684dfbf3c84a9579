export default {
  WALLET_MOBILE_BOUND: {
    en: 'This phone number belongs to another account',
    hindi: 'यह मोबाइल नंबर पहले से जुड़ा है',
  },
  WALLET_MOBILE_EXIST: { en: 'Mobile phone number does not exist', hindi: 'यह मोबाइल नंबर मौजूद नहीं है' },
  LOGIN_TITLE: { en: 'Login Account', hindi: 'अकाउंट में लॉगिन करें' },
  LOGIN_LEFT_TIP1: { en: 'Real players, day and night', hindi: 'दिन-रात असली खिलाड़ी' },
  LOGIN_LEFT_TIP2: { en: 'Fast withdrawals to your bank', hindi: 'बैंक में फटाफट निकासी' },
  LOGIN_LEFT_TIP3: { en: 'Support in English and Hindi', hindi: 'हिंदी और अंग्रेज़ी में मदद' },
  LOGIN_LEFT_SECURED: { en: 'SECURED', hindi: 'सुरक्षित' },
  LOGIN_LEFT_LEGAL: { en: 'LEGAL', hindi: 'कानूनी' },
  LOGIN_SEAL_ABOVE: { en: 'Get', hindi: 'मुफ़्त' },
  LOGIN_SEAL_BELOW: { en: 'For FREE!', hindi: 'पाएँ!' },
  LOGIN_BTN_SEND_OTP: { en: 'Send OTP', hindi: 'OTP भेजें' },
  LOGIN_BTN_PHONE: { en: 'Mobile Number Login', hindi: 'मोबाइल नंबर से लॉगिन' },
  DL_OR: { en: 'OR', hindi: 'या' },
  DL_GOOGLE: { en: 'Google', hindi: 'Google' },
  DL_GAMECENTER: { en: 'Game Center', hindi: 'Game Center' },
  DL_FACEBOOK: { en: 'Facebook', hindi: 'Facebook' },
  DL_GUEST: { en: 'Play as Guest', hindi: 'मेहमान बनकर खेलें' },
  DL_TERMS: {
    en: 'By logging in you accept our terms and disclaimer',
    hindi: 'लॉगिन करने पर आप हमारी शर्तें और अस्वीकरण मानते हैं',
  },
  LOGIN_TIP_AGREEMENT: {
    en: 'Please read the user agreement and agree to it!',
    hindi: 'कृपया यूज़र एग्रीमेंट पढ़ें और सहमति पर टिक करें!',
  },
  LOGIN_TIP_FAIL: { en: 'Login failed!', hindi: 'लॉगिन विफल!' },
  LOGIN_TIP_GAMECENTER: {
    en: "Please sign in to Game Center in your phone's settings first.",
    hindi: 'कृपया पहले फ़ोन की सेटिंग में Game Center में साइन इन करें।',
  },
  LOGIN_TIP_CANCEL: { en: 'Login cancelled!', hindi: 'लॉगिन रद्द!' },
  LOGIN_TIP_ERROR: { en: 'Login error:%{error}!', hindi: 'लॉगिन में गड़बड़ी:%{error}!' },
  START_NO_ANSWER: {
    en: 'The game cannot be reached. Please check your network.',
    hindi: 'गेम से संपर्क नहीं हो पा रहा है। कृपया अपना नेटवर्क जाँचें।',
  },
  LOGIN_HINT_PHONE: { en: 'Enter Mobile Number', hindi: 'मोबाइल नंबर डालें' },
  LOGIN_HINT_OTP: { en: 'Enter OTP', hindi: 'OTP डालें' },
  LOGIN_LINK_CANCELLATION: { en: 'Cancellation & Refund Policy', hindi: 'रद्द करने और रिफ़ंड की नीति' },
  LOGIN_LINK_STATES: { en: 'Restricted States', hindi: 'प्रतिबंधित राज्य' },
  LOGIN_LINK_TERMS: { en: 'Terms & Conditions', hindi: 'नियम और शर्तें' },
  LOGIN_LINK_PRIVACY: { en: 'Privacy Policy', hindi: 'प्राइवेसी नीति' },
  LOGIN_LINK_REFUND: { en: 'Refund Policy', hindi: 'रिफ़ंड नीति' },
  LOGIN_LINK_ABOUT: { en: 'About us', hindi: 'हमारे बारे में' },
  LOGIN_POLICY_CANCELLATION: {
    en: 'A deposit is credited as soon as your bank has confirmed it. Once you have played with it, it cannot be cancelled.\n\nIf money has left your account but has not reached your wallet, it comes back by itself: usually within a day, at the latest within 7 working days.\n\nIf you were charged twice, or a table closed before the round was over, write to customer service with the transaction ID. We look into every case and return the amount to the account it came from.\n\nBonuses are part of an offer and are not paid out as a refund.',
    hindi:
      'बैंक से पुष्टि होते ही जमा राशि आपके वॉलेट में आ जाती है। उससे खेल लेने के बाद उसे रद्द नहीं किया जा सकता।\n\nअगर पैसे आपके खाते से कट गए हैं पर वॉलेट में नहीं आए, तो वे अपने आप लौट आते हैं: आम तौर पर एक दिन में, ज़्यादा से ज़्यादा 7 कामकाजी दिनों में।\n\nअगर दो बार पैसे कटे हों, या राउंड पूरा होने से पहले टेबल बंद हो गई हो, तो ट्रांज़ैक्शन आईडी के साथ ग्राहक सेवा को लिखें। हम हर मामले की जाँच करते हैं और राशि उसी खाते में लौटाते हैं जिससे वह आई थी।\n\nबोनस ऑफ़र का हिस्सा हैं और रिफ़ंड में नहीं दिए जाते।',
  },
  LOGIN_POLICY_STATES: {
    en: 'Some states of India do not allow games that are played for money. If you live in one of them, or are there right now, please do not play for money:\n\nAndhra Pradesh\nAssam\nNagaland\nOdisha\nSikkim\nTamil Nadu\nTelangana\n\nPlayers must be 18 years or older everywhere.',
    hindi:
      'भारत के कुछ राज्यों में पैसों के लिए खेले जाने वाले गेम की अनुमति नहीं है। अगर आप इनमें से किसी राज्य में रहते हैं, या अभी वहाँ हैं, तो कृपया पैसों के लिए न खेलें:\n\nआंध्र प्रदेश\nअसम\nनागालैंड\nओडिशा\nसिक्किम\nतमिलनाडु\nतेलंगाना\n\nहर जगह खिलाड़ी की उम्र 18 साल या उससे ज़्यादा होनी चाहिए।',
  },
  LONGIN_PHONE_TOKEN_FAILED: {
    en: 'Your phone login has expired, so you are playing as a guest. Log in again to return to your account and its balance.',
    hindi:
      'आपके फ़ोन नंबर का लॉगिन समाप्त हो गया है, इसलिए आप मेहमान बनकर खेल रहे हैं। अपने अकाउंट और बैलेंस पर लौटने के लिए फिर से लॉगिन करें।',
  },
  LOGIN_AGAIN: { en: 'Log In', hindi: 'लॉगिन करें' },
  LOGIN_TRY_AGAIN: {
    en: 'Something went wrong. Please try again.',
    hindi: 'कुछ गड़बड़ हो गई। कृपया फिर से कोशिश करें।',
  },
  OTP_TIPS_SEND: {
    en: 'Verification code sent',
    hindi: 'सत्यापन कोड भेज दिया गया',
    gold: null,
    both: 'OTP_SENT',
  },
  SIGN_ENTER: { en: 'ENTER OTP', hindi: 'OTP डालें' },
  KYC_PHONE_OTP: {
    en: 'Enter the OTP sent to your bound phone number',
    hindi: 'अपने जुड़े हुए फ़ोन नंबर पर मिला OTP डालें',
  },
  KYC_OPT_FAILED: {
    en: 'Invalid verification code. Please try again.',
    hindi: 'गलत सत्यापन कोड। कृपया फिर कोशिश करें।',
  },
  KYC_INPUT_TIP_1: { en: 'Please enter a valid phone number', hindi: 'कृपया सही फ़ोन नंबर डालें' },
  KYC_INPUT_TIP_2: { en: 'Please enter a valid verification code', hindi: 'कृपया सही सत्यापन कोड डालें' },
  KYC_INPUT_TIP_3: { en: 'Please enter a valid e-mail address', hindi: 'कृपया सही ईमेल डालें' },
};
