export default {
  TASK_TITLE: { en: '7-Day Rewards', hindi: '7 दिन के इनाम' },
  TASK_WIN_UP_TO: { en: 'Win up to', hindi: 'अधिकतम जीत' },
  TASK_REMAINING: { en: 'Days remaining: %{num}', hindi: 'बचे दिन: %{num}' },
  TASK_MONTH_CARD: { en: 'Month card', hindi: 'मंथली कार्ड' },
  TASK_GO: { en: 'GO', hindi: 'जाएँ' },
  TASK_RECEIVED: { en: 'Received', hindi: 'मिल गया' },
  TASK_TOMORROW: { en: 'Unlock tomorrow', hindi: 'कल खुलेगा' },
  TASK_LATER: { en: 'Unlocks after %{num} day(s)', hindi: '%{num} दिन बाद खुलेगा' },

  TASK_REPEATED: { en: 'Daily & Weekly Tasks', hindi: 'रोज़ और हफ़्ते के टास्क' },
  TASK_DAILY: { en: 'Daily', hindi: 'रोज़' },
  TASK_WEEKLY: { en: 'Weekly', hindi: 'हफ़्ते का' },
  TASK_DAILY_CHEST: { en: 'Daily chest', hindi: 'रोज़ का बॉक्स' },
  TASK_WEEKLY_CHEST: { en: 'Weekly chest', hindi: 'हफ़्ते का बॉक्स' },
  TASK_CHEST_COST: {
    en: 'Every %{num} points open it once more',
    hindi: 'हर %{num} पॉइंट पर यह फिर खुलता है',
  },
};
