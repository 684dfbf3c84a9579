import { lang } from '#kit';
import { traditionAB } from '#src/Game/Composite/TraditionAndarBahar/Script/traditionAB';
import { rulesWindow, sidesExample } from '../../../../resources/prefab_composite/common/rules';

export default () =>
  rulesWindow(
    'TraditionABHelp',
    traditionAB,
    sidesExample(),
    ['TAB_RULE_1', 'TAB_RULE_2', 'TAB_RULE_3'].map(lang),
  );
