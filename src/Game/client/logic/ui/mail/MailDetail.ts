import { Component, type Label } from '#engine';
import { MailEvent } from '#src/Game/client/global/enum/game/Event';
import type { Mail } from '#src/Game/client/model/MailModel';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import type { MailCashApplication, MailCashResult, MailNormal, MailRecharge } from './mailBodies';
import { dateOf } from './mailTexts';

/** One mail; its type decides which of the bodies shows. */
export class MailDetail extends Component {
  Title!: Label;
  Date!: Label;
  MailNormal!: MailNormal;
  MailRecharge!: MailRecharge;
  MailCashApplication!: MailCashApplication;
  MailCashResult!: MailCashResult;

  init(mail: Mail): void {
    const { MailNormal, MailRecharge, MailCashApplication, MailCashResult } = this;
    const bodies = [
      MailNormal,
      MailNormal,
      MailNormal,
      MailRecharge,
      MailCashApplication,
      MailCashResult,
      MailCashResult,
    ];
    const shown = bodies[mail.email_type];
    for (const body of bodies) body.node.active = body === shown;
    this.Title.text = mail.subject;
    this.Date.text = dateOf(mail);
    shown?.init(mail);
  }

  onCloseClicked(): void {
    UIHelper.Instance.removeMaskLayer(this.node);
    tell(MailEvent.MAIL_DETAIL_CLOSE);
  }
}
