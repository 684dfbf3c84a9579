import { ports, type Seconds, tween, tweens } from '#engine';
import { toNumber, toRecord } from '#src/Game/client/model/common/record';
import { readJson } from '#src/Game/fromework/net/NetUtils';
import type { TableBoard } from '../TableBoard';

const PREFERENCE = 'AutoSortHandCards_New';
const HINTS = 'DalyAutoSortShow_New';
const HINTS_A_DAY = 2;

const PULSE: Seconds = 0.8;
const FAINT = 75;

/** Sorting by the service, on a tap or whenever cards come. Players who have it off are shown a hint. */
export class HandSorting {
  private _isAutoSort = true;

  constructor(private readonly table: TableBoard) {}

  /** Sorts as the player chose last time on this device. */
  restore(): void {
    this.isAutoSort = readJson(ports().store.get(PREFERENCE) ?? 'true') !== false;
    this.refreshToggle();
  }
  refreshToggle(): void {
    this.table.AutoSortToggle.checked = this.isAutoSort;
  }

  get isAutoSort(): boolean {
    return this._isAutoSort;
  }
  set isAutoSort(on: boolean) {
    this._isAutoSort = on;
    ports().store.set(PREFERENCE, JSON.stringify(on));
  }

  onAutoToggleClick(): void {
    this.isAutoSort = this.table.AutoSortToggle.checked;
    this.table.game.sendAutoSortSwitch(this.isAutoSort);
  }
  onAutoSortClicked(): void {
    this.table.game.sendAutoSort();
  }

  showSortButton(): void {
    this.table.HandButtons.active = true;
    const day = new Date(ports().now()).getDate();
    const stored = toRecord(readJson(ports().store.get(HINTS) ?? ''));
    const count = stored.day === day ? toNumber(stored.count) : 0;
    if (this.isAutoSort || count >= HINTS_A_DAY) return;
    ports().store.set(HINTS, JSON.stringify({ day, count: count + 1 }));
    this.showSortTips();
  }

  private showSortTips(): void {
    const { AutoSortTips } = this.table;
    this.hideSortTips();
    AutoSortTips.active = true;
    const once = tween(AutoSortTips).to(PULSE, { opacity: 255 }).to(PULSE, { opacity: FAINT });
    tween(AutoSortTips)
      .repeat(2, once)
      .call(() => this.hideSortTips())
      .start();
  }
  hideSortTips(): void {
    const { AutoSortTips } = this.table;
    tweens.stopTarget(AutoSortTips);
    AutoSortTips.opacity = FAINT;
    AutoSortTips.active = false;
  }
}
