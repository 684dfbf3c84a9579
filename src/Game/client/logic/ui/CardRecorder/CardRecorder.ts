import { clone, handler, Label, type Node, type Seconds, Toggle, tween, tweens } from '#engine';
import { layCard } from '#src/Game/client/component/loadCards';
import { GameWindow } from '#src/Game/client/component/pop/GameWindow';
import type { RoomModel } from '#src/Game/client/model/RoomModel';
import type { ListView as Rows } from '#src/Game/fromework/component/listView/ListView';
import { ellipsisString } from '#src/Game/fromework/global/TStr';

const SLIDE: Seconds = 0.2;
const NAME_LENGTH = 12;

/** Beside the table, with a tab for each player: the cards thrown in this deal until the tab was chosen. */
export class CardRecorder extends GameWindow<'CardRecorder'> {
  Panel!: Node;
  ListView!: Rows;
  /** Holds the card that opened the pile. Its parent is hidden if there is none. */
  FirstCardParent!: Node;
  /** The template of the players' tabs, with a label "Name" and the dealer's mark "DSeat". */
  TopToggle!: Toggle;
  ToggleContainer!: Node;

  private model: RoomModel | undefined;
  private home = 0;
  private selected: number | undefined;

  show(model: RoomModel): void {
    this.model = model;
    this.home = this.Panel.x;
    this.refreshFirstCard(model);
    this.refreshTopContainer(model);
    this.Panel.x = this.home + this.Panel.width;
    this.slide(this.home, () => this.ListView.refreshVisualBox());
  }

  close(): void {
    this.slide(this.home + this.Panel.width, () => this.node.destroy());
  }

  onTopToggleClicked(_: Toggle, uid: string): void {
    this.select(Number.parseInt(uid, 10));
  }

  private refreshFirstCard({ recordData, roomData }: RoomModel): void {
    const { FirstCardParent } = this;
    const area = FirstCardParent.parent;
    if (area) area.active = recordData.firstCard !== 0;
    if (recordData.firstCard) layCard(FirstCardParent, recordData.firstCard, roomData.xcard ?? 0);
  }

  private refreshTopContainer({ roomData, allUserData }: RoomModel): void {
    this.ToggleContainer.destroyChildren();
    const { order = [] } = roomData;
    const tabs = order.map((uid, i) => {
      const tab = clone(this.TopToggle.node);
      Object.assign(tab, { x: 0, y: 0, active: true });
      const name = tab.names().get('Name')?.get(Label);
      if (name) name.text = ellipsisString(allUserData.getUserData(uid)?.name ?? '', NAME_LENGTH);
      const dealer = tab.names().get('DSeat');
      if (dealer) dealer.active = i === order.length - 1;
      this.ToggleContainer.add(tab);
      return Object.assign(tab.get(Toggle)!, {
        checks: [handler<CardRecorder>(this, 'onTopToggleClicked', String(uid))],
      });
    });
    if (tabs[0]) tabs[0].checked = true;
    if (order[0] !== undefined) this.select(order[0]);
  }

  private select(uid: number): void {
    if (uid === this.selected || !this.model) return;
    this.selected = uid;
    const { recordData, roomData } = this.model;
    const wildCard = roomData.xcard ?? 0;
    this.ListView.datas = recordData.getRecords(uid).map((record) => ({ ...record, wildCard }));
  }

  private slide(x: number, done: () => void): void {
    tweens.stopTarget(this.Panel);
    tween(this.Panel).to(SLIDE, { x }).call(done).start();
  }
}
