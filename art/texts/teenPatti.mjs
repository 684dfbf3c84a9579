export default {
  TP_TIMEOUT_CONTENT: {
    en: 'You were kicked out of the room for overtime and lost\n%{money}%{num}',
    hindi: 'समय सीमा पार होने पर आपको रूम से निकाल दिया गया और आप हारे\n%{money}%{num}',
  },
  TP_COMPATE_CONTENT: { en: 'requested a side show', hindi: 'ने साइड शो माँगा है' },
  TP_MONEY_TIPS: { en: 'attention！low balance.', hindi: 'ध्यान दें! बैलेंस कम है।' },
  TP_HEAD_SEEN: { en: 'Seen', hindi: 'देखा' },
};
