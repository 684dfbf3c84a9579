export default {
  DOZOZODU_MARQUEE_1: {
    en: 'JACKPOT %{money}%{cash}',
    hindi: 'जैकपॉट %{money}%{cash}',
    gold: null,
    both: 'DOZOZODU_JACKPOT',
  },
  DOZOZODU_MARQUEE_2: {
    en: 'was won by %{player} players',
    hindi: '%{player} खिलाड़ियों ने जीता',
    gold: null,
    both: 'DOZOZODU_WON_BY',
  },
  JACKPOT_CAPTION: { en: 'JACKPOT', hindi: 'जैकपॉट' },
};
