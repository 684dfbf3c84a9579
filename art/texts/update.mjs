export default {
  MOR_CFU: { en: 'CHECK FOR UPDATES', hindi: 'अपडेट देखें' },
  GENG_XIN_SHAOHOU: { en: 'Update later', hindi: 'बाद में अपडेट करें' },
  GENG_XIN_QUEDING: { en: 'Start Update', hindi: 'अपडेट शुरू करें' },
  GENG_XIN_NEIRONG: {
    en: 'This update is %{updateSize}%{reward}',
    hindi: 'यह अपडेट %{updateSize} का है%{reward}',
  },
  GENG_XIN_NEIRONG_REWARD: {
    en: '. After the update you get: %{updatemoney}',
    hindi: ', अपडेट के बाद मिलेगा: %{updatemoney}',
  },
  GENGXIN_ONE: { en: '. After the update you get more rewards!', hindi: ', अपडेट के बाद और इनाम मिलेंगे!' },
  UPDATE_READY: {
    en: 'The new version is ready. Restart now to update.',
    hindi: 'नया वर्शन तैयार है। अपडेट के लिए अब रीस्टार्ट कर सकते हैं।',
  },
  UPDATE_RESTART: { en: 'Restart', hindi: 'रीस्टार्ट करें' },
  GENG_CHENGGONG: { en: 'Update successful! You get:', hindi: 'अपडेट सफल, आपको मिलेगा:' },
};
