import { calling } from '#src/Game/client/global/calling';
import { BundleConfig, UIPath } from '#src/Game/client/global/enum/game/Const';
import { followed, page, panel, type Screens } from '../ways';

const wheel = { ...page(BundleConfig.TurnTable, UIPath.TurnTable, 'initView'), until: 'TurnTable' };

export default {
  wheel,
  'wheel-buy': { ...followed(wheel, calling('onBuy')), until: 'TurnTableBuy' },
  'wheel-address': { ...followed(wheel, calling('onAddress')), until: 'TurnAddress' },
  'season-wheel': { ...panel(UIPath.TurntableActivity), account: 'busy' },
} satisfies Screens;
