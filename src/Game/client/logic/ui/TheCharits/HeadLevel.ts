import { Component, Sprite } from '#engine';

const RAISED = -0.8;
/** The border's size by VIP level, from the highest level down. */
const SIZES = [
  { from: 14, width: 58, height: 58 },
  { from: 9, width: 54, height: 58 },
  { from: 8, width: 55, height: 55, y: RAISED },
  { from: 4, width: 53, height: 55, y: RAISED },
  { from: 0, width: 53, height: 53 },
];
const HIGHEST = 15;

/** The border of a VIP level round a head in the ranking. */
export class HeadLevel extends Component {
  show(level: number): void {
    const sprite = this.node.get(Sprite);
    if (sprite) sprite.path = level > 0 ? `prefab/ui/NewVip/res/AvatarFrame/${level}` : 'seat/frame-0';
    this.upDateSize(level);
  }

  upDateSize(level: number): void {
    const size = SIZES.find(({ from }) => level >= from);
    if (!size || level > HIGHEST) return;
    const { width, height, y = this.node.y } = size;
    Object.assign(this.node, { width, height, y });
  }
}
