export default {
  BIND_FAILURE_TITLE: { en: 'Not bound', hindi: 'जोड़ा नहीं गया' },
  BIND_FAILURE_CONTENT: {
    en: 'This account is already bound elsewhere.',
    hindi: 'यह अकाउंट पहले से कहीं और जुड़ा है।',
  },
  USER_INFO_YOUR_PHONE: { en: 'Your phone: ', hindi: 'आपका फ़ोन: ', gold: null },
  USER_INFO_BIND: { en: 'Bind', hindi: 'जोड़ें', gold: null },
  USER_STRING_USERINFO: { en: 'User Info', hindi: 'यूज़र जानकारी' },
  USER_INFO_PHONE_HINT: { en: 'Input your phone number', hindi: 'अपना फ़ोन नंबर डालें' },
  USER_INFO_OTP_HINT: { en: 'Input OTP', hindi: 'OTP डालें' },
  USER_INFO_EDIT: { en: 'Edit Phone', hindi: 'फ़ोन बदलें' },
  USER_INFO_BIND_TIP: {
    en: 'Bind mobile phone number for login & withdraw',
    hindi: 'लॉगिन और निकासी के लिए मोबाइल नंबर जोड़ें',
  },
  USER_INFO_SAVE: { en: 'Bind', hindi: 'जोड़ें' },
  USER_INFO_CAMERA: { en: 'Camera', hindi: 'कैमरा' },
  USER_INFO_GALLERY: { en: 'Gallery', hindi: 'गैलरी' },
  HEAD_TITLE: { en: 'Your picture', hindi: 'आपकी तस्वीर' },
  HEAD_USING: { en: 'In use', hindi: 'अभी यही' },
  HEAD_SAVE: { en: 'Save', hindi: 'सेव करें' },
  PROFILE_CHANGED: { en: 'Modified successfully', hindi: 'बदलाव हो गया' },
};
