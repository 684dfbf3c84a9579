import type { Label } from '#engine';
import { toRecord } from '#src/Game/client/model/common/record';
import type { Mail } from '#src/Game/client/model/MailModel';
import { format } from '#src/Game/fromework/global/TDate';

/** A text or a number as the service sent it; '' for anything else. */
export const textOf = (sent: unknown): string =>
  typeof sent === 'string' || typeof sent === 'number' ? String(sent) : '';

export const dateOf = ({ send_time }: Mail): string => format(send_time * 1000, 'dd/MM/yyyy');

/** Puts the body's fields on the labels. */
export function fill({ body }: Mail, labels: Readonly<Record<string, Label>>): void {
  const sent = toRecord(body);
  for (const [field, label] of Object.entries(labels)) label.text = textOf(sent[field]);
}
