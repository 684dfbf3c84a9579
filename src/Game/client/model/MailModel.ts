import { type Milliseconds, ports, type Seconds } from '#engine';
import { single } from '#src/Game/fromework/global/single';
import { EventHelper, tell } from '../../fromework/global/event/EventHelper';
import type { BusEvent } from '../../fromework/global/event/EventWorker';
import { isRecord } from '../../fromework/global/TObj';
import { readJson } from '../../fromework/net/NetUtils';
import { MailEvent } from '../global/enum/game/Event';
import { RedDotKey } from '../global/enum/game/Game';
import { C2S } from '../global/enum/net/C2S';
import { S2C } from '../global/enum/net/S2C';
import { toList, toNumber, toRecord } from './common/record';
import { showRedDot } from './RedDotModel';
import { send } from './requests';
import { user } from './user';

export interface Mail {
  readonly _id: unknown;
  readonly subject: string;
  /** A text, or the data that the layout for this type of mail shows. */
  readonly body: unknown;
  readonly email_type: number;
  is_read: number;
  readonly send_time: Seconds;
}

/** How long after it was sent a read mail is still shown: the service lists only unread ones. */
const KEPT: Milliseconds = 7 * 24 * 3600 * 1000;

/** The player's mails. */
export class MailModel {
  static get Instance(): MailModel {
    return single(MailModel);
  }

  private serverTime: Milliseconds = 0;
  private mails: Mail[] = [];

  Init(): void {
    const { Net } = EventHelper.Instance;
    Net.bind(S2C.MAIL.EMAIL_LIST, this._onEmailList, this);
    Net.bind(S2C.MAIL.EMAIL_CHANGE_STATUS, this._onChangeStatus, this);
  }
  clear(): void {
    this.serverTime = 0;
    this.mails = [];
  }

  sendEmailList(): void {
    send(C2S.EMAIL_LIST);
  }
  /** The player has read the mail. */
  sendChangeStatus(id: unknown): void {
    send(C2S.EMAIL_CHANGE_STATUS, { id });
  }

  getMailList(): Mail[] {
    return [...this.mails];
  }
  /** Unread mails first, and the oldest first. */
  sortMailList(): void {
    this.mails.sort((a, b) => a.is_read - b.is_read || a.send_time - b.send_time);
  }

  private _onEmailList({ detail }: BusEvent): void {
    const { stime, data } = toRecord(detail);
    const mails = mailsOf(data);
    this.serverTime = toNumber(stime) * 1000;
    const kept = readMails().filter(({ send_time }) => this.serverTime - send_time * 1000 < KEPT);
    this.mails = [...mails, ...kept];
    this.sortMailList();
    showRedDot(RedDotKey.Mail, mails.length);
    tell(MailEvent.MAIL_GET_LIST);
  }

  private _onChangeStatus({ detail }: BusEvent): void {
    const { id } = toRecord(detail);
    const mail = this.mails.find(({ _id, is_read }) => _id === id && is_read === 0);
    if (mail) {
      mail.is_read = 1;
      const stored = readMails();
      if (!stored.some(({ _id }) => _id === id)) {
        ports().vault.set(placeOfRead(), JSON.stringify([...stored, mail]));
      }
    }
    showRedDot(RedDotKey.Mail, this.mails.filter(({ is_read }) => is_read === 0).length);
  }
}

const isMail = (sent: unknown): sent is Mail =>
  isRecord(sent) && typeof sent.is_read === 'number' && typeof sent.send_time === 'number';
const mailsOf = (list: unknown): Mail[] => toList(list).filter(isMail);
const readMails = (): Mail[] => mailsOf(readJson(ports().vault.get(placeOfRead()) ?? ''));
/** Where read mails are stored, separately for each player: they may tell of bank accounts. */
const placeOfRead = (): string => `Mail_Read_list${user.uid}`;
