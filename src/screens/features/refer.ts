import { calling } from '#src/Game/client/global/calling';
import { BundleConfig, UIPath } from '#src/Game/client/global/enum/game/Const';
import type { ReferAndEarn } from '#src/Game/client/logic/ui/ReferAndEarn/ReferAndEarn';
import type { ReferearnMain } from '#src/Game/client/logic/ui/Referearn/ReferearnMain';
import { followed, page, panel, type Screens } from '../ways';

const refer = { ...page(BundleConfig.ReferAndEarn, UIPath.ReferAndEarn, 'InitView'), account: 'team' };

const legacy = { ...panel(UIPath.ReferearnMain, 'InitView'), account: 'team' };

export default {
  refer,
  'refer-level': followed({ ...refer, until: 'ReferAndEarn' }, calling<ReferAndEarn>('onRankClick')),
  'refer-help': followed({ ...refer, until: 'ReferAndEarn' }, calling<ReferAndEarn>('onHelpClick')),
  'refer-legacy': legacy,
  'refer-legacy-bonus': followed(
    { ...legacy, until: 'ReferearnMain' },
    calling<ReferearnMain>('setViewIndex', 1),
  ),
  'refer-guide': followed({ ...legacy, until: 'ReferearnMain' }, calling<ReferearnMain>('onGuideClicked')),
  'refer-invited': panel(UIPath.ReferBindAlert, 'show'),
} satisfies Screens;
