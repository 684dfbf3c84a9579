export default {
  QIANDAO_BTN: { en: 'Sign in', hindi: 'साइन इन' },
  SIGNIN_TITLE: { en: 'Daily Sign-in', hindi: 'रोज़ का साइन इन' },
  SIGNIN_HELP: {
    en: 'The bonus will be paid to your bonus balance. Get 10% cash back on what you lose!',
    hindi: 'बोनस आपके बोनस बैलेंस में जाएगा, हारी हुई राशि का 10% कैश बैक पाएँ!',
    gold: {
      en: 'Extra gold has a purse of its own. It turns into gold at 10% of what you lose!',
      hindi: 'बोनस गोल्ड की अपनी थैली है। हारी हुई राशि का 10% उसमें से गोल्ड बन जाता है!',
    },
  },
  SIGNIN_BONUS: { en: 'Bonus', hindi: 'बोनस', gold: { en: 'Extra', hindi: 'बोनस' } },
  SIGNIN_DAY: { en: 'DAY ', hindi: 'दिन ', gold: null, both: 'SIGNIN_DAY_NUMBER' },
  SIGNIN_NEXT_COLLECTION: {
    en: 'Next collection time:\n',
    hindi: 'अगला इनाम मिलने का समय:\n',
    gold: null,
    both: 'SIGNIN_NEXT',
  },
};
