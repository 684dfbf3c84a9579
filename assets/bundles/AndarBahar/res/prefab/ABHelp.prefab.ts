import { lang } from '#kit';
import { andarBahar } from '#src/Game/Composite/AndarBahar/Script/andarBahar';
import { rulesWindow, sidesExample } from '../../../../resources/prefab_composite/common/rules';

export default () =>
  rulesWindow(
    'ABHelp',
    andarBahar,
    sidesExample(),
    ['AB_RULE_1', 'AB_RULE_2', 'AB_RULE_3', 'AB_RULE_4'].map(lang),
  );
