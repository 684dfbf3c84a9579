import { lang } from '#kit';
import { TraditionABModel } from '#src/Game/Composite/TraditionAndarBahar/Script/TraditionABModel';
import { traditionAB } from '#src/Game/Composite/TraditionAndarBahar/Script/traditionAB';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { rulesWindow, sidesExample } from '../../../../resources/prefab_composite/common/rules';

export default () => {
  const [andar, bahar] = [0, 1].map((side) => TraditionABModel.Instance.getOddsRate(side));
  return rulesWindow('TraditionABHelp', traditionAB, sidesExample(), [
    ...['TAB_RULE_1', 'TAB_RULE_2', 'TAB_RULE_3'].map(lang),
    LanguageModel.getString('TAB_RULE_4', { andar, bahar }),
  ]);
};
