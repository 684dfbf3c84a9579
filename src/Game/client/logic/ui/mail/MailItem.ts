import type { Button, Label, Node, Sprite, SpriteFrame } from '#engine';
import { calling } from '#src/Game/client/global/calling';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { toRecord } from '#src/Game/client/model/common/record';
import { type Mail, MailModel } from '#src/Game/client/model/MailModel';
import { FadingRow } from '#src/Game/fromework/component/listView/FadingRow';
import { openPanel } from '../Lobby/opening';
import type { MailDetail } from './MailDetail';
import { dateOf, textOf } from './mailTexts';

/** The field of the body that sums it up, by the type of mail. The body of type 0 is a plain text. */
const SUMMARIES: Readonly<Record<number, string>> = {
  1: 'content',
  2: 'content',
  3: 'other_content',
  4: 'other_content',
  5: 'fixed_content',
  6: 'fixed_content',
};

/** One mail in the list. */
export class MailItem extends FadingRow {
  Back!: Sprite;
  Icon!: Sprite;
  RedDot!: Node;
  Title!: Label;
  Detail!: Label;
  Date!: Label;
  ClickButton!: Button;
  /** How a read mail looks, then an unread one. */
  Back_Frames: readonly SpriteFrame[] = [];
  Icon_Frames: readonly SpriteFrame[] = [];
  Font_Colors: readonly number[] = [];

  private mail: Mail | undefined;

  onItemInitCallFunc(mail: Mail): void {
    this.mail = mail;
    const isUnread = mail.is_read === 0;
    const look = isUnread ? 1 : 0;
    this.Back.frame = this.Back_Frames[look] ?? null;
    this.Icon.frame = this.Icon_Frames[look] ?? null;
    this.RedDot.active = isUnread;
    for (const { node } of [this.Title, this.Detail, this.Date])
      node.color = this.Font_Colors[look] ?? node.color;
    this.Title.text = mail.subject;
    this.Detail.text = summaryOf(mail);
    this.Date.text = dateOf(mail);
  }

  protected override get tapped() {
    return [this.ClickButton];
  }

  onClicked(): void {
    const { mail } = this;
    if (!mail) return;
    if (mail.is_read === 0) MailModel.Instance.sendChangeStatus(mail._id);
    openPanel(UIPath.MailDetail, calling<MailDetail>('init', mail));
  }
}

function summaryOf({ email_type, body }: Mail): string {
  const field = SUMMARIES[email_type];
  return textOf(field ? toRecord(body)[field] : email_type === 0 && body);
}
