export default {
  BLAST_BET_BRACKETS: { en: 'Bet(%{amount})', hindi: 'दाँव(%{amount})', gold: null, both: 'BLAST_BET_OF' },
  BLAST_RUN_BRACKETS: { en: 'Run(%{amount})', hindi: 'निकलें(%{amount})', gold: null, both: 'BLAST_RUN_WITH' },

  BLAST_AUTO_RUN: { en: 'Auto run', hindi: 'ऑटो निकास' },
  BLAST_INCOME: { en: 'Income', hindi: 'कमाई' },
  BLAST_CHANCE: { en: 'Chance', hindi: 'संभावना' },
  BLAST_BET: { en: 'Bet', hindi: 'दाँव' },
  BLAST_BET_PLACED: { en: 'Bet placed', hindi: 'दाँव लगा' },
  BLAST_RUN: { en: 'Run', hindi: 'निकलें' },
  BLAST_LEFT: { en: 'Cashed out', hindi: 'आप निकल गए' },
  BLAST_SOON: { en: 'The flight begins soon, please wait', hindi: 'उड़ान जल्द शुरू होगी, कृपया रुकें' },
  BLAST_PASSED: { en: 'The flight has already passed %{rate}X', hindi: 'उड़ान %{rate}X से आगे निकल चुकी है' },
  BLAST_NEXT: { en: 'Next round', hindi: 'अगला राउंड' },

  BLAST_ROUND: { en: 'Round', hindi: 'राउंड' },
  BLAST_HISTORY: { en: 'History', hindi: 'इतिहास' },
  BLAST_MINE: { en: 'Mine', hindi: 'मेरे' },
  BLAST_TOOK_OFF: { en: '%{name} took off @%{rate}X', hindi: '%{name}: %{rate}X पर बाहर' },
  BLAST_BET_WON: { en: 'Win %{amount}', hindi: 'जीत %{amount}' },
  BLAST_BET_LOST: { en: 'Lose %{amount}', hindi: 'हार %{amount}' },
  BLAST_FAILED: { en: 'Fail', hindi: 'चूक' },

  BLAST_STATISTICS: { en: 'Past flights', hindi: 'पिछली उड़ानें' },
  BLAST_MULTIPLE: { en: 'Multiple', hindi: 'गुणक' },
  BLAST_SHARE: { en: 'Share', hindi: 'हिस्सा' },
  BLAST_TIMES: { en: 'Times', hindi: 'बार' },
  BLAST_HIGHEST: { en: 'Most in a row', hindi: 'लगातार सबसे ज़्यादा' },
  BLAST_ABOVE: { en: 'Above 50X', hindi: '50X से ऊपर' },

  BLAST_HELP: { en: 'How to play', hindi: 'कैसे खेलें' },
  BLAST_HELP_1: {
    en: 'Choose an amount and tap Bet before the rocket takes off.',
    hindi: 'रकम चुनें और रॉकेट उड़ने से पहले "दाँव" दबाएँ।',
  },
  BLAST_HELP_2: {
    en: 'While it flies the multiple rises. Tap Run to leave: you win your bet times the multiple.',
    hindi: 'उड़ान के साथ गुणक बढ़ता है। निकलने के लिए "निकलें" दबाएँ: आप दाँव × गुणक जीतते हैं।',
  },
  BLAST_HELP_3: {
    en: 'The rocket can explode at any moment. Whoever is still on board loses the bet.',
    hindi: 'रॉकेट किसी भी पल फट सकता है। जो अब भी सवार है, वह अपना दाँव हार जाता है।',
  },
  BLAST_HELP_4: {
    en: 'With Auto run on, you leave by yourself as soon as the flight reaches the multiple that you chose.',
    hindi: 'ऑटो निकास चालू हो तो उड़ान के चुने हुए गुणक तक पहुँचते ही आप अपने आप निकल जाते हैं।',
  },
};
