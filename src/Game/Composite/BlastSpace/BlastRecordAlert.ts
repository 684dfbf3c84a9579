import { Component, type Label, type Node } from '#engine';
import { FadingRow } from '#src/Game/fromework/component/listView/FadingRow';
import type { TableList } from '#src/Game/fromework/component/TableView/TableList';
import * as TFloat from '#src/Game/fromework/global/TFloat';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { BlastModel } from './Common/BlastModel';
import type { HistoryData } from './Common/BlastStruct';
import { bandOf } from './Common/bands';

/** The window that tells how often flights ended in each band of multiples, as of when it was opened. */
export class BlastRecordAlert extends Component {
  /** One label of each kind for every band. */
  Chance!: readonly Label[];
  Times!: readonly Label[];
  Highest!: readonly Label[];
  BottomList!: TableList;

  private flights: readonly HistoryData[] = [];

  override onLoad(): void {
    const { declearHistory } = BlastModel.Instance;
    const { chance, times, highest } = declearHistory.getStatisticalData();
    for (const [band, share] of chance.entries()) {
      write(this.Chance[band], `${Number(TFloat.mul(share, 100).toFixed(2))}%`);
      write(this.Times[band], times[band]);
      write(this.Highest[band], highest[band]);
    }
    this.flights = declearHistory.getHistoryAry();
    this.BottomList.numItems = this.flights.length;
  }

  onBottomItemRender(row: Node, index: number): void {
    const flight = this.flights[index];
    if (flight) row.get(BlastRecordAlertItem)?.onItemInitCallFunc(flight);
  }
  onCloseClicked(): void {
    UIHelper.Instance.removeMaskLayer(this.node);
  }
}

/** The row of a past flight, with its multiple in the column of its band. */
export class BlastRecordAlertItem extends FadingRow {
  Pertod!: Label;
  WinRates!: readonly Label[];

  onItemInitCallFunc({ p, d }: HistoryData): void {
    this.Pertod.text = p;
    for (const [band, label] of this.WinRates.entries()) {
      label.node.active = band === bandOf(d);
      label.text = d;
    }
  }
}

function write(label: Label | undefined, text: string | number | undefined): void {
  if (label) label.text = text;
}
