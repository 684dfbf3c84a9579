export default {
  QIANDAO_BTN: { en: 'Sign in', hindi: 'साइन इन' },
  SIGNIN_DAY: { en: 'DAY', hindi: 'दिन', gold: null },
  SIGNIN_NEXT_COLLECTION: { en: 'Next collection time:\n', hindi: 'अगला इनाम मिलने का समय:\n', gold: null },
};
