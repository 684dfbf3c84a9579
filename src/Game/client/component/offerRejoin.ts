import type { Node } from '#engine';
import { MoneyType } from '../global/enum/game/Game';
import { PopHelper } from '../global/PopHelper';
import { GameModel } from '../model/GameModel';
import { LanguageModel } from '../model/LanguageModel';
import type { RoomModel } from '../model/RoomModel';

/** Asks a player who is out of a pool whether to pay for another try. */
export function offerRejoin(model: RoomModel, parent?: Node, declined = () => {}): void {
  const play = model.getPlay();
  const symbol = play?.currency === MoneyType.CASH ? LanguageModel.getString('MoneySymbol') : '';
  const options = {
    title: LanguageModel.getString('PROMPT_NOTICE'),
    content: LanguageModel.getString('GAME_TIPS_REJOIN', { num: `${symbol}${play?.base ?? ''}` }),
    leftTitle: LanguageModel.getString('TABLE_BTN_NO'),
    rightTitle: LanguageModel.getString('TABLE_BTN_YES'),
    leftCallFunc: declined,
    rightCallFunc: () => {
      if (model.own?.rejoin) GameModel.Instance.sendRejoin();
    },
  };
  PopHelper.Instance.showAlert(options, parent);
}
