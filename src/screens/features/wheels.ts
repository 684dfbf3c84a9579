import { calling } from '#src/Game/client/global/calling';
import { BundleConfig, UIPath } from '#src/Game/client/global/enum/game/Const';
import { TurnTableModel } from '#src/Game/client/logic/ui/TurnTable/TurnTableModel';
import { followed, page, panel, type Screen, type Screens } from '../ways';

const wheel: Screen = {
  // the lobby has asked before it shows the way here
  open: () =>
    void TurnTableModel.Instance.getDrawData().then(
      page(BundleConfig.TurnTable, UIPath.TurnTable, 'initView').open,
    ),
  until: 'TurnTable',
};

export default {
  wheel,
  'wheel-buy': { ...followed(wheel, calling('onBuy')), until: 'TurnTableBuy' },
  'wheel-address': { ...followed(wheel, calling('onAddress')), until: 'TurnAddress' },
  'season-wheel': { ...panel(UIPath.TurntableActivity), account: 'busy' },
} satisfies Screens;
