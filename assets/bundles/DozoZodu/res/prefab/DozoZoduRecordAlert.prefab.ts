import { lang } from '#kit';
import { HAND_NAMES } from '#src/Game/Composite/dozoZodu/DozoZoduStruct';
import { dozoZodu, hands, toneOf } from '#src/Game/Composite/dozoZodu/dozoZodu';
import { recordsWindow } from '../../../../resources/prefab_composite/fast/records';

const counts = hands.map((hand) => ({ ground: `fast/bead-${toneOf[hand]}`, title: lang(HAND_NAMES[hand]) }));

export default () =>
  recordsWindow('DozoZoduRecordAlert', dozoZodu, counts, {
    width: 50,
    height: 50,
    points: { size: 17, maxWidth: 46 },
  });
