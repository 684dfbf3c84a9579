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
};
