import { scenes } from '#engine';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { PLAYS } from '#src/Game/client/global/rounds';
import { LobbyModel } from '#src/Game/client/model/LobbyModel';
import { user } from '#src/Game/client/model/user';
import { TeenPattiModel } from '#src/Game/client/teenpatti/model/TeenPattiModel';
import { UserData } from '#src/Game/client/teenpatti/model/TeenPattiStruct';
import { TeenPattiUI } from '#src/Game/client/teenpatti/ui/game/TeenPattiUI';
import { followed, panel, type Screen, type Screens, table } from '../ways';

const { TP_3PATTI, TP_JOKER } = PlayType;
const FOLDER = 'prefab_tp/ui/game';

/** A window of a room of this kind. */
const windowOf = (cls: PlayType, name: string, start?: string, ...args: readonly unknown[]): Screen => ({
  open() {
    const [play] = LobbyModel.Instance.getGamePlayByCls(cls);
    TeenPattiModel.Instance.roomData.refresh({ rtype: play?.rtype });
    panel(`${FOLDER}/${name}`, start, ...args).open();
  },
});

const seated = (uid: number, name: string, head_url: string) =>
  new UserData({ uid, name, head_url, state: PLAYS });

/** Opens a window at a table that hears no more messages, since those would close it. */
const atTable = (open: (ui: TeenPattiUI) => void): Screen =>
  followed(table(TP_3PATTI, 'RealHead'), () => {
    const ui = scenes.current.getBelow(TeenPattiUI);
    if (!ui) return;
    ui.logic.unbindEvent();
    open(ui);
  });

export default {
  'patti-table': table(TP_3PATTI, 'HandCard0'),
  'patti-joker-table': table(TP_JOKER, 'HandCard0'),
  'patti-info': windowOf(TP_3PATTI, 'TeenPattiInfo', 'InitView', 10_042),
  'patti-rules': windowOf(TP_3PATTI, 'HelpView_tp'),
  'patti-joker-rules': windowOf(TP_JOKER, 'HelpView_tp'),
  'patti-side-show': {
    open: () => {
      const asker = seated(2, 'Priya Chakraborty', '3');
      const answers = () => {};
      panel(`${FOLDER}/CompareAlert`, 'InitView', 10, asker, seated(user.uid, 'Asha', '1'), answers).open();
    },
  },
  'patti-menu': atTable((ui) => ui.onSettingClicked()),
  'patti-deposit-note': atTable(({ deposit }) => deposit.setRechargeTipsStatus(true)),
  'patti-withdrawal': atTable((ui) => ui.openOrCloseWithDrawTips(true)),
} satisfies Screens;
