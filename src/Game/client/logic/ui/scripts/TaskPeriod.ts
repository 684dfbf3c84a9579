import { Component, type Label, type Node, type SkeletonPlayer, type Toggle } from '#engine';
import { setGray } from '#src/Game/client/global/enum/game/UIUtils';
import type { Chest } from './records';

/** What the page has twice: for the daily and for the weekly tasks. The node itself holds the chest. */
export class TaskPeriod extends Component {
  Tab!: Toggle;
  RedDot!: Node;
  /** Shown with the chest, but does not move with it. */
  Caption!: Node;
  /** Plays "closed", "ready", "open" and "opened". */
  Chest!: SkeletonPlayer;
  Points!: Node;
  PointsText!: Label;
  /** The chest's x while the other period is shown. */
  away = 0;

  show({ isReady, points, times_allowed, is_receive, receive_num }: Chest): void {
    const isUsedUp = is_receive >= receive_num;
    this.Chest.play(isReady ? 'ready' : 'closed', isReady);
    setGray(this.Chest.node, isUsedUp, true);
    this.Points.active = !isUsedUp;
    this.PointsText.text = `${Math.min(points, times_allowed)}/${times_allowed}`;
  }

  open(): void {
    this.Chest.play('open');
    this.Points.active = false;
  }
}
