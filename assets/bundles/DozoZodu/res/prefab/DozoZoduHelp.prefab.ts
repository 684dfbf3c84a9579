import { lang, text } from '#kit';
import { dozoZodu } from '#src/Game/Composite/dozoZodu/dozoZodu';
import { rulesWindow } from '../../../../resources/prefab_composite/common/rules';
import { exampleOf } from '../../../../resources/prefab_composite/fast/example';

const ACES = [49, 33, 17];

export default () => {
  const title = text('number', lang('DOZO_SET'), { size: 26, weight: 800 });
  return rulesWindow(
    'DozoZoduHelp',
    dozoZodu,
    exampleOf(ACES, [{ tone: 'red', title }]),
    ['FAST_DOZO_RULE_1', 'FAST_DOZO_RULE_2', 'FAST_DOZO_RULE_3', 'FAST_RULE_REPEAT'].map(lang),
  );
};
