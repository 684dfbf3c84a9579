import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { type Mail, MailModel } from '#src/Game/client/model/MailModel';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { panel, type Screens } from '../ways';

const letter: Mail = {
  _id: 0,
  subject: 'Welcome to Morvelle!',
  body: 'The tables are open day and night.\nHere you find what we write to you: news, receipts and answers.',
  email_type: 0,
  is_read: 0,
  send_time: 1_750_000_000,
};

export default {
  mails: {
    open() {
      MailModel.Instance.sendEmailList();
      UIHelper.Instance.addLayer(UIPath.MailUI);
    },
  },
  mail: panel(UIPath.MailDetail, 'init', letter),
} satisfies Screens;
