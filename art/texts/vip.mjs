export default {
  VIP_TITLE_PRIVILEGE: { en: 'PRIVILEGE', hindi: 'विशेष लाभ' },
  VIP_TITLE_VIP_STORE: { en: 'VIP STORE', hindi: 'VIP स्टोर' },
  VIP_USER_UPGRADE_TIPS: { en: 'Add %{recharge} to upgrade', hindi: 'अपग्रेड के लिए %{recharge} जोड़ें' },
  VIP_TIPS_LEVEL_MAX: { en: 'Wow,you are the highest level VIP!', hindi: 'वाह, आप सबसे ऊँचे लेवल के VIP हैं!' },
  VIP_TIPS_LEVEL_MONEY: {
    en: 'Add Rs.%{recharge} can upgrade to VIP%{level}',
    hindi: 'Rs.%{recharge} जोड़कर VIP%{level} बनें',
  },
  VIP_TIPS_LEVEL_EXP: {
    en: 'You are at VIP%{level}, %{exp}Exp to level up.',
    hindi: 'आप VIP%{level} पर हैं, अगले लेवल के लिए %{exp}Exp चाहिए।',
  },
  VIP_DETAIL_TIP_BONUSREWARD: {
    en: 'Bonus extra percentage of bonus when recharging',
    hindi: 'रिचार्ज करने पर मिलने वाले अतिरिक्त बोनस का प्रतिशत',
  },
  VIP_DETAIL_TIP_BONUSRELEASE: {
    en: 'Percentage of bonuses released when losing money',
    hindi: 'पैसे हारने पर मिलने वाले बोनस का प्रतिशत',
  },
  VIP_DETAIL_TIP_MINWITHDRAW: {
    en: 'Minimum withdrawal amount (VIP can get very low withdrawal amount *1)',
    hindi: 'न्यूनतम निकासी राशि (VIP बहुत कम राशि भी निकाल सकते हैं *1)',
  },
  VIP_ALERT_DEPOSIT: {
    en: 'Your deposit balance is not enough. Do you want to recharge?',
    hindi: 'आपका जमा बैलेंस कम है। क्या आप रिचार्ज करना चाहते हैं?',
  },
  VIP_SHOP_BUY_FAILES_1015: { en: 'This VIP package is not available.', hindi: 'यह VIP पैकेज उपलब्ध नहीं है।' },
  VIP_SHOP_BUY_FAILES_1016: {
    en: 'Current VIPs cannot purchase this package.',
    hindi: 'मौजूदा VIP यह पैकेज नहीं ख़रीद सकते।',
  },
  VIP_SHOP_BUY_FAILES_1017: {
    en: 'The current VIP has purchased this package.',
    hindi: 'मौजूदा VIP यह पैकेज ख़रीद चुके हैं।',
  },
  VIP_SHOP_BUY_FAILES_1018: {
    en: 'VIP purchase failed, the balance is not enough.',
    hindi: 'VIP की ख़रीदारी विफल, बैलेंस कम है।',
  },
  VIP_SHOP_BUY_FAILES_1019: {
    en: 'VIP purchase succeeded, add cash failed.',
    hindi: 'VIP की ख़रीदारी सफल, कैश नहीं जुड़ सका।',
  },
  VIP_POINTS_LEFT: { en: '%{num} points to VIP %{level}', hindi: 'VIP %{level} के लिए %{num} पॉइंट और' },
  VIP_POT: { en: 'Prize pot', hindi: 'इनाम का कलश' },
  VIP_PRIZES: { en: 'VIP %{level} prizes', hindi: 'VIP %{level} के इनाम' },
  VIP_UPGRADE_PRIZE: { en: 'Upgrade prize', hindi: 'अपग्रेड का इनाम' },
  VIP_WEEKLY_PRIZE: { en: 'Weekly prize', hindi: 'हफ़्ते का इनाम' },
  VIP_REWARDS_RECEIVED: { en: 'Successfully received rewards!', hindi: 'इनाम मिल गए!' },
  VIP_FRAMES: { en: 'Frames', hindi: 'फ़्रेम' },
  VIP_AVATAR_FRAME: { en: 'Avatar frame', hindi: 'फ़ोटो का फ़्रेम' },
  VIP_GIFTS: { en: 'Gifts', hindi: 'तोहफ़े' },
  VIP_GIFT_CASH: {
    en: 'Cash %{money}%{num}',
    hindi: 'कैश %{money}%{num}',
    gold: { en: '%{money}%{num}', hindi: '%{money}%{num}' },
  },
  VIP_GIFT_BONUS: {
    en: 'Bonus %{money}%{num}',
    hindi: 'बोनस %{money}%{num}',
    gold: { en: '%{money}%{num}', hindi: '%{money}%{num}' },
  },
  VIP_GIFT_BUY: {
    en: '%{name}: add %{money}%{price} and get %{money}%{num} on top.',
    hindi: '%{name}: %{money}%{price} जोड़ें और %{money}%{num} ऊपर से पाएँ।',
  },
  VIP_EXTRA_WITHDRAWALS: { en: '+%{num} extra withdrawals', hindi: '+%{num} अतिरिक्त निकासी' },
  VIP_FREE_WITHDRAWALS: { en: '%{num} free withdrawals', hindi: '%{num} मुफ़्त निकासी' },
  VIP_FEE_DISCOUNT: { en: '%{num}% fee discount', hindi: 'शुल्क पर %{num}% छूट' },
  VIP_FRAME: { en: 'Frame', hindi: 'फ़्रेम' },
  VIP_ROOM_ENTRY: { en: 'Room entry', hindi: 'टेबल पर ऐलान' },
  VIP_SERVICE: { en: 'Personal service', hindi: 'निजी सेवा' },
  VIP_JOINS: { en: 'joins the table', hindi: 'टेबल पर आए हैं' },
};
