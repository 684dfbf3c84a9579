import { Component, ease, type Node, Prefab, type Seconds, tween } from '#engine';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { ResLoader } from '#src/Game/fromework/helper/ResLoader';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { NewShop } from './NewShop';

const FADE: Seconds = 0.3;
/** How far the panel moves down as it opens, and again as it closes. */
const WAY = 50;

/** The pop-up around the shop: it opens at once, and the shop appears in it when it has loaded. */
export class ShopParent extends Component {
  Panel!: Node;

  private body: NewShop | null = null;
  private isLeaving = false;

  override start(): void {
    ResLoader.Instance.loadRes(UIPath.ShopNode, Prefab, (_, prefab) => {
      if (!prefab) return;
      if (this.isValid) this.addBody(prefab);
      else ResLoader.Instance.releaseRes(UIPath.ShopNode, Prefab);
    });
    this.showAction();
  }
  override onDestroy(): void {
    if (this.body) ResLoader.Instance.releaseRes(UIPath.ShopNode, Prefab);
  }

  showAction(): void {
    this.node.opacity = 0;
    this.Panel.y = WAY;
    tween(this.node).to(FADE, { opacity: 255 }, ease.cubicIn).start();
    tween(this.Panel).to(FADE, { y: 0 }, ease.cubicIn).start();
  }

  onCloseClick(): void {
    if (this.isLeaving) return;
    this.isLeaving = true;
    this.body?.clear();
    tween(this.Panel).to(FADE, { y: -WAY }, ease.cubicIn).start();
    tween(this.node)
      .to(FADE, { opacity: 0 }, ease.cubicIn)
      .call(() => UIHelper.Instance.removeMaskLayer(this.node))
      .start();
  }

  private addBody(prefab: Prefab): void {
    const body = prefab.instantiate();
    this.Panel.add(body);
    this.body = body.get(NewShop);
    this.body?.refreshMonthCard();
  }
}
