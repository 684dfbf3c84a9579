import { script } from '#engine';
import { everywhere, group } from '#kit';
import { BlastSpaceScene } from '#src/Game/Composite/BlastSpace/BlastSpaceScene';
import { clock } from '../../resources/prefab_composite/common/effects';
import { greatWin } from '../../resources/prefab_composite/common/greatWin';
import { bets } from './parts/bets';
import { flight } from './parts/flight';
import { records } from './parts/records';
import { space } from './parts/sky';
import { topRow } from './parts/top';

export default () => {
  const sky = space();
  const great = greatWin();
  const rocket = flight(sky, great);
  const top = topRow();
  const { CountDown, ...countdown } = clock({ y: 168, scale: 1.31 }, { y: 84 });
  const panels = [records(), bets(rocket, top.TotalBanlance, { BetReady: CountDown, ...countdown })];
  const Background = group('Background', everywhere(), sky);
  const UILayer = group('UILayer', everywhere(), rocket, CountDown, ...panels, top.node, great);
  const TopLayer = group('TopLayer', everywhere());
  const canvas = group('Canvas', {}, Background, UILayer, TopLayer);
  return script(canvas, BlastSpaceScene, { Background, UILayer, TopLayer }).node;
};
