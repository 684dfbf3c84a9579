export default {
  MONTHCARD_BTN_NAME: { en: 'Coupons', hindi: 'कूपन' },
  MONTHCARD_REWARD_YESTERDAY: {
    en: "This is the reward that you didn't claim yesterday. Remember to collect it every day.",
    hindi: 'यह इनाम आपने कल नहीं लिया था, इसे हर दिन लेना याद रखें।',
  },
  MONTHCARD_REWARD_TODAY: { en: 'Congratulations!', hindi: 'बधाई हो!' },
  MONTHCARD_DAILY: { en: 'Every day', hindi: 'हर दिन' },
  MONTHCARD_DAILY_FOR: { en: 'Every day for %{day} days', hindi: '%{day} दिन तक हर दिन' },
  MONTHCARD_RUNS: { en: 'Runs for', hindi: 'अवधि' },
  MONTHCARD_TERM: { en: '%{day} days', hindi: '%{day} दिन' },
  MONTHCARD_NEW: { en: 'NEW', hindi: 'नया' },
  MONTHCARD_RENEW: { en: 'Renew', hindi: 'रिन्यू करें' },
  MONTHCARD_COLLECT_ALL: { en: 'Collect all', hindi: 'सब ले लें' },
  MONTHCARD_ENDED: {
    en: 'A coupon of yours has ended. This is what it still owes you:',
    hindi: 'आपका एक कूपन ख़त्म हो गया है। यह राशि अब भी आपकी है:',
  },
  MONTHCARD_GIFT: {
    en: 'Deposit ₹%{num} and get this coupon as a gift.',
    hindi: '₹%{num} जमा करें और यह कूपन तोहफ़े में पाएँ।',
  },
  MONTHCARD_SURPLUS_TIME: {
    en: 'Days left: <color=%{color}>%{day}</c>',
    hindi: 'बचे हुए दिन: <color=%{color}>%{day} दिन</c>',
  },
  MONTHCARD_TIPS: {
    en: '1. A coupon pays its first reward as soon as you buy it.\n2. Collect the daily reward every day while the coupon runs.\n3. A reward that you missed can be collected on the next day only.',
    hindi:
      '1. कूपन ख़रीदते ही उसका पहला इनाम मिल जाता है।\n2. कूपन चालू रहने तक हर दिन का इनाम ज़रूर लें।\n3. छूटा हुआ इनाम सिर्फ़ अगले दिन लिया जा सकता है।',
    gold: {
      en: '1. A coupon pays its first reward as soon as you buy it.\n2. Collect the daily reward every day while the coupon runs.\n3. A reward that you missed can be collected on the next day only.\n4. All rewards are paid in gold.',
      hindi:
        '1. कूपन ख़रीदते ही उसका पहला इनाम मिल जाता है।\n2. कूपन चालू रहने तक हर दिन का इनाम ज़रूर लें।\n3. छूटा हुआ इनाम सिर्फ़ अगले दिन लिया जा सकता है।\n4. सभी इनाम गोल्ड में मिलते हैं।',
    },
  },
};
