import { PopHelper } from '../client/global/PopHelper';
import { LanguageModel } from '../client/model/LanguageModel';

/** Asks before the player loses something. `no` also runs when the player closes the question. */
export function remind(text: string, yes: () => void, no: () => void = () => {}): void {
  PopHelper.Instance.showAlert({
    title: LanguageModel.getString('LUDO_REMIND'),
    content: LanguageModel.getString(text),
    leftTitle: LanguageModel.getString('LUDO_CONFIRM'),
    leftCallFunc: yes,
    rightTitle: LanguageModel.getString('LUDO_CANCEL'),
    rightCallFunc: no,
    cancelCallFunc: no,
  });
}

/** For a player with too little money for the next game. `answer` gets whether they want to add some. */
export function offerMoney(answer: (takes: boolean) => void): void {
  remind(
    'LUDO_NO_MONEY',
    () => answer(true),
    () => answer(false),
  );
}
