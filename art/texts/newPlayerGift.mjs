export default {
  GIFT_TITLE: { en: 'New player gift', hindi: 'नए खिलाड़ी का तोहफ़ा' },
  GIFT_DAY: { en: 'Day %{day}', hindi: 'दिन %{day}' },
  GIFT_PAID_OUT: { en: 'Paid out over\n7 days', hindi: '7 दिनों में\nमिलेगा' },
  GIFT_BUY: { en: '₹%{price}  BUY NOW', hindi: '₹%{price}  अभी ख़रीदें' },
  GIFT_TOMORROW: { en: 'Come back tomorrow', hindi: 'कल फिर आएँ' },
  GIFT_DONE: { en: 'All received', hindi: 'सब मिल गया' },
  GIFT_WAIT: { en: 'Waiting For Tomorrow!', hindi: 'कल तक इंतज़ार करें!' },
};
