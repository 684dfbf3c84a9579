import type { Node, Prefab, ScrollView } from '#engine';
import { HeadChangeEvent } from '#src/Game/client/global/enum/game/Event';
import { Play } from '#src/Game/client/model/Play';
import { updateUser } from '#src/Game/client/model/user';
import { WalletProxy } from '#src/Game/client/model/WalletProxy';
import { Listener } from '#src/Game/fromework/component/Listener';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { type CellMode, HeadChangeItem } from './HeadChangeItem';

const HEADS = 12;
/** If this head or a later one is in use, the list opens at its end. */
const BELOW = 8;

/** The player picks one of the built-in pictures. */
export class HeadChange extends Listener {
  HeadScrollView!: ScrollView;
  /** Holds the cells. */
  itemLay!: Node;
  /** Holds the chosen head, larger. */
  NowHeadChoose!: Node;
  /** A cell. */
  Item!: Prefab;

  /** Counted from 0; the pictures count from 1. */
  headIndex = 0;

  protected override readonly events = {
    [HeadChangeEvent.CHANGEHEAD_CHOOSE]: this.onChosen,
  };

  override onLoad(): void {
    this.headIndex = Math.max(0, Play.head_index - 1);
    this.build();
  }
  override start(): void {
    if (Play.head_index >= BELOW) this.HeadScrollView.scrollToEdge('bottom');
  }

  onClickeSave(): void {
    const head = this.headIndex + 1;
    updateUser({ headUrl: String(head) });
    tell(HeadChangeEvent.HEAD_CHANGE);
    WalletProxy.Instance.sendUserApply('', head);
    this.onCloseClicked();
  }
  onCloseClicked(): void {
    UIHelper.Instance.removeMaskLayer(this.node);
  }

  private onChosen({ detail }: BusEvent<{ readonly index: number }>): void {
    this.headIndex = detail?.index ?? 0;
    this.build();
  }

  private build(): void {
    for (const holder of [this.itemLay, this.NowHeadChoose]) {
      for (const cell of [...holder.children]) cell.destroy();
    }
    for (let index = 0; index < HEADS; index++) {
      this.addCell(this.itemLay, index, 'layout', index === this.headIndex);
    }
    this.addCell(this.NowHeadChoose, this.headIndex, 'NowHeadChoose', false);
  }
  private addCell(holder: Node, index: number, mode: CellMode, isChosen: boolean): void {
    const cell = this.Item.instantiate();
    cell.get(HeadChangeItem)?.init(index, mode, isChosen);
    holder.add(cell);
  }
}
