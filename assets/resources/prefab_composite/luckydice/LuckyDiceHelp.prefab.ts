import { group, lang, picture } from '#kit';
import { restingDie } from '#src/Game/Composite/LuckyDice/Script/LuckyDiceDealer';
import { luckyDice } from '#src/Game/Composite/LuckyDice/Script/luckyDice';
import { payouts } from '#src/Game/Composite/LuckyDice/Script/payouts';
import { areaTitle } from '../common/areas';
import { rulesWindow } from '../common/rules';

/** Three sixes. */
const FACE = 5;
const COUNT = 3;

export default () => {
  const dice = Array.from({ length: COUNT }, (_, i) => picture(restingDie(FACE), { x: 84 * (i - 1) - 60 }));
  const pays = areaTitle(`×${payouts.get(COUNT)}`, 50, { x: 140 });
  return rulesWindow(
    'LuckyDiceHelp',
    luckyDice,
    group('Example', { height: 110 }, ...dice, pays),
    ['LD_RULE_1', 'LD_RULE_2', 'LD_RULE_3'].map(lang),
  );
};
