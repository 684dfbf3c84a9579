import { ease, type Label, type Node, type Sprite, tween, view } from '#engine';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { S2C } from '../../../global/enum/net/S2C';
import { updatePlayerAvatarFrame } from './NewVipModel';
import { Entrant, LEVELS } from './records';

/** Above the table, below all windows. */
const Z = 1;
/** How far beyond the screen's edge the middle of the banner is while it is hidden. */
const HIDDEN = 265;
/** How far from there it comes to rest, and how far it swings first; half its width is added to both. */
const REST = 250;
const SWING = 300;

/** Announces VIPs who come to the table, one after the other. */
export class VipBroadcast extends Listener {
  Banner!: Node;
  Head!: Node;
  HeadBorder!: Node;
  Name!: Label;
  Emblem!: Sprite;

  /** The id of the room; -1 until it has been set, and nobody is announced before. */
  private curRid = -1;
  /** The VIPs that are still to be announced. */
  private readonly vipEventList: Entrant[] = [];
  private curHaveBroadcast = false;

  protected override readonly messages = {
    [S2C.GAME.VIP_ENTER_ROOM_GROUP]: this.onEnter,
  };

  set rid(rid: number) {
    this.curRid = rid;
  }

  override onLoad(): void {
    this.node.zIndex = Z;
  }

  private onEnter({ detail }: BusEvent): void {
    if (this.curRid === -1) return;
    this.vipEventList.push(new Entrant(detail));
    this.announceNext();
  }

  private announceNext(): void {
    if (this.curHaveBroadcast) return;
    const entrant = this.vipEventList.shift();
    if (!entrant) return;
    this.curHaveBroadcast = true;
    const { name, vip_level_val: level } = entrant;
    updatePlayerAvatarFrame(this.Head, this.HeadBorder, level);
    this.Emblem.path = `vip/vip${Math.min(Math.max(level, 1), LEVELS.length)}`;
    this.Name.text = name;
    this.Banner.active = true;
    this.slide();
  }

  private slide(): void {
    const { Banner } = this;
    const start = view.width / 2 + HIDDEN;
    const rest = start - REST - Banner.width / 2;
    Banner.x = start;
    tween(Banner)
      .to(0.5, { x: rest - (SWING - REST) }, ease.cubicIn)
      .to(0.5, { x: rest }, ease.cubicOut)
      .delay(2)
      .to(0.5, { x: start }, ease.cubicOut)
      .delay(0.5)
      .call(() => {
        Banner.active = false;
        this.curHaveBroadcast = false;
        this.announceNext();
      })
      .start();
  }
}
