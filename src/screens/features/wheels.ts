import { BundleConfig, UIPath } from '#src/Game/client/global/enum/game/Const';
import { page, panel, type Screens } from '../ways';

const { TurnTable } = BundleConfig;

export default {
  wheel: page(TurnTable, UIPath.TurnTable, 'initView'),
  'wheel-buy': page(TurnTable, UIPath.TurnTableBuy, 'initView'),
  'wheel-address': page(TurnTable, UIPath.TurnTableAddress, 'initView'),
  'season-wheel': { ...panel(UIPath.TurntableActivity), account: 'busy' },
} satisfies Screens;
