export default {
  MENU_ME: { en: 'Menu', hindi: 'मेनू' },
  MENU_LT: { en: 'Leave Table', hindi: 'टेबल छोड़ें' },
  MENU_ST: { en: 'Switch Table', hindi: 'टेबल बदलें' },
  ENTER_GAME_MATCHING: { en: 'Matching players', hindi: 'खिलाड़ी ढूँढे जा रहे हैं' },
  TABLE_LOST: {
    en: 'You are not at this table any more.',
    hindi: 'अब आप इस टेबल पर नहीं हैं।',
  },
  TABLE_LOST_LOSS: {
    en: 'Your game is over. You lost %{money}%{num}.',
    hindi: 'आपका खेल ख़त्म हुआ। आप %{money}%{num} हार गए।',
  },
  TABLE_LOST_WIN: {
    en: 'Your game is over. You won %{money}%{num}.',
    hindi: 'आपका खेल ख़त्म हुआ। आपने %{money}%{num} जीते।',
  },
  ZH_SWITCH: { en: 'Switch table', hindi: 'टेबल बदलें' },
  TABLE_READY: { en: 'Ready', hindi: 'तैयार' },
  HELP_NEXT: { en: 'Next', hindi: 'आगे' },
};
