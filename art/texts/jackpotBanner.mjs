export default {
  DOZOZODU_MARQUEE_1: { en: 'JACKPOT %{money}%{cash}', hindi: 'जैकपॉट %{money}%{cash}', gold: null },
  DOZOZODU_MARQUEE_2: { en: 'was won by %{player} players', hindi: '%{player} खिलाड़ियों ने जीता', gold: null },
  JACKPOT_CAPTION: { en: 'JACKPOT', hindi: 'जैकपॉट' },
};
