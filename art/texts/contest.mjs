export default {
  CONTEST_TITLE: { en: 'Ranking Contest', hindi: 'रैंकिंग मुकाबला' },
  CONTEST_TYPE_1: { en: 'Overall', hindi: 'कुल' },
  CONTEST_TYPE_2: { en: 'Baccarat', hindi: 'बैकारेट' },
  CONTEST_TYPE_3: { en: 'Competition', hindi: 'मुकाबला' },
  CONTEST_TYPE_4: { en: 'Active', hindi: 'सक्रिय' },
  CONTEST_HISTORY_1: { en: 'Overall Ranking', hindi: 'कुल रैंकिंग' },
  CONTEST_HISTORY_2: { en: 'Baccarat Ranking', hindi: 'बैकारेट रैंकिंग' },
  CONTEST_HISTORY_3: { en: 'Competition Ranking', hindi: 'मुकाबला रैंकिंग' },
  CONTEST_HISTORY_4: { en: 'Active Ranking', hindi: 'सक्रिय रैंकिंग' },
  CONTEST_TODAY: { en: 'Today', hindi: 'आज' },
  CONTEST_YESTERDAY: { en: 'Yesterday', hindi: 'बीता कल' },
  CONTEST_NOTE: { en: 'Updated every 5 minutes.', hindi: 'हर 5 मिनट में अपडेट।' },
  CONTEST_HISTORY: { en: 'History', hindi: 'इतिहास' },
  CONTEST_RULES: { en: 'Rules', hindi: 'नियम' },
  CONTEST_CLAIM: { en: 'Claim', hindi: 'पाएँ' },
  CONTEST_CLAIMED: { en: 'Claimed', hindi: 'मिल गया' },
  CONTEST_EMPTY: { en: 'Choose a period and a list.', hindi: 'अवधि और सूची चुनें।' },
  CONTEST_RANK: { en: 'Rank', hindi: 'रैंक' },
  CONTEST_NAME: { en: 'Name', hindi: 'नाम' },
  CONTEST_REWARD: { en: 'Reward', hindi: 'इनाम' },
  CONTEST_CHECK: { en: 'Check', hindi: 'देखें' },

  CONTEST_RULES_TITLE: { en: 'Contest Rules', hindi: 'मुकाबले के नियम' },
  CONTEST_RULES_SETTLED: {
    en: 'Settled at 12 noon every day. Claim your reward here before noon of the next day.',
    hindi: 'हर दिन दोपहर 12 बजे हिसाब होता है। अपना इनाम अगले दिन दोपहर 12 बजे से पहले यहीं ले लें।',
  },
  CONTEST_RULES_ACTIVE: {
    en: 'Activity points (AP) come with the settlement of any game but practice. Each game gives:',
    hindi: 'अभ्यास को छोड़कर किसी भी गेम के पूरा होने पर सक्रियता पॉइंट (AP) मिलते हैं। हर गेम से:',
  },
  CONTEST_RULES_BACCARAT: {
    en: 'The points ranking of the betting games: Andar Bahar, Traditional Andar Bahar, Dragon vs Tiger, 7 Up Down, Lucky Dice, Red & Black, Teen Patti War, Blast and DozoZodu.',
    hindi:
      'दाँव वाले गेम की पॉइंट रैंकिंग: अंदर बाहर, पारंपरिक अंदर बाहर, ड्रैगन टाइगर, 7 अप डाउन, लकी डाइस, लाल काला, तीन पत्ती वॉर, ब्लास्ट और डोज़ोज़ोडू।',
  },
  CONTEST_RULES_COMPETITION: {
    en: 'The points ranking of Rummy, Teen Patti and Ludo, without practice.',
    hindi: 'अभ्यास के बिना रमी, तीन पत्ती और लूडो की पॉइंट रैंकिंग।',
  },
  CONTEST_RULES_REWARDS: { en: 'Rewards', hindi: 'इनाम' },
};
