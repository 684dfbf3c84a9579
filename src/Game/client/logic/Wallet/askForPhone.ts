import type { UserInfo } from '#src/Game/client/logic/ui/UserInfo/UserInfo';
import { calling } from '../../global/calling';
import { UIPath } from '../../global/enum/game/Const';
import { PopHelper } from '../../global/PopHelper';
import { LanguageModel } from '../../model/LanguageModel';
import { openPanel } from '../ui/Lobby/opening';

/** Tells `InitView` of the profile to open the withdraw screen once a phone is bound. */
const TO_WITHDRAW = 1;

/** Money goes out only to players whose phone is known. */
export function askForPhone(): void {
  PopHelper.Instance.showAlert({
    title: LanguageModel.getString('PROMPT_NOTICE'),
    content: LanguageModel.getString('WITHDRAW_PHONE_TIPS'),
    leftTitle: LanguageModel.getString('WALLET_SEL_IMG_TITLE3'),
    rightTitle: LanguageModel.getString('LOBBY_BIND'),
    rightCallFunc: () => openPanel(UIPath.UserInfo, calling<UserInfo>('InitView', TO_WITHDRAW)),
    isBanCancel: true,
  });
}
