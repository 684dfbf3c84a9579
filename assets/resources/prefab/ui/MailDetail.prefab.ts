import { handler, type Label, type Part, script } from '#engine';
import { color, group, lang, list, panel, picture, popUp, row, type Text, text } from '#kit';
import { MailDetail } from '#src/Game/client/logic/ui/mail/MailDetail';
import {
  MailCashApplication,
  MailCashResult,
  MailNormal,
  MailRecharge,
} from '#src/Game/client/logic/ui/mail/mailBodies';

const WIDTH = 692;
/** The width of the column with the captions. */
const CAPTIONS = 262;
const LINE = 43;

export default () => {
  const detail = new MailDetail();
  const title = text('title', '', { width: 500, height: 46 });
  const date = text('label', '', { name: 'Date', x: WIDTH / 2, y: 190, align: 'right', color: color.mute });
  const bodies = {
    MailNormal: message(),
    MailRecharge: deposit(),
    MailCashApplication: application(),
    MailCashResult: result(),
  };
  const close = handler(detail, 'onCloseClicked');
  const plaque = picture('ui/title', { width: 630, height: 62 }, title);
  const box = panel('form', { title: plaque, close }, date, ...Object.values(bodies));
  return script(popUp('MailDetail', {}, box), detail, { Title: title, Date: date, ...bodies });
};

function message(): MailNormal {
  const Detail = text('body', '', { x: -WIDTH / 2, width: WIDTH - 8, align: 'left' });
  const page = list({ width: WIDTH, height: 384, y: -28 }, Detail);
  return script(group('MailNormal', {}, page), MailNormal, { Detail });
}

function deposit(): MailRecharge {
  const amounts = {
    TotalGet: text('money', '', { maxWidth: 142 }),
    Cash: text('row', '', { maxWidth: 114 }),
    Bonus: text('row', '', { maxWidth: 106 }),
  };
  const { TotalGet, Cash, Bonus } = amounts;
  const sum = row({ anchorX: 0, gap: 10 }, TotalGet, text('row', '='), Cash, text('row', '+'), Bonus);
  const labels = {
    TransactionId: fact(1, 'MAIL_TRANSACTION'),
    DepositAmount: fact(2, 'MAIL_DEPOSITED'),
    JoinedActivity: fact(3, 'MAIL_ACTIVITY'),
    DepositTime: fact(5, 'MAIL_DEPOSIT_TIME'),
    OtherContent: remark(),
  };
  const total = group('Total', line(4), captionOf('MAIL_TOTAL'), sum);
  const parts: readonly Part[] = [headline(lang('MAIL_DEPOSITED_TITLE'), color.win), total];
  return script(group('MailRecharge', {}, ...parts, ...Object.values(labels)), MailRecharge, {
    ...labels,
    ...amounts,
  });
}

function application(): MailCashApplication {
  const labels = {
    UserId: headline(''),
    TransactionId: fact(1, 'MAIL_TRANSACTION'),
    CashAmount: fact(2, 'MAIL_WITHDRAWAL'),
    CashTo: fact(3, 'MAIL_WITHDRAWAL_TO'),
    Status: fact(4, 'MAIL_WITHDRAWAL_STATUS'),
    APProvedTime: fact(5, 'MAIL_APPROVED_TIME'),
    OtherContent: remark(),
  };
  return script(group('MailCashApplication', {}, ...Object.values(labels)), MailCashApplication, labels);
}

function result(): MailCashResult {
  const Reason = captionOf('MAIL_REASON');
  const ReasonDetail = text('row', '', { ...line(7), width: WIDTH - CAPTIONS, lines: 3, align: 'left' });
  ReasonDetail.valign = 'top';
  ReasonDetail.node.add(Reason.node);
  Reason.node.y = 37;
  const labels = {
    UserId: headline(''),
    TransactionId: fact(1, 'MAIL_TRANSACTION'),
    CashAmount: fact(2, 'MAIL_WITHDRAWAL'),
    RefundTo: fact(3, 'MAIL_WITHDRAWAL_TO'),
    Status: fact(4, 'MAIL_WITHDRAWAL_STATUS'),
    RefundTime: fact(5, 'MAIL_TIME'),
    ReasonDetail,
  };
  return script(group('MailCashResult', {}, ...Object.values(labels)), MailCashResult, {
    ...labels,
    Reason,
    SuccessColor: color.win,
    FailColor: color.loss,
  });
}

const headline = (content: Text, tint: number = color.main): Label =>
  text('row', content, {
    x: -WIDTH / 2,
    y: 190,
    width: 540,
    lines: 1,
    size: 28,
    weight: 700,
    align: 'left',
    color: tint,
  });

/** Where the values of a line begin. */
const line = (n: number) => ({ x: CAPTIONS - WIDTH / 2, y: 180 - LINE * n });

const captionOf = (id: string): Label =>
  text('label', lang(id), { x: -CAPTIONS, width: CAPTIONS - 12, lines: 1, align: 'left', color: color.mute });

function fact(n: number, caption: string): Label {
  const value = text('body', '', {
    ...line(n),
    width: WIDTH - CAPTIONS,
    height: LINE,
    align: 'left',
    weight: 600,
  });
  value.node.add(captionOf(caption).node);
  return value;
}

function remark(): Label {
  const place = { x: -WIDTH / 2, y: -140, width: WIDTH, lines: 5 } as const;
  const label = text('label', '', { ...place, align: 'left', color: color.soft });
  label.valign = 'top';
  return label;
}
