export default {
  GIFT_TITLE: { en: 'New player gift', hindi: 'नए खिलाड़ी का तोहफ़ा' },
  GIFT_DAY: { en: 'Day %{day}', hindi: 'दिन %{day}' },
  GIFT_PAID_OUT: {
    en: 'Paid out over 7 days. Claim it daily: a missed day is lost.',
    hindi: '7 दिनों में मिलेगा। रोज़ लें, छूटे दिन का इनाम नहीं मिलता।',
  },
  GIFT_MISSED: { en: 'Missed', hindi: 'छूट गया' },
  GIFT_BUY: { en: '₹%{price}  BUY NOW', hindi: '₹%{price}  अभी ख़रीदें' },
  GIFT_TOMORROW: { en: 'Come back tomorrow', hindi: 'कल फिर आएँ' },
  GIFT_DONE: { en: 'The gift is complete', hindi: 'तोहफ़ा पूरा हुआ' },
  GIFT_WAIT: { en: 'Waiting For Tomorrow!', hindi: 'कल तक इंतज़ार करें!' },
};
