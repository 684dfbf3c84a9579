export default {
  LD_RULE_1: {
    en: 'Six dice are thrown. Bet on the faces that will show more than once.',
    hindi: 'छह पासे फेंके जाते हैं। उन अंकों पर दाँव लगाएँ जो एक से ज़्यादा बार आएँगे।',
  },
  LD_RULE_2: {
    en: 'A face that two dice or more show has won. The more dice show it, the more it pays.',
    hindi: 'जो अंक दो या ज़्यादा पासों पर आता है, वह जीतता है। जितने ज़्यादा पासे, उतना ज़्यादा भुगतान।',
  },
  LD_RULE_3: {
    en: 'Below the table stands what your bet is multiplied by for two to six equal dice.',
    hindi: 'टेबल के नीचे लिखा है कि दो से छह समान पासे दाँव का कितने गुना देते हैं।',
  },
  SUD_COUNTED: { en: 'Last %{num} rounds:', hindi: 'पिछले %{num} राउंड:' },
  SUD_DOUBLE_RED: { en: 'Double red', hindi: 'दोनों लाल' },
  SUD_MIN_MAX: { en: '2 and 12', hindi: '2 और 12' },
  SUD_RULE_1: {
    en: 'Two dice are thrown. Bet on their sum: 2 to 6, exactly 7, or 8 to 12.',
    hindi: 'दो पासे फेंके जाते हैं। उनके जोड़ पर दाँव लगाएँ: 2 से 6, ठीक 7, या 8 से 12।',
  },
  SUD_RULE_2: {
    en: 'The area of the sum pays your bet times the number written on it.',
    hindi: 'जिस खाने में जोड़ आए, वह दाँव का उतने गुना देता है जितना उस पर लिखा है।',
  },
  SUD_RULE_3: {
    en: 'Sometimes the dice turn to gold. In a gold round the area that wins pays the gold number instead.',
    hindi: 'कभी-कभी पासे सुनहरे हो जाते हैं। सुनहरे राउंड में जीतने वाला खाना सुनहरी संख्या जितने गुना देता है।',
  },
};
