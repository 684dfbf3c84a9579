import { app, type Label, type Node, type Seconds, type Sprite, tween, tweens } from '#engine';
import { countDown, endCountDown } from '#src/Game/client/component/countDown';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { CompositePlayerHead } from '../../Common/Component/CompositePlayerHead';
import {
  CompositeGameEvent,
  type HeadRecord,
  UserEvent,
  type WinRecord,
} from '../../Common/Utils/CompositeEvent';
import type { UserData } from '../../Common/Utils/CompositeStruct';
import { Phase } from '../../Common/Utils/CompositeStruct';
import { TraditionABModel } from './TraditionABModel';
import { BetStatus, UserData as Member } from './TraditionABStruct';

const FADE: Seconds = 0.15;
const HELD: Seconds = 0.7;

/** What the seats of this game show in addition to the usual. */
interface Bets {
  readonly state: number;
  readonly andar: number;
  readonly bahar: number;
}
export function betsOf(member: UserData): Bets | object {
  if (!(member instanceof Member)) return {};
  const [andar, bahar] = member.bet_record;
  return { state: member.bet_status, andar: andar?.amount ?? 0, bahar: bahar?.amount ?? 0 };
}
const isBets = (head: object): head is Bets => 'state' in head;

/** A seat that also shows what its player does in the betting time. */
export class TraditionPlayerHead extends CompositePlayerHead {
  /** The stakes on Andar and on Bahar. */
  Money_Node_A!: Node;
  Money_Node_B!: Node;
  Money_Value_A!: Label;
  Money_Value_B!: Label;
  Node_Betted!: Node;
  Node_Skip!: Node;
  /** The seconds left, and the ring that runs out with them. */
  Node_Countdown_BG!: Node;
  Label_Countdown_Value!: Label;
  Node_Countdown_Mask!: Sprite;
  Node_Light!: Node;
  /** Flashes with a win. */
  Node_Win!: Node;

  private isTaken = false;
  private state: number = BetStatus.OPEN;

  protected override readonly events = {
    [UserEvent.USER_REFRESH_DATA]: this.refresh,
    [UserEvent.USER_WIN_MONEY]: this.onWon,
    [UserEvent.USER_SHOW_COUNTDOWN]: this.showCountDown,
    [UserEvent.USER_HIDE_COUNTDOWN]: this.hideCountDown,
    // the clock may be from an earlier betting time; the seats are told again right after this
    [CompositeGameEvent.GAME_RECONNECT]: this.hideCountDown,
  };

  override onLoad(): void {
    app.add('hidden', this.hideCountDown, this);
    this.hideCountDown();
  }

  private refresh(event: BusEvent<HeadRecord>): void {
    const { detail } = event;
    if (detail?.index !== this.Index) return;
    this.onRefresh(event);
    const { head } = detail;
    this.isTaken = head !== null;
    const bets = head && isBets(head) ? head : { state: BetStatus.OPEN, andar: 0, bahar: 0 };
    this.state = bets.state;
    this.Money_Node_A.active = bets.andar > 0;
    this.Money_Node_B.active = bets.bahar > 0;
    this.Money_Value_A.text = bets.andar;
    this.Money_Value_B.text = bets.bahar;
    this.Node_Betted.active = bets.state === BetStatus.BETTED;
    this.Node_Skip.active = bets.state === BetStatus.SKIPPED;
    if (bets.state !== BetStatus.OPEN) this.hideCountDown();
    else if (TraditionABModel.Instance.roomData.state === Phase.BETTING) this.showCountDown();
  }

  private onWon(event: BusEvent<WinRecord>): void {
    this.onWin(event);
    const { detail } = event;
    if (detail?.index !== this.Index || detail.money === 0) return;
    const { Node_Win } = this;
    tweens.stopTarget(Node_Win);
    Object.assign(Node_Win, { active: true, opacity: 0 });
    tween(Node_Win)
      .to(FADE, { opacity: 255 })
      .delay(HELD)
      .to(FADE, { opacity: 0 })
      .set({ active: false })
      .start();
  }

  private showCountDown(): void {
    const { Label_Countdown_Value: label, Node_Countdown_Mask: ring, Node_Light } = this;
    if (!this.isTaken || this.state !== BetStatus.OPEN || this.Node_Countdown_BG.active) return;
    const length = Math.max(0, TraditionABModel.Instance.getCountDown() - 1);
    this.Node_Countdown_BG.active = ring.node.active = Node_Light.active = true;
    ring.fillRange = -1;
    countDown(label, length, (left) => {
      label.text = left;
      if (left === 0) {
        ring.node.active = Node_Light.active = false;
        return;
      }
      tween(ring)
        .to(1, { fillRange: -(left - 1) / length })
        .start();
      tween(Node_Light).to(0.5, { opacity: 255 }).to(0.5, { opacity: 0 }).start();
    });
  }
  private hideCountDown(): void {
    const { Label_Countdown_Value: label, Node_Countdown_Mask: ring, Node_Light } = this;
    endCountDown(label);
    tweens.stopTarget(ring);
    tweens.stopTarget(Node_Light);
    this.Node_Countdown_BG.active = ring.node.active = Node_Light.active = false;
  }
}
