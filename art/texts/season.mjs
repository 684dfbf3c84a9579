export default {
  SEASON_TITLE: { en: 'Diwali Jackpot', hindi: 'दिवाली जैकपॉट' },
  SEASON_JACKPOT: { en: 'Jackpot', hindi: 'जैकपॉट' },
  SEASON_START: { en: 'START', hindi: 'शुरू' },
  SEASON_CHANCES: { en: 'Your chances', hindi: 'आपके मौके' },
  SEASON_WINNERS: { en: 'Winners', hindi: 'विजेता' },
  SEASON_DEPOSIT: { en: 'Deposit', hindi: 'जमा', gold: { en: 'Add gold', hindi: 'गोल्ड जोड़ें' } },
  SEASON_SIGN_IN: { en: 'Sign in', hindi: 'साइन इन' },
  SEASON_WINS: { en: 'Win rounds', hindi: 'राउंड जीतें' },
  SEASON_BETS: { en: 'Bet', hindi: 'दाँव लगाएँ' },
  SEASON_NO_CHANCES: { en: 'You have no draws left', hindi: 'कोई मौका नहीं बचा' },
  SEASON_WON: { en: 'You won', hindi: 'आप जीते' },
  SEASON_OVER: { en: 'Diwali celebrations are over.', hindi: 'दिवाली का जश्न खत्म हो गया है।' },
  SEASON_OK: { en: 'OK', hindi: 'ठीक है' },
  SEASON_DEPOSIT_TIPS: {
    en: 'Every deposit adds to your progress, and the reward can be claimed repeatedly. For example, when you deposit 1000 rupees, you can claim it 10 times.',
    hindi:
      'आपका हर जमा इनाम की ओर गिना जाता है, और इनाम बार-बार लिया जा सकता है। जैसे, 1000 रुपये जमा करने पर आप 10 बार इनाम ले सकते हैं।',
  },
  SEASON_BET_TIPS: {
    en: 'All your bets in Andar Bahar, Traditional Andar Bahar, Dragon vs Tiger, 7 Up Down, Lucky Dice, Red & Black, Teen Patti War, Blast and DozoZodu count for this task.',
    hindi:
      'अंदर बाहर, पारंपरिक अंदर बाहर, ड्रैगन टाइगर, 7 अप डाउन, लकी डाइस, लाल काला, तीन पत्ती वॉर, ब्लास्ट और डोज़ोज़ोडू में लगाए आपके सभी दाँव इस टास्क में गिने जाते हैं।',
  },
};
