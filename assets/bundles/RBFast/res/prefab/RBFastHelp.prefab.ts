import { lang, picture, text } from '#kit';
import { redBlackFast } from '#src/Game/Composite/RedAndBlack/redBlackFast';
import { rulesWindow } from '../../../../resources/prefab_composite/common/rules';
import { exampleOf } from '../../../../resources/prefab_composite/fast/example';

const HEART_OF_SEVEN = 39;
const letters = { size: 26, weight: 800 } as const;

export default () => {
  const areas = [
    { tone: 'red', title: text('number', lang('FAST_RED'), letters) },
    { tone: 'red', title: picture('card/suit-H', { width: 40, height: 40 }) },
    { tone: 'blue', title: text('number', '7 - 10', letters) },
  ];
  return rulesWindow(
    'RBFastHelp',
    redBlackFast,
    exampleOf([HEART_OF_SEVEN], areas),
    ['FAST_RB_RULE_1', 'FAST_RB_RULE_2', 'FAST_RB_RULE_3', 'FAST_RULE_REPEAT'].map(lang),
  );
};
