export default {
  FIRST_AWARD_TIPS: { en: 'Added to your wallet', hindi: 'आपके वॉलेट में जोड़ दिया गया' },
};
