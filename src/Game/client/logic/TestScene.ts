import { Component, clone, type Node } from '#engine';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { randomFloat, randomMinMax } from '#src/Game/fromework/global/TNumber';
import { GameEvent } from '../global/enum/game/Event';

const CHIPS = 100;
const SPREAD = 15;

/** For developers: how chips lie on the areas of a betting room. */
export class TestScene extends Component {
  Bonus!: Node;
  TestChip!: Node;
  ChipLayer!: Node;
  /** Its children are the areas. */
  TestOddsArea!: Node;

  override onLoad(): void {
    const areas = this.TestOddsArea.children;
    for (let i = 0; i < CHIPS; i++) {
      const area = areas[randomMinMax(0, areas.length - 1)];
      if (!area) return;
      const { x, y } = this.ChipLayer.toLocal(area.toWorld());
      const chip = clone(this.TestChip);
      Object.assign(chip, { x: x + randomFloat(-SPREAD, SPREAD), y: y + randomFloat(-SPREAD, SPREAD) });
      this.ChipLayer.add(Object.assign(chip, { active: true }));
    }
  }

  onShowClicked(): void {
    tell(GameEvent.S2C_AB_SHOW);
  }
  onResetClicked(): void {
    tell(GameEvent.S2C_RESET);
  }
}
