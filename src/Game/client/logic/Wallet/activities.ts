import type { Node } from '#engine';
import { divider, text } from '#kit';
import type { Common } from '#src/Game/client/model/CommonModel';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { RedDotModel } from '#src/Game/client/model/RedDotModel';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { second2Day } from '#src/Game/fromework/global/TDate';
import { WalletEvent } from '../../global/enum/game/Event';

// What the cards of the recharge activities have in common.

export type Activity = Common.ActivityData;

/** The time left, as a text that doesn't count down. */
export function expiresIn({ end_time = 0, now_time = 0 }: Activity): string {
  const num = LanguageModel.getString('COMMON_SURPLUS_TIME', second2Day(end_time - now_time));
  return LanguageModel.getString('ADD_EX', { num });
}

/** Chooses the activity for the next deposit on the screen below. */
export function join(activity: Activity): void {
  RedDotModel.Instance.delRechargeRedDot(activity);
  tell(WalletEvent.ACTIVITY_SELECT, activity);
}

const CELL_HEIGHT = 50;

/** The first row has the headings of all columns. The parent's origin is its upper left corner. */
export function drawTable(parent: Node, table: NonNullable<Activity['table']>): void {
  const columns = [...(table[0] ?? []).keys()];
  const { width } = parent;
  const cell = width / columns.length;
  parent.destroyChildren();
  parent.height = table.length * CELL_HEIGHT;
  for (const column of columns.slice(1)) {
    parent.add(divider({ x: column * cell, y: -parent.height / 2, width: parent.height, angle: 90 }).node);
  }
  for (const [row, texts] of table.entries()) {
    const y = -row * CELL_HEIGHT;
    parent.add(divider({ x: width / 2, y, width }).node);
    for (const column of columns) {
      const at = { x: (column + 0.5) * cell, y: y - CELL_HEIGHT / 2, width: cell - 16, lines: 1 };
      parent.add(text('label', String(texts[column] ?? ''), at).node);
    }
  }
}
