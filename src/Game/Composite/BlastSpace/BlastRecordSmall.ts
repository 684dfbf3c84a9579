import { type ArmatureDisplay, clone, Label, Layout, type Node } from '#engine';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { openPanel } from '#src/Game/client/logic/ui/Lobby/opening';
import { Listener } from '#src/Game/fromework/component/Listener';
import { BlastGameEvent, BlastUIEvent } from './Common/BlastEvent';
import { BlastModel } from './Common/BlastModel';
import { colorOf } from './Common/bands';

/** The multiples at which the last flights ended, the newest last. */
export class BlastRecordSmall extends Listener {
  TopRecordParent!: Node;
  /** The template of an item; its child "Points" has the label. */
  TopRecordItem!: Node;
  Light: ArmatureDisplay | null = null;
  MaxCount = 7;

  protected override readonly events = {
    [BlastGameEvent.GAME_RECONNECT]: () => this.refreshTopRecord(false),
    [BlastUIEvent.BLAST_ROCKET_STOP]: () => this.refreshTopRecord(true),
  };

  override onLoad(): void {
    this.refreshTopRecord(false);
  }

  onHistoryClicked(): void {
    openPanel(UIPath.BlastRecordAlert);
  }

  private refreshTopRecord(isLit: boolean): void {
    this.TopRecordParent.destroyChildren();
    for (const { d } of BlastModel.Instance.declearHistory.getSimpleHistory(this.MaxCount)) {
      const item = Object.assign(clone(this.TopRecordItem), { x: 0, y: 0, active: true });
      this.TopRecordParent.add(item);
      const points = item.child('Points')?.get(Label);
      if (!points) continue;
      points.text = d;
      Object.assign(points.node, { color: colorOf(d), opacity: 255 });
    }
    if (isLit) this.lightNewest();
  }

  private lightNewest(): void {
    const { Light: light, TopRecordParent } = this;
    TopRecordParent.get(Layout)?.updateLayout();
    const newest = TopRecordParent.children.at(-1);
    if (!light || !newest) return;
    const at = light.node.parent?.toLocal(newest.toWorld());
    Object.assign(light.node, at, { active: true });
    light.armature = 'Armature';
    light.play('redblack_details_light', 1, () => (light.node.active = false));
  }
}
