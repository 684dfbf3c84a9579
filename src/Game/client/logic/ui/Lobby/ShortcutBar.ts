import {
  Align,
  cancelTimer,
  every,
  loop,
  type Milliseconds,
  type Node,
  ports,
  view as screen,
} from '#engine';
import { NetHttp, QuietHttp } from '#src/Game/fromework/net/NetHttp';
import { SingModel } from '../../../model/SingModel';
import { user } from '../../../model/user';
import { WalletProxy } from '../../../model/WalletProxy';
import { state as cashBack } from '../CashBackLose/CashBackLoseModel';
import { state as gifts } from '../NewPlayerGift/NewPlayerGiftModel';
import { state as tasks } from '../scripts/SevenDaysTaskModel';
import { state as contest } from '../TheCharits/TheCharitsModel';
import { TurnTableModel } from '../TurnTable/TurnTableModel';
import type { LobbyView } from './LobbyView';

/** From one shortcut to the next, at least. */
export const PITCH = 102;
/** Between the bar's ends and what stands there. */
export const MARGIN = 13;
/** The arrow's room at the end. */
export const ARROW = 76;
const SHORTCUT = 90;
/** Out of sight. */
const AWAY = -10_000;

/** All answers are in when nothing has been under way for so long. */
const QUIET: Milliseconds = 600;
const LONGEST_WAIT: Milliseconds = 15_000;

/** Buttons that show by an answer of the service, and whether it has come. All others are sure. */
const answers: Readonly<Record<string, () => boolean>> = {
  NewPlayerGiftButton: () => gifts.GiftData !== null,
  SigninButton: () => SingModel.Instance.signDatas.length > 0,
  TurnTableButton: () => TurnTableModel.Instance.isOn,
  SevenDaysTaskButton: () => tasks.SevenDaysTaskData !== null,
  WeekTaskButton: () => tasks.DailyTaskData !== null,
  LoseBackButton: () => cashBack.ConfigArr.length > 0,
  TheCharits: () => contest.OpenStates.includes(1),
  WaterBillButton: () => WalletProxy.Instance.haveWaterBill,
};

/**
 * The buttons across the foot of the lobby, of which some come and go. It opens as it was last time, and changes once all
 * answers are in: a button that comes must not push another one under the finger.
 */
export class ShortcutBar {
  /** Who has a place until then, there or not. */
  private held: readonly Node[] | null = null;
  private watch: number | undefined;

  constructor(private readonly view: LobbyView) {}

  open(): void {
    const before = (ports().store.get(keyOf()) ?? '').split(' ');
    const wasThere = ({ name }: Node) => name in answers && before.includes(name);
    for (const button of this.buttons) if (wasThere(button)) button.active = true;
    this.held = this.active.filter((button) => wasThere(button) || isSure(button));
    this.lay();
    this.view.LayoutBR.on('active-changed', this.onChange, this);
    const begun = loop.time;
    let busyAt = begun;
    this.watch = every(QUIET / 4, () => {
      const { time } = loop;
      if (NetHttp.Instance.isBusy || QuietHttp.Instance.isBusy) busyAt = time;
      if (time - busyAt >= QUIET || time - begun >= LONGEST_WAIT) this.settle();
    });
  }
  close(): void {
    cancelTimer(this.watch);
  }

  private settle(): void {
    cancelTimer(this.watch);
    this.held = null;
    for (const button of this.buttons) if (!isSure(button)) button.active = false;
    this.onChange();
  }

  /** One of them has come or gone. */
  private onChange(): void {
    // what nobody knows yet stays
    for (const button of this.held ?? []) if (!isSure(button)) button.active = true;
    if (this.held) return;
    ports().store.set(keyOf(), this.active.map(({ name }) => name).join(' '));
    this.lay();
  }

  onWidthChange(): void {
    this.lay();
  }
  onBtnBottomRightMove(): void {
    this.view.ScrollBR.scrollToEdge('right', 0.3);
  }

  private get buttons(): readonly Node[] {
    return this.view.LayoutBR.children;
  }
  private get active(): readonly Node[] {
    return this.buttons.filter(({ active }) => active);
  }

  /** Spreads the shortcuts from edge to edge. When there are more than fit, the arrow tells so. */
  private lay(): void {
    const { LayoutBR, ScrollBR, WayNode } = this.view;
    const shown = this.held ?? this.active;
    // the first one is that of the VIP page, which doesn't scroll
    const way = screen.width - 2 * MARGIN - SHORTCUT;
    const isFull = shown.length * PITCH > way + MARGIN - ARROW;
    const pitch = isFull ? PITCH : way / Math.max(1, shown.length);
    WayNode.active = isFull;
    const edges = ScrollBR.node.get(Align);
    if (edges) edges.right = isFull ? ARROW : MARGIN;
    edges?.align();
    LayoutBR.width = shown.length * pitch - PITCH + SHORTCUT;
    for (const button of this.buttons) {
      const place = shown.indexOf(button) + 1;
      button.x = place ? LayoutBR.box.x + place * pitch - PITCH + SHORTCUT / 2 : AWAY;
    }
  }
}

const isSure = ({ name }: Node): boolean => answers[name]?.() ?? true;
const keyOf = () => `Shortcuts${user.uid}`;
