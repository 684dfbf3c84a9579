import { calling } from '#src/Game/client/global/calling';
import { BundleConfig, UIPath } from '#src/Game/client/global/enum/game/Const';
import { followed, page, panel, type Screens } from '../ways';

const refer = { ...page(BundleConfig.ReferAndEarn, UIPath.ReferAndEarn, 'InitView'), account: 'team' };

const legacy = { ...panel(UIPath.ReferearnMain, 'InitView'), account: 'team' };

export default {
  refer,
  'refer-level': followed({ ...refer, until: 'ReferAndEarn' }, calling('onRankClick')),
  'refer-help': followed({ ...refer, until: 'ReferAndEarn' }, calling('onHelpClick')),
  'refer-legacy': legacy,
  'refer-legacy-bonus': followed({ ...legacy, until: 'ReferearnMain' }, calling('setViewIndex', 1)),
  'refer-guide': followed({ ...legacy, until: 'ReferearnMain' }, calling('onGuideClicked')),
  'refer-invited': panel(UIPath.ReferBindAlert, 'show'),
} satisfies Screens;
