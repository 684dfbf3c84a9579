import { after } from '#engine';
import { calling } from '#src/Game/client/global/calling';
import { BundleConfig, UIPath } from '#src/Game/client/global/enum/game/Const';
import type { TurnTable } from '#src/Game/client/logic/ui/TurnTable/TurnTable';
import { TurnTableModel } from '#src/Game/client/logic/ui/TurnTable/TurnTableModel';
import { followed, page, panel, type Screen, type Screens, shortly } from '../ways';

const wheel: Screen = {
  // players come from the lobby, which has already asked for this
  open: () =>
    void TurnTableModel.Instance.getDrawData().then(
      page(BundleConfig.TurnTable, UIPath.TurnTable, 'initView').open,
    ),
  until: 'TurnTable',
};

const season: Screen = { ...panel(UIPath.TurntableActivity), account: 'busy', until: 'TurntableActivity' };
/** Claims the chances of a task first. */
const chances = followed(season, shortly('onReceiveClick', undefined, 'be'));

export default {
  wheel,
  'wheel-buy': { ...followed(wheel, calling<TurnTable>('onBuy')), until: 'TurnTableBuy' },
  'wheel-address': { ...followed(wheel, calling<TurnTable>('onAddress')), until: 'TurnAddress' },
  'wheel-award': { ...followed(wheel, shortly('onSpin')), until: 'plate' },
  'season-wheel': { ...panel(UIPath.TurntableActivity), account: 'busy' },
  'season-result': {
    ...followed(chances, (page) => after(2500, () => shortly('onStartTurnClick')(page))),
    until: 'node_result',
  },
} satisfies Screens;
