export default {
  COMPOSITE_TIPS_WAIT: { en: 'Please wait for the betting time', hindi: 'कृपया दाँव लगाने के समय का इंतज़ार करें' },
  COMPOSITE_BET_MAX: { en: 'Max %{money}%{num}', hindi: 'अधिकतम %{money}%{num}' },
  TIPS_TMWOCSPW: {
    en: 'this match will open contest soon.please wait!',
    hindi: 'यह मैच जल्द शुरू होगा, कृपया रुकें!',
  },
};
